#pragma once

#include "game/shop/ShopContent.h"
#include "game/ui/BaseScene.h"

namespace dov {

class MenuItemFile;
class Sprite;

/// The shop: a button for each shelf of the shop for coins or of the special one for dia, and a switch
/// between the two.
class ShopScene final : public Made<ShopScene, BaseScene> {
  public:
    ShopScene();
    bool init(bool special);

  private:
    void backKey() override { backToHome(); }
    void backToHome();

    void makeShopMenu();
    void addShelfButton(ShopType type);
    void pushPopup(ShopType type);
    void checkAndGiveRedcowBonus();

    void addToggle();
    void makeToggleButton();
    void toggleView();

    bool isSpecial = false;
    Sprite* specialSky = nullptr;
    Layer* menuLayer = nullptr;
    Node* banner = nullptr;  // offers the beginner pack
    MenuItemFile* toggle = nullptr;
    Node* toggleFace = nullptr;
};

}  // namespace dov
