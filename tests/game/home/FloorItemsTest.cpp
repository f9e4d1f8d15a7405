/*
 * Puts things into the floor's store and the dog's store, picks them up and compares what lies
 * there with what the player owns. acquireItem() just answers with the total the player will have.
 * The goods move later, when HomeItemCommiter stores the pickups of both stores together, and
 * until then getHomeItems() still counts them. A test therefore waits or calls commit() before it
 * looks at the player.
 */
#include "game/home/HomeFloorItem.h"

#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/home/Events.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/JunkItemManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/NoteManager.h"
#include "tests/support/Dice.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct HomeFloor : GameTest {
    static constexpr int carrot = 501;
    static constexpr int boot = HomeItemId::ofJunkItem(2);

    HomeFloor() {
        told.on(events::junkItemNewOneGet, [this](const auto& e) { news.push_back(e.itemId); });
    }
    static int lying(const FloorItems& place, int id) {
        for (const HomeItemId& item : place.getHomeItems())
            if (item.id == id) return item.num;
        return 0;
    }

    // Members are built in this order, so the save is in place before the managers below are asked
    // for.
    TestSave save;
    UserData& player = *UserData::getInstance();
    Foods& carrots = *FoodManager::getInstance()->getFood(carrot);
    JunkItem& boots = *JunkItemManager::getInstance()->getJunkItem(2);
    HomeFloorItem floor;
    DogAutoBonusManager& fromDog = *DogAutoBonusManager::getInstance();
    HomeItemCommiter& pocket = *HomeItemCommiter::getInstance();
    Listeners told;
    std::vector<int> news;
};

TEST_F(HomeFloor, KeepsWhatIsPutThere) {
    EXPECT_TRUE(floor.getHomeItems().empty());
    floor.increaseItem({carrot, 2});
    floor.increaseItem({carrot, 3});
    EXPECT_EQ(lying(floor, carrot), 5);
    int sum = 0;
    for (const JunkItem* item : JunkItemManager::getInstance()->getAllResources()) sum += item->getFreqAuto();
    // The roll runs up to the sum of all getFreqAuto() weights, and 31 falls on treasure 2. The
    // floor must keep the drawn treasure and not the placeholder id.
    rollNext(0, sum, 31);
    floor.increaseItem({HomeItemId::anyJunkItem, 1});
    EXPECT_EQ(lying(floor, boot), 1);
    EXPECT_EQ(lying(floor, HomeItemId::anyJunkItem), 0);
}

TEST_F(HomeFloor, IsClearedInOneGo) {
    const int dia = player.getDiamond();
    player.setRedcow(98);
    floor.increaseItem({carrot, 3});
    fromDog.increaseItem({carrot, 1});
    floor.increaseItem({HomeItemId::dia, 1});
    floor.increaseItem({HomeItemId::redcow, 2});

    // The totals run on over both stores: 1 and 2 from the floor, then 3 from the dog's, though
    // nothing is stored yet.
    EXPECT_EQ(floor.acquireItem(carrot), 1);
    wait(0.3);
    EXPECT_EQ(floor.acquireItem(carrot), 2);
    EXPECT_EQ(fromDog.acquireItem(carrot), 3);
    EXPECT_EQ(floor.acquireItem(HomeItemId::dia), dia + 1);
    // 98 + 1 reaches 99. The second redcow leaves the floor as well, but the player's count stays
    // at 99.
    EXPECT_EQ(floor.acquireItem(HomeItemId::redcow), 99);
    floor.acquireItem(HomeItemId::redcow);
    // This is 0.7 seconds after the first pickup and 0.4 after the last, and nothing has moved. At
    // 0.9 and 0.6 seconds everything has, and 3 - 2 carrots are left on the floor.
    wait(0.4);
    EXPECT_EQ(carrots.getOwnNum(), 0);
    EXPECT_EQ(lying(floor, carrot), 3);
    wait(0.2);
    EXPECT_EQ(carrots.getOwnNum(), 3);
    EXPECT_EQ(lying(floor, carrot), 1);
    EXPECT_EQ(lying(fromDog, carrot), 0);
    EXPECT_EQ(player.getDiamond(), dia + 1);
    EXPECT_EQ(player.getRedcow(), 99);
    EXPECT_EQ(lying(floor, HomeItemId::redcow), 0);
}

