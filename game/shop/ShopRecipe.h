#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

class Recipe;

/// Recipes. One that the player got elsewhere counts as bought.
class ShopRecipe final : public ShopContent {
  public:
    static constexpr const char* table = "shop_recipes.json";

    ShopRecipe() : ShopContent(ShopTypeRecipe) {}
    void read(MasterColumns& columns);
    const Recipe* getRecipe() const { return recipe; }
    bool isMaxLevel() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;

  private:
    bool handOver() const override;
    std::string getPicture(const char* size) const override;

    const Recipe* recipe = nullptr;
};

}  // namespace dov
