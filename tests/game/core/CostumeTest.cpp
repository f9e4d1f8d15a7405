/*
 * Checks that bought costumes stay owned, give their bonus once the player has come far enough,
 * are put on in two steps and are refunded at most once. The tests work on the live manager and
 * player singletons, which share the save of the fixture. Progress is set high at the start so
 * that it hides none of the costumes used here.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "game/core/CostumeManager.h"
#include "game/core/UserData.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Wardrobe : testing::Test {
    Wardrobe() { player.setLastUnlockedId(99); }
    /// The costumes with this bonus that the player doesn't own.
    std::vector<Costume*> ofKind(int bonusType) {
        std::vector<Costume*> found;
        for (Costume* costume : wardrobe.getAllResources())
            if (costume->getCostumeBonus().type == bonusType && !costume->isOwn()) found.push_back(costume);
        return found;
    }
    // Members are initialised in the order of their declaration, so the save must come before the
    // singletons that are fetched below.
    TestSave save;
    UserData& player = *UserData::getInstance();
    CostumeManager& wardrobe = *CostumeManager::getInstance();
};

TEST_F(Wardrobe, RecordsStayWhatTheyAreWhileTheyAreBought) {
    Costume* const costume = ofKind(CostumeManager::shorterCooking).at(0);
    // Copies the pointers, so the later comparison proves that buying neither replaces nor
    // reorders the records.
    const std::vector<Costume*> before = wardrobe.getAllResources();
    EXPECT_EQ(wardrobe.getOwnedChefCostumes().size(), 1u);
    EXPECT_EQ(wardrobe.getOwnedDogCostumes().size(), 1u);
    EXPECT_TRUE(costume->buy());
    EXPECT_TRUE(costume->buy()) << "a second time changes nothing";
    EXPECT_TRUE(costume->isOwn());
    EXPECT_EQ(wardrobe.getAllResources(), before);
    // One chef and one dog costume were there from the start. Buying twice adds a single one: 1 +
    // 1 + 1 = 3.
    EXPECT_EQ(wardrobe.getOwnedChefCostumes().size() + wardrobe.getOwnedDogCostumes().size(), 3u);
    save.restart();
    EXPECT_TRUE(CostumeManager::getInstance()->getCostume(3) != nullptr);
    EXPECT_EQ(SQLiteBase::rows<int>("select type_id from costume").size(), 3u);
}

TEST_F(Wardrobe, OwnedCostumesHelpOnceProgressHasReachedThem) {
    const int kind = CostumeManager::shorterCooking;
    EXPECT_EQ(wardrobe.getCurrentBonusNum(kind), 0);
    EXPECT_FALSE(wardrobe.hasBonus(kind));
    int sum = 0;
    // ofKind returns a finished list, so buying inside the loop can't disturb it even though
    // bought costumes no longer match.
    for (Costume* costume : ofKind(kind)) {
        costume->buy();
        sum += costume->getCostumeBonus().num;
    }
    EXPECT_GT(sum, 0);
    EXPECT_EQ(wardrobe.getCurrentBonusNum(kind), sum);
    EXPECT_TRUE(wardrobe.hasBonus(kind));
    EXPECT_FALSE(wardrobe.hasBonus(CostumeManager::slowHunt));

    // The costumes stay bought, but with progress back at 0 they neither count towards the bonus
    // nor can be looked up.
    player.setLastUnlockedId(0);
    EXPECT_EQ(wardrobe.getCurrentBonusNum(kind), 0);
    EXPECT_EQ(wardrobe.getCostume(1), nullptr);
}

TEST_F(Wardrobe, WhatIsChosenIsPutOnLater) {
    player.setCurrentCostumeIdForChef(9);
    EXPECT_EQ(wardrobe.getCurrentCostumeIdForChef(), 1) << "there is no costume 9 for the chef";
    Costume* const plain = wardrobe.getCostume(CostumeManager::dog, 1);
    Costume* const fine = wardrobe.getCostume(CostumeManager::dog, 3);
    EXPECT_TRUE(plain->isCurrentCostume());
    // The choice shows at once in isCurrentCostume, while the current id stays 1. changeCostume
    // then moves the 3 over and resets the next id to 0.
    wardrobe.setNextCostume(fine);
    EXPECT_TRUE(fine->isCurrentCostume());
    EXPECT_FALSE(plain->isCurrentCostume());
    EXPECT_FALSE(wardrobe.isSetNextCostumeIdForChef());
    EXPECT_EQ(wardrobe.getCurrentCostumeIdForDog(), 1);
    wardrobe.changeCostume();
    EXPECT_EQ(wardrobe.getCurrentCostumeIdForDog(), 3);
    EXPECT_EQ(wardrobe.getNextCostumeIdForDog(), 0);
    EXPECT_TRUE(fine->isCurrentCostume());
}

TEST_F(Wardrobe, APriceIsGivenBackOnce) {
    wardrobe.getCostume(11)->buy();
    const int price = wardrobe.getRefundDiaNum();
    EXPECT_GT(price, 0);
    EXPECT_FALSE(wardrobe.refund()) << "no refund is due";
    player.setCostumeRefundFlag(1);
    player.setDiamond(10);
    // While a write fails, the balance must stay at 10 and the refund must remain due. The payment
    // and the clearing of the flag therefore have to succeed together.
    failEachWrite([&] { wardrobe.refund(); },
                  [&] { return player.getDiamond() == 10 && wardrobe.shouldShouRefundPopup(); });
    EXPECT_EQ(player.getDiamond(), 10 + price);
    EXPECT_FALSE(wardrobe.refund());
    EXPECT_EQ(player.getDiamond(), 10 + price);
}

}  // namespace
}  // namespace dov
