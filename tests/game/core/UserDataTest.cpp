/*
 * Checks the player's balances, the events they send and how they are stored. The fixture writes
 * the events into one string, so a test can compare their order and numbers in a single line.
 * Several tests deal with failure: an event may follow only after its value is stored, and a new
 * value may not be worked out from an old one that could not be read. The rest cover limits, late
 * dates and the marks kept in UserDataExtra.
 */
#include "game/core/UserData.h"

#include <gtest/gtest.h>

#include <limits>

#include "game/core/Events.h"
#include "game/core/UserDataExtra.h"
#include "game/shop/ShopManager.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Player : testing::Test {
    Player() {
        heard.on(events::coinIncrease,
                 [this](const events::CoinIncrease& e) { say("+coin", e.num, e.optionNum); });
        heard.on(events::coinDecrease, [this] { say("-coin"); });
        heard.on(events::coinDecreaseOnlyAnimCoin, [this] { say("-coin quietly"); });
        heard.on(events::diaIncrease, [this](const events::Increase& e) { say("+dia", e.num); });
        heard.on(events::diaChange, [this] { say("dia"); });
        heard.on(events::redcowGet, [this](const events::Increase& e) { say("+redcow", e.num); });
    }
    // Appends the name, the numbers after spaces, and a closing "; ", so that ("+coin", 100, 5)
    // becomes "+coin 100 5; ".
    template <class... Numbers>
    void say(const char* name, Numbers... numbers) {
        told += name;
        ((told += " " + std::to_string(numbers)), ...);
        told += "; ";
    }

    // Must stay above player: members are initialised in this order, and the test's save has to be
    // in place before UserData is first used.
    TestSave save;
    UserData& player = *UserData::getInstance();
    std::string told;
    Listeners heard;
};

TEST_F(Player, GetsStartingValuesOnce) {
    EXPECT_EQ(player.getIsInitialized(), 1);
    EXPECT_GT(player.getCoin(), 0);
    EXPECT_EQ(player.getHuntPoint(), 3);
    EXPECT_EQ(player.getRank(), 1);
    EXPECT_EQ(player.getTutorialStatus(), 0);
    player.setCoin(7);
    player.setSpotMissionId(6, 12);
    // After the restart the values have to come from the file, and the starting values must not be
    // laid over them.
    save.restart();
    EXPECT_EQ(UserData::getInstance()->getCoin(), 7);
    EXPECT_EQ(UserData::getInstance()->getSpotMission6Id(), 12);
}

TEST_F(Player, EarnsAndSpends) {
    player.setCoin(0);
    // Both calls add to the balance, but only the one with true adds to the total: 100 + 10 - 20 -
    // 30 leaves 60, and the total is 100.
    player.increaseCoin(100, 5, true);
    player.increaseCoin(10, 1, false);
    player.useCoin(20);
    player.useCoinOnlyAnimationCoin(30);
    // One coin more than there is: the purchase is refused whole, and no event is sent.
    EXPECT_FALSE(player.useCoin(61));
    EXPECT_FALSE(player.useCoinOnlyAnimationCoin(61));
    EXPECT_EQ(player.getCoin(), 60);
    EXPECT_EQ(player.getCoinTotal(), 100);
    player.setDiamond(40);
    player.setDiamondIAP(10);
    EXPECT_EQ(player.increaseDia(5, true), 45);
    EXPECT_EQ(player.increaseDia(5, false), 50);
    // The bought part is 10 and the price 30, so that part ends at 0 and does not go below.
    player.useDiamond(30);
    EXPECT_EQ(player.getDiamond(), 20);
    EXPECT_EQ(player.getDiamondIAP(), 0);
    player.setTicket(2);
    // Unlike coins, tickets can be asked for beyond the balance; the count stops at 0.
    player.useTicket(3);
    EXPECT_EQ(player.getTicket(), 0);
    player.setRedcow(97);
    // The balance stops at 99 while the event still tells the full 5. Adding 0 sends no event.
    EXPECT_EQ(player.increaseRedcow(5, true), 99);
    EXPECT_EQ(player.increaseRedcow(0, true), 99);
    EXPECT_EQ(told, "+coin 100 5; +coin 10 1; -coin; -coin quietly; +dia 5; dia; dia; +redcow 5; ");
}

TEST_F(Player, SumsStopAtTheLargestValue) {
    constexpr int highest = std::numeric_limits<int>::max();
    player.setCoin(highest - 1);
    player.setCoinTotal(highest);
    // The plain sum would overflow an int, so it has to be limited before it is stored.
    player.increaseCoin(highest, 1, true);
    EXPECT_EQ(player.getCoin(), highest);
    EXPECT_EQ(player.getCoinTotal(), highest);
    player.setDiamond(highest);
    EXPECT_EQ(player.increaseDiaNoRefresh(1), highest);
}

