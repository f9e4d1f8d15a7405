/*
 * Checks how the storehouse lays food out in stacks, sells it and grows. A stack holds up to 99
 * pieces and a tray twelve stacks, so the tests set the stock to a number just past a limit and
 * read the places used from the screen. Selling and buying go through taps, and the result is
 * compared with the player's coins, dia and stock.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/base/Format.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

using preparedPlayer::apply;

ref<Node> storehouse() { return routes::restaurant(routes::Tab::storehouse); }

GALLERY("storehouse_longest_names", [] {
    apply("value storehouse_slot_level 11");
    // Twenty-four bytes are eight kana in UTF-8. The level is raised first to make room for that
    // many full stacks.
    for (Foods* dish : FoodManager::getInstance()->getAllDishes())
        if (dish->getName().size() >= 24) dish->updateNum(99);
    return storehouse();
})
GALLERY("storehouse_overflow", [] { return apply("foods 501..520 9"), storehouse(); })

class StorehouseTest : public GameTest {
  protected:
    StorehouseTest() {
        preparedPlayer::load("early");
        // Empties the prepared stock, so the places used come from the test's own foods.
        apply("foods 1..2,501..503,1001 0");
    }
    void enter() {
        show(storehouse());
        wait(0.5);
    }
    void press(const std::string& text) {
        EXPECT_TRUE(robot::tapTwice(text)) << text;
        wait(0.5);
    }
    void turnPage() {
        drag({650, 600}, {250, 600});
        wait(1);
    }
    /// The position of one of the twelve places on the current tray.
    static Vec2 place(int index) {
        // Four columns stand 140 apart, and the rows go down by 200. Index 5 is column 1 in row 1,
        // at 356, 600.
        return {216 + 140 * static_cast<float>(index % 4), 800 - 200 * static_cast<float>(index / 4)};
    }
    static int stock() { return FoodManager::getInstance()->getFood(1)->getOwnNum(); }
};

TEST_F(StorehouseTest, SelectedStacksAreSoldOnceAndThePageStays) {
    apply("value storehouse_slot_level 1");
    // Fourteen full stacks and a single piece make 15 stacks, three of them on the second tray.
    apply(format("foods 1 %d", 99 * 14 + 1));
    enter();
    EXPECT_TRUE(sees("15/24"));
    tap(place(0));
    // A full stack brings 99 * 20 = 1980 coins.
    EXPECT_TRUE(sees("1980") && !sees("15/24"));
    turnPage();
    EXPECT_FALSE(sees("売却")) << "Turning the page must clear the selection, and the swipe select nothing";
    tap(Vec2{50, 760});
    EXPECT_FALSE(sees("売却")) << "The edge of the last tray takes no tap";

    // The second tap on place 0 takes it out of the selection again. Places 1 and 2 hold 99 pieces
    // and 1, so 100 are sold at 20 each and 13 full stacks remain.
    for (const int index : {0, 1, 2, 0}) tap(place(index));
    press("売却");
    EXPECT_EQ(stock(), 99 * 13);
    EXPECT_EQ(player().getCoin(), 2000 + 100 * 20);
    EXPECT_TRUE(sees("13/24") && sees("images/pagecontrol_btn_prev.png"));
    tap(place(0));
    tap("キャンセル");
    EXPECT_FALSE(sees("売却"));
}

TEST_F(StorehouseTest, NothingIsSoldDuringTheOpeningTutorial) {
    apply("value tutorialStatus 9");
    apply("foods 1 5");
    enter();
    tap(place(0));
    press("売却");
    EXPECT_TRUE(sees("待って！"));
    EXPECT_EQ(stock(), 5);
}

TEST_F(StorehouseTest, WhatHasNoPlaceCanBeSoldOnlyAfterATrayWasBought) {
    // Twelve full stacks fill the tray, and the last seven pieces have no place.
    apply(format("foods 1 %d", 99 * 12 + 7));
    enter();
    EXPECT_TRUE(sees("食材を売るか食料庫を拡張しよう！"));
    press("OK");
    tap(place(0));
    EXPECT_TRUE(sees("13/12") && sees("食料庫がいっぱいだよ"));

    // Read before the purchase, because the next tray may have another price.
    const int price = StorehouseManager::getNeedDia();
    press("拡張する");
    press("はい");
    press("OK");
    EXPECT_EQ(player().getDiamond(), 30 - price);
    EXPECT_TRUE(sees("13/24") && !sees("拡張する"));
    tap(place(0));
    // Seven pieces at 20 give 140, so place 0 now holds the stack that had no place before.
    EXPECT_TRUE(sees("140"));
    turnPage();
    EXPECT_TRUE(sees("まだ使えないよ") && sees("拡張する"));
}

TEST_F(StorehouseTest, AFullStorehouseThatCannotGrowOffersNoTray) {
    while (StorehouseManager::levelup()) continue;
    // One piece more than all places can hold, at the highest level.
    apply(format("foods 1 %d", 99 * StorehouseManager::getPlaceNum() + 1));
    show(routes::restaurant(routes::Tab::cooking));
    wait(0.5);
    press("restaurant_footer_btn_storehouse.png");
    EXPECT_TRUE(sees("もうこれ以上拡張できないよ"));
    press("OK");
    EXPECT_FALSE(sees("拡張する") || sees("images/pagecontrol_btn_next.png"));
}

}  // namespace
}  // namespace dov
