/*
 * Lays debug buttons over the running scene. They open the debug menu, start the fever, give
 * experience or coins, and show sample popups. The buttons sit in `column`, while the popups are
 * added to the layer itself.
 */
#include "game/debug/overlays/DebugHUDLayer.h"

#include "engine/widget/Menu.h"
#include "game/core/UserData.h"
#include "game/debug/DebugMenuScene.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/hunt/HuntRewardData.h"
#include "game/progress/screens/goals/FinalGoalFinishPopup.h"
#include "game/restaurant/screens/rewards/NewHuntBonusPopup.h"
#include "game/ui/Kit.h"

namespace dov {

bool DebugHUDLayer::init() {
    if (!DebugOverlay::init(kDefaultKeyDebugShown, "toggle debug menu", atRight(150))) return false;
    const auto addSmall = [this](const std::string& words, float belowTop, std::function<void()> tapped) {
        kit::add(column, makeButton(words, Form::small, blue, std::move(tapped)), atRight(belowTop));
    };
    kit::add(column, makeButton("DEBUG", Form::textSized, red, debug::opens<DebugMenuScene>()), atLeft(150));
    addSmall("fever", 200, [] {
        FeverManager::getInstance()->enableFever();
        // Enabling the fever and announcing it are separate steps here, so listeners learn of it
        // through this event.
        events::feverEnabled.send();
    });
    constexpr struct {
        int exp;
        // The distances leave a gap between 360 and 440 for the coin button at 400.
        float belowTop;
    } gifts[] = {{20, 240}, {100, 270}, {500, 300}, {1000, 330}, {10000, 360}, {100000, 440}, {1000000, 480}};
    for (const auto& gift : gifts)
        addSmall(format("exp+%d", gift.exp), gift.belowTop,
                 [gift] { UserData::getInstance()->increaseExp(gift.exp); });
    addSmall("coin+100", 400, [] { UserData::getInstance()->increaseCoin(100, 1, true); });
    kit::add(column, makeButton("popup", Form::textSized, blue, [this] { showTestPopups(); }), atLeft(200));
    return true;
}

void DebugHUDLayer::showTestPopups() {
    addChild(FinalGoalFinishPopup::create());
    // An invented reward that gives the second popup something to show.
    const ref<HuntRewardData> reward = HuntRewardData::create();
    reward->setItemId(22);
    reward->setRewardRecipeId(89);
    reward->setBaseNum(19);
    reward->setTargetId(22);
    reward->setName("Shark Meat");
    NewHuntBonusPopup::create(*reward)->showOn(this);
}

}  // namespace dov
