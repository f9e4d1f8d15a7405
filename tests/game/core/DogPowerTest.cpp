/*
 * Checks how a dog power grows, what a level costs in tickets or dia, and which power is marked as
 * new. The powers under test are read from a handmade catalogue row, but their level lives in the
 * save and is found by id. The purchase is also watched from the Java side, where a tracking call
 * may appear once the level is really bought.
 */
#include <gtest/gtest.h>

#include "engine/java/Java.h"
#include "game/core/DogPowerManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

DogPower powerOf(const char* id) {
    // Level 0 has the default 6, and levels 1 to 3 have 8, 10 and 13. The prices 10, 20 and 30 pay
    // for the steps from levels 0, 1 and 2.
    const MasterDataRow row{{{"id", id},
                             {"name", "Nose"},
                             {"desc", ""},
                             {"default_num", "6"},
                             {"powerup_num", "8,10,13"},
                             {"price", "10,20,30"}}};
    MasterColumns columns(row, "test");
    DogPower power;
    power.read(columns);
    return power;
}

struct Powers : testing::Test {
    TestSave save;
    UserData& player = *UserData::getInstance();
    DogPower power = powerOf("1");
};

TEST_F(Powers, GrowWithEachLevel) {
    // One row per level from 0 to 3, since the levelup at the end of each round leads to the next
    // row. At the top there is no next value, so the price and the number in the second text are 0
    // and levelup refuses.
    const std::tuple<int, int, const char*, const char*> cases[] = {
        {6, 10, "最大収穫量 6個", "最大収穫量 8個"},
        {8, 20, "最大収穫量 8個", "最大収穫量 10個"},
        {10, 30, "最大収穫量 10個", "最大収穫量 13個"},
        {13, 0, "最大収穫量 13個", "最大収穫量 0個"}};
    for (const auto& [now, price, before, after] : cases) {
        EXPECT_EQ(power.getCurrentPowerupNum(), now);
        EXPECT_EQ(power.getNextPrice(), price);
        EXPECT_EQ(power.getBeforeText(), before);
        EXPECT_EQ(power.getAfterText(), after);
        EXPECT_EQ(power.isMaxLevel(), price == 0);
        EXPECT_EQ(power.levelup(), price != 0);
    }
    EXPECT_EQ(power.getLevel(), 3);
    // A second object with the same id sees level 3, so the level isn't kept in the object alone.
    EXPECT_EQ(powerOf("1").getLevel(), 3);
    EXPECT_EQ(powerOf("7").getBeforeText(), "ダウンする秒数 6%短縮");
}

TEST_F(Powers, TicketsAndLevelGoTogether) {
    player.setTicket(9);
    EXPECT_FALSE(power.levelupByTicket());
    player.setTicket(12);
    java::forget();
    // After a failed write the 12 tickets and level 0 must be back, and no consumption may have
    // been reported. The purchase that goes through leaves 12 - 10 = 2 tickets.
    failEachWrite([&] { power.levelupByTicket(); },
                  [&] { return player.getTicket() == 12 && power.getLevel() == 0 && java::asked().empty(); });
    EXPECT_EQ(player.getTicket(), 2);
    EXPECT_EQ(power.getLevel(), 1);
    const std::vector<std::string> told = {
        R"(GAUtils.trackEvent("ticket_consume", "dog_powerup", "nose", 10))"};
    EXPECT_EQ(java::asked(), told);
    power.changeLevel(3);
    EXPECT_FALSE(power.levelupByTicket()) << "the highest level can't be bought again";
}

TEST_F(Powers, DiaStandForMissingTickets) {
    OtherParameter::getInstance()->setTicketToDia(5);
    power.changeLevel(2);
    player.setTicket(10);
    // The step from level 2 costs 30 tickets. With 10 in hand 20 are missing, at 5 dia each that
    // makes 100, so 99 dia are one too few.
    EXPECT_EQ(power.getNextPriceByDia(), 100);
    player.setDiamond(99);
    EXPECT_FALSE(power.canLevelupByDia());
    player.setTicket(most);
    // The result isn't held at 0: a surplus of tickets gives a negative price.
    EXPECT_LT(power.getNextPriceByDia(), 0);
}

TEST_F(Powers, OnlyTheLateOneIsNew) {
    DogPowerManager& powers = *DogPowerManager::getInstance();
    EXPECT_FALSE(powers.getDogPowerData(DogPowerManager::sleepTime)->getIsNew());
    DogPower& late = *powers.getDogPowerData(DogPowerManager::knockDown);
    EXPECT_TRUE(late.getIsNew());
    late.updateNewFlag(false);
    EXPECT_FALSE(late.getIsNew());
    EXPECT_EQ(powers.getDogPowerData(8), nullptr);
}

}  // namespace
}  // namespace dov