TEST_F(Player, ListenersReadTheStoredBalanceAndAFailureTellsNobody) {
    player.setCoin(0);
    // -1 is neither the old balance nor the new one, so it shows whether the listener ran at all.
    int seen = -1;
    heard.on(events::coinIncrease, [&] { seen = player.getCoin(); });
    failEachWrite([&] { player.increaseCoin(5, 1, true); },
                  [&] { return player.getCoin() == 0 && player.getCoinTotal() == 0 && told.empty(); });
    EXPECT_EQ(seen, 5);
}

TEST_F(Player, NothingIsBuiltOnAValueThatCannotBeRead) {
    player.setCoin(50);
    player.setCurrentHomeId(4);
    const auto extra = UserDataExtra::create();
    extra->acquireCollaboRewardTicket1();
    {
        const UnreadableTable userdata("userdata");
        // A plain set needs no old value and succeeds. The calls after it build on what is stored,
        // so they must give up: counting from a default of 0 would turn 50 coins into 1.
        EXPECT_TRUE(player.setTicket(3));
        EXPECT_FALSE(player.increaseCoin(1, 1, false));
        player.updateHomeId(2);
        EXPECT_FALSE(extra->acquireCollaboRewardTicket2());
        // Takes the errors that were expected here out of the log.
        EXPECT_FALSE(tests::takeErrors().empty());
    }
    EXPECT_EQ(player.getTicket(), 3);
    EXPECT_EQ(player.getCoin(), 50);
    EXPECT_EQ(player.getCurrentHomeId(), 4);
    EXPECT_TRUE(extra->hasCollaboRewardTicket1());
}

TEST_F(Player, AnImpossibleDiaBalanceIsCorrected) {
    struct Case {
        int before, bought, after, flag;
    };
    // Up to 100000 dia above the bought amount are believed. With 2000 bought, 101000 stays, but
    // 102001 becomes 2000 + 5. A negative balance is corrected likewise, and with the largest
    // bought amount the 5 extra must not overflow.
    const Case cases[] = {{0, 0, 0, 0},       {100000, 0, 100000, 0},    {100001, 0, 5, 1},
                          {-1, 0, 5, 1},      {101000, 2000, 101000, 0}, {102001, 2000, 2005, 1},
                          {-1, most, most, 1}};
    for (const auto& [before, bought, after, flag] : cases) {
        // Cleared for each case, because an earlier correction has left the flag set.
        player.setDiaValidationFlag(0);
        player.setDiamond(before);
        player.setDiamondIAP(bought);
        player.validateDiaNum();
        EXPECT_EQ(player.getDiamond(), after);
        EXPECT_EQ(player.getDiaValidationFlag(), flag) << before;
    }
}

TEST_F(Player, CrossoverTicketsAreMarksInAWord) {
    const auto extra = UserDataExtra::create();
    EXPECT_FALSE(extra->hasCollaboRewardTicket1());
    extra->acquireCollaboRewardTicket2();
    // Ticket 2 alone makes the word 4. Getting and using ticket 1 raises it to 6, so neither
    // ticket disturbs the other's marks.
    EXPECT_EQ(extra->getCollaboRewardTicketStatus(), 4);
    extra->acquireCollaboRewardTicket1();
    extra->useCollaboRewardTicket1();
    // A second object has to find the marks in the save, not in the memory of the first.
    const auto next = UserDataExtra::create();
    EXPECT_EQ(next->getCollaboRewardTicketStatus(), 6);
    EXPECT_TRUE(next->didUseCollaboRewardTicket1());
    EXPECT_FALSE(next->didUseCollaboRewardTicket2());
    // Clears the mark 4 only; ticket 1 still counts as owned although it was used.
    next->modifyBitFlag(false, 4);
    EXPECT_FALSE(next->hasCollaboRewardTicket2());
    EXPECT_TRUE(next->hasCollaboRewardTicket1());
}

TEST_F(Player, DeadlinesOutlastTheYear2038) {
    // Above 2147483647, so the deadline has to stay a 64-bit number all the way to the save and
    // back.
    constexpr int64_t late = 5'000'000'000;
    player.setCurrentCookingArenaLimitTime(late);
    UserDataExtra::create()->setCurrentCollaboCookingArenaLimitTime(late);
    EXPECT_EQ(player.getCurrentCookingArenaLimitTime(), late);
    EXPECT_EQ(UserDataExtra::create()->getCurrentCollaboCookingArenaLimitTime(), late);
}

TEST_F(Player, OnlyANewPlaceClosesTheShopsShelf) {
    ShopManager& shop = *ShopManager::getInstance();
    shop.setShopType(ShopTypeFood);
    // The same place again must leave the loaded list alone; the next id empties it.
    player.updateHomeId(player.getCurrentHomeId());
    EXPECT_FALSE(shop.getAllResources().empty());
    player.updateHomeId(player.getCurrentHomeId() + 1);
    EXPECT_TRUE(shop.getAllResources().empty());
}

}  // namespace
}  // namespace dov