TEST_F(HomeFloor, GivesOnlyWhatLiesThere) {
    const int dia = player.getDiamond();
    floor.increaseItem({HomeItemId::dia, 1});
    // Taking the same dia three times gives the same total each time, and the commit below adds
    // just one.
    for (int i = 0; i < 3; ++i) EXPECT_EQ(floor.acquireItem(HomeItemId::dia), dia + 1);
    EXPECT_EQ(floor.acquireItem(carrot), 0);
    for (const int unknown : {777, HomeItemId::ofJunkItem(777)}) {
        floor.increaseItem({unknown, 1});
        EXPECT_EQ(lying(floor, unknown), 0);
        EXPECT_EQ(floor.acquireItem(unknown), 0);
    }
    EXPECT_TRUE(pocket.commit());
    EXPECT_EQ(player.getDiamond(), dia + 1);
    EXPECT_FALSE(carrots.isUnlocked());
    floor.increaseItem({HomeItemId::dia, 1});
    EXPECT_EQ(lying(floor, HomeItemId::dia), 1);
}

TEST_F(HomeFloor, AFailureKeepsWhatWasPickedUp) {
    floor.increaseItem({carrot, 1});
    floor.increaseItem({boot, 1});
    floor.acquireItem(carrot);
    floor.acquireItem(boot);
    const int dia = player.getDiamond();
    // A failed write must undo the whole commit, the treasure's dia bonus included, and send no
    // event. The pickups stay waiting, so no second acquireItem() is needed.
    failEachWrite([this] { pocket.commit(); },
                  [&] {
                      return carrots.getOwnNum() == 0 && !boots.isOwn() && lying(floor, carrot) == 1 &&
                             player.getDiamond() == dia && news.empty();
                  });
    EXPECT_EQ(carrots.getOwnNum(), 1);
    EXPECT_EQ(lying(floor, carrot), 0);
    EXPECT_EQ(news, std::vector{2});
}

TEST_F(HomeFloor, ShowsAgainWhatWasNotStored) {
    floor.increaseItem({carrot, 1});
    floor.acquireItem(carrot);
    // Drops the pickup before it is stored. The wait is longer than a normal commit takes, so a
    // surviving pickup would show.
    pocket.reset();
    wait(1);
    EXPECT_EQ(carrots.getOwnNum(), 0);
    EXPECT_EQ(lying(floor, carrot), 1);
    EXPECT_EQ(floor.acquireItem(carrot), 1);
}

TEST_F(HomeFloor, TheFirstTreasureOfAKindBringsDia) {
    const int dia = player.getDiamond();
    const int bonus = OtherParameter::getInstance()->getFirstJunkItemBonusDiaNum();
    EXPECT_FALSE(boots.isNewForNote());
    EXPECT_EQ(boots.increaseNum(3), 3);
    EXPECT_TRUE(boots.isNewForNote());
    EXPECT_TRUE(NoteManager::hasNewItem(NoteTypeJunkItems));
    boots.dismissNewFlagForNote();
    // The second find raises the count from 3 to 5 but brings no bonus, no event and no new flag.
    EXPECT_EQ(boots.increaseNum(2), 5);
    EXPECT_FALSE(boots.isNewForNote());
    EXPECT_EQ(player.getDiamond(), dia + bonus);
    EXPECT_EQ(news, std::vector{2});
    EXPECT_EQ(JunkItemManager::getUnlockedCount(), 1);

    const AchievementData& bones =
        *AchievementManager::getInstance()->getAchievementData("dog_junk_item_1_count");
    // The five boots found so far don't count here; this achievement follows treasure 1.
    EXPECT_EQ(bones.getCurrentCount(), 0);
    JunkItemManager::getInstance()->getJunkItem(1)->increaseNum(4);
    EXPECT_EQ(bones.getCurrentCount(), 4);
}

}  // namespace
}  // namespace dov
