/*
 * Carries out the restaurant's operations by touches: it opens the right tab or scene, touches,
 * and then waits until the game's own data or the scene confirms the result. A touch that has no
 * effect therefore ends in `Stuck` instead of passing unnoticed. The stove operations share
 * `goTo`, which shows the stove's genre and page and hands back its sprite. Numbers to compare
 * with, such as coins or owned pieces, have to be read before the touch that changes them. Each
 * operation ends with `ways::settle`, so that the next one doesn't start behind a popup.
 */
#include <algorithm>

#include "engine/base/Format.h"
#include "game/arena/CookingArena.h"
#include "game/core/Foods.h"
#include "game/core/UserData.h"
#include "game/home/screens/buildings/HomeCookingArenaSprite.h"
#include "game/mission/MissionManager.h"
#include "game/mission/screens/MissionMainClearPopup.h"
#include "game/mission/screens/MissionSubDetailCell.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/Stove.h"
#include "game/restaurant/screens/kitchen/CookingTab.h"
#include "game/restaurant/screens/kitchen/PanSprite.h"
#include "game/restaurant/screens/kitchen/RecipePopup.h"
#include "game/restaurant/screens/kitchen/StoveSprite.h"
#include "game/restaurant/screens/storehouse/StockSprite.h"
#include "game/ui/paging/PagedGrid.h"
#include "tests/robot/acting/Acts.h"
#include "tests/robot/acting/Screen.h"
#include "tests/robot/acting/Ways.h"

