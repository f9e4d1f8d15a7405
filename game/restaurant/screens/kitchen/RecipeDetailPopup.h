#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Foods;
class NineSlice;
class Stove;

/// The details of a dish before it is cooked: price, time and ingredients. If all ingredients are in stock,
/// its blue button sends events::startCooking. If not, the player can pay for the missing ones in dia, and
/// the dish is started in the same transaction.
class RecipeDetailPopup final : public Made<RecipeDetailPopup, PopupBaseLayer> {
  public:
    bool init(Foods& shown, Stove& freeStove);
    /// The time as text, such as "2分05秒". More than an hour is rounded up to whole minutes.
    static std::string getCookingTimeStr(int seconds);

  private:
    void addCookingTime();
    void addIngredients();
    void addButtons();
    void showShortcutCutin();

    Foods* dish = nullptr;
    Stove* stove = nullptr;
    NineSlice* panel = nullptr;
};

}  // namespace dov
