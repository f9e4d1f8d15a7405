/*
 * Builds the home's bottom row of three buttons, with badges on two of them, and leads each tap to
 * its screen. The tap handlers are free functions that leave the home or open a popup. Hunting has
 * conditions, which goHunting() checks in order: first room in the storehouse, then hunt points.
 */
#include "game/home/screens/HomeButtons.h"

#include "engine/scene/Director.h"
#include "game/core/UserData.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/screens/HomeHuntPointShortagePopup.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/home/screens/HuntBadgeSprite.h"
#include "game/home/screens/LeaveHome.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/restaurant/screens/CookingBadgeSprite.h"
#include "game/ui/MenuItemFile.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr float buttonGap = 50;
constexpr float rowHeight = 0.75f;  // height above the screen's lower edge, in button heights
constexpr Vec2 cookingBadgeInset{15, 15};

void goCooking() {
    leaveHome([] { return routes::restaurant(routes::Tab::cooking); });
}

void goHunting() {
    HomeItemCommiter::getInstance()->commit();  // what was just picked up may fill the storehouse
    if (StorehouseManager::isOverflow()) return HomeStorehouseOverflowPopup::show();
    if (UserData::getInstance()->getHuntPoint() > 0) return leaveHome(routes::map);
    HomeHuntPointShortagePopup::create()->show();
}

void goShopping() {
    leaveHome([] { return routes::shop(false); });
}

}  // namespace

bool HomeButtons::init() {
    if (!Menu::init()) return false;
    MenuItemFile* const restaurant = addButton("images/home_btn_restaurant.png", goCooking);
    MenuItemFile* const hunt = addButton("images/home_btn_hunt.png", goHunting);
    const ref<CookingBadgeSprite> dishes = CookingBadgeSprite::create(CookingGenre::all);
    const ref<HuntBadgeSprite> huntPoints = HuntBadgeSprite::create();
    // The shop button is added here, after the other two. Nothing is used before all pointers are
    // checked, since any of the pictures may fail to load.
    if (!addButton("images/home_btn_shop.png", goShopping) || !restaurant || !hunt || !dishes || !huntPoints)
        return false;

    // Measured from the button's upper right corner: on a button of 200 by 100 the badge sits at
    // 185, 85.
    dishes->setPosition(Vec2{restaurant->size().width, restaurant->size().height} - cookingBadgeInset);
    restaurant->addChild(dishes);
    // This anchor lays the badge's own upper right corner exactly on the button's.
    huntPoints->setAnchor({1, 1});
    huntPoints->setPosition(hunt->size().width, hunt->size().height);
    hunt->addChild(huntPoints);

    alignInRow(buttonGap);
    // A button 200 high puts the row 150 above the lower edge of the visible area.
    setPosition(director().visibleCenter().x,
                director().visibleOrigin().y + restaurant->size().height * rowHeight);
    return true;
}

MenuItemFile* HomeButtons::addButton(const char* picture, void (*tapped)()) {
    const ref<MenuItemFile> button = MenuItemFile::create(picture, [tapped](MenuItem&) { tapped(); });
    if (!button) return nullptr;
    button->setAllowContinuousTap(true);  // the transition or popup that opens blocks further taps
    // The menu keeps the button alive from here on, so the plain pointer stays valid after the
    // local reference is gone.
    add(button);
    return button;
}

void HomeButtons::setButtonsEnabled(bool on) {
    for (const ref<Node>& child : children()) {
        // Children that aren't menu items are skipped. The badges hang on the buttons, not on the
        // menu, so they don't appear in this loop.
        if (auto* const button = dynamic_cast<MenuItem*>(child.get())) button->setEnabled(on);
    }
}

}  // namespace dov