namespace dov::autoplay {
namespace {

using namespace screen;

/// `mark` is a text or picture that only the tab's first page shows.
void openTab(const std::string& tab, const std::string& mark) {
    ways::goTo("TabBaseScene", [] { press("home_btn_restaurant.png"); });
    // The scene may already run with this tab open; then its button is left alone.
    if (sees(mark)) return;
    press("restaurant_footer_btn_" + tab + ".png");
    ways::settle();
    await("the tab " + tab, [&] { return sees(mark); });
}

void openOrders() { openTab("mission", "restaurant_mission_top_bg.png"); }
void openStorehouse() { openTab("storehouse", "storehouse_bg.png"); }

// Compares addresses, so `stove` must be the very object that the sprite refers to; an equal copy
// would not be found. Null tells `goTo` that it has to switch the genre.
StoveSprite* spriteOf(const Stove& stove) {
    for (StoveSprite* sprite : all<StoveSprite>())
        if (&sprite->getStove() == &stove) return sprite;
    return nullptr;
}

StoveSprite& goTo(const Stove& stove) {
    openTab("cooking", "cooking_bg.png");
    if (!spriteOf(stove)) {
        const char* const names[] = {"boil", "roast", "process", "other"};
        // Genres count from 1: genre 1 gives "boil" and genre 4 "other". Another value would read
        // outside the array.
        const char* const name = names[static_cast<int>(stove.getCookingGenre()) - 1];
        // The file name depends on how many genres are unlocked: with three, the second genre's
        // tab is "cooking_tab3_label_roast.png".
        press(format("cooking_tab%d_label_%s.png", RecipeManager::getInstance()->getUnlockedGenreCount(),
                     name));
        await("the stoves of the genre", [&] { return spriteOf(stove); });
    }
    // Stove ids count from 1, the pager's items from 0, so stove 1 is item 0.
    turnTo(frontmost<PagedGrid>()->pageOf(stove.getStoveId() - 1));
    return *spriteOf(stove);
}

void serveSpotOrder(int slot) {
    press("restaurant_mission_top_btn_sub.png");
    ways::settle();
    // Slots count from 1. The cells are collected anew at each call, because `pick` calls this
    // again after scrolling. If there are fewer cells than `slot`, `at` throws std::out_of_range,
    // not `Stuck`.
    pick("the spot order", [slot] { return partOf(all<MissionSubDetailCell>().at(slot - 1), "達成する"); });
}

}  // namespace

void perform(Cook operation) {
    tapMiddle(&goTo(*operation.stove));
    await("the recipes", frontmost<RecipePopup>);
    robot::wait(0.3);
    // The dish is recognized by its picture; its name only serves the error message.
    const std::string picture = format("illust_food_s_%d.png", operation.dish->getId());
    pick(operation.dish->getName(), [&] { return partOf(frontmost<RecipePopup>(), picture); });
    press("調理開始！");
    await("the dish on the stove", [&] { return !operation.stove->getIsEmpty(); });
    ways::settle();
}

void perform(Collect operation) {
    StoveSprite& stove = goTo(*operation.stove);
    // Waits 15 seconds at most, so the dish should be done or nearly done when this is called.
    await("the dish to be done", [&] { return partOf(&stove, "cooking_notification_complete.png"); });
    Node* pan = nullptr;
    // Several stoves may have pans, so the parent decides which one belongs here. If none does,
    // `pan` stays null and `tapMiddle` throws.
    for (PanSprite* each : all<PanSprite>())
        if (each->parent() == &stove) pan = each;
    tapMiddle(pan);
    await("the dish in the storehouse", [&] { return operation.stove->getIsEmpty(); });
    robot::wait(0.8);  // the dish flies away; then a popup may explain double dishes
    ways::settle();
}

void perform(BuyStove operation) {
    tapMiddle(&goTo(*operation.stove));
    press("はい");
    // A stove on offer is a `Stove` too, marked as being for expansion. The purchase is proved
    // when this mark goes.
    await("the new stove", [&] { return !operation.stove->getIsForExpand(); });
    ways::settle();
}

void perform(ReceiveOrder) {
    openOrders();
    press("オーダーを受注する");
    // No number is compared here; the change of scene is the proof that the order was received.
    await("the client's story", [] { return robot::scene() == "MissionStoryScene"; });
    ways::settle();
}

void perform(Serve operation) {
    // Both numbers are read before serving. With 500 coins and a pay of 120, the wait below ends
    // at exactly 620.
    const int coins = UserData::getInstance()->getCoin();
    const int pay = MissionManager::getInstance()->getCurrentMission(operation.type)->getRewardCoin();
    openOrders();
    // For spot orders the type is also the slot number, counted from 1.
    if (operation.type <= MissionManager::lastSpot) {
        serveSpotOrder(operation.type);
    } else {
        press(operation.type == MissionManager::mainMission ? "restaurant_mission_top_btn_main.png"
                                                            : "restaurant_mission_top_btn_extra.png");
        ways::settle();
        press("オーダーを達成！");
        await("the card with its rewards", frontmost<MissionMainClearPopup>);
    }
    await("the order's pay", [=] { return UserData::getInstance()->getCoin() == coins + pay; });
    ways::settle();
}

void perform(Sell operation) {
    // Stacks are compared by food and count, so two equal stacks of one food are interchangeable
    // and the first is sold.
    const auto isIt = [&](const StorehouseManager::Stack& stack) {
        return stack.food == operation.stack.food && stack.num == operation.stack.num;
    };
    // The whole stack goes: of 12 owned pieces, selling a stack of 5 leaves 7.
    const int left = operation.stack.food->getOwnNum() - operation.stack.num;
    openStorehouse();
    const auto stacks = StorehouseManager::getFoodsForStorehouse();
    // The stack's index in the storehouse list gives its page, which relies on the grid showing
    // the stacks in the same order.
    turnTo(frontmost<PagedGrid>()->pageOf(
        static_cast<int>(std::ranges::find_if(stacks, isIt) - stacks.begin())));
    const std::vector<StockSprite*> cells = all<StockSprite>();
    const auto cell = std::ranges::find_if(cells, isIt, &StockSprite::getStack);
    // A stack without a cell is passed on as null, so that `tapMiddle` throws.
    tapMiddle(cell == cells.end() ? nullptr : *cell);
    press("売却");
    await("the sale", [&] { return operation.stack.food->getOwnNum() == left; });
    ways::settle();
}

void perform(BuyTray) {
    const int places = StorehouseManager::getPlaceNum();
    openStorehouse();
    // The button for expanding is looked for on the last page.
    turnTo(frontmost<PagedGrid>()->getMaxPage());
    press("拡張する");
    press("はい");
    await("the new tray", [=] { return StorehouseManager::getPlaceNum() > places; });
    ways::settle();
}

void perform(TakeChefExam operation) {
    ways::goTo("CookingArenaScene", [] { tapMiddle(frontmost<HomeCookingArenaSprite>()); });
    pick(operation.exam->getName(),
         [&] { return partOf(director().runningScene(), operation.exam->getName()); });
    press("挑戦する");
    press("オーダーを達成！");
    await("the certificate", [&] { return operation.exam->isCleared(); });
    ways::settle();
}

}  // namespace dov::autoplay
