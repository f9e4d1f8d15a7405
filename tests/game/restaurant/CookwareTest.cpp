/*
 * Checks how cookware shortens the cooking time, which dishes it serves and when a genre is
 * introduced. Items are either read from a made-up table row or taken from the manager, and their
 * levels are kept in the test's own save.
 */
#include <gtest/gtest.h>

#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/restaurant/CookingItemManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Cookware : testing::Test {
    // The id is fixed at 1, so items made one after the other share one stored level.
    static CookingItem item(const char* shortenings) {
        const MasterDataRow row{
            {{"id", "1"}, {"name", "pot"}, {"cooking_name", ""}, {"levelup_short_pers", shortenings}}};
        MasterColumns columns(row, "");
        CookingItem made;
        made.read(columns);
        return made;
    }
    TestSave save;
    CookingItemManager& kitchen = *CookingItemManager::getInstance();
};

TEST_F(Cookware, SavesMoreTimeWithEachLevel) {
    CookingItem pot = item("5,10,95");
    const int saved[] = {0, 5, 10, 95};
    for (int level = 0; level <= 3; ++level) {
        EXPECT_EQ(pot.getLevel(), level);
        EXPECT_EQ(pot.getShorPer(level), saved[level]);
        // Three shortenings allow three raises, so the fourth call must refuse.
        EXPECT_EQ(pot.levelup(), level < 3);
    }
    // This item finds level 3 in the save but has two shortenings. Its level is lowered to 2 and
    // stored so.
    EXPECT_EQ(item("5,10").getLevel(), 2) << "a removed third level must count as the second";
    EXPECT_EQ(SQLiteBase::value<int>(0, "select level from cooking_item_level where type_id=1"), 2);

    UserData::getInstance()->setLastUnlockedId(99);
    for (Costume* costume : CostumeManager::getInstance()->getAllResources()) costume->buy();
    const int costumes = CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::shorterCooking);
    // The bonus has to exceed 4, or 95 plus the bonus would not pass the limit of 99 tested below.
    EXPECT_GT(costumes, 4);
    EXPECT_EQ(pot.getShorPer(0), costumes);
    EXPECT_EQ(pot.getShorPer(1), 5 + costumes);
    EXPECT_EQ(pot.getShorPer(3), 99) << "the cooking time must stay above 0";
}

TEST_F(Cookware, ServesTheDishesOfItsGenre) {
    Foods& soup = *FoodManager::getInstance()->getFood(1001);
    Foods& roast = *FoodManager::getInstance()->getFood(1002);
    const int whole = soup.getCookingTimeBase();
    CookingItem& pot = *kitchen.getCookingItem(soup.getGenreId());
    for (int i = 0; i < 3; ++i) pot.levelup();
    // Three levels take 30 percent off the soup. The roast belongs to another genre and keeps its
    // full time.
    EXPECT_EQ(soup.getCookingTime(), whole * 70 / 100);
    EXPECT_EQ(roast.getCookingTime(), roast.getCookingTimeBase());
}

TEST_F(Cookware, AGenreIsWelcomedOnce) {
    for (const CookingGenre genre : {CookingGenre::roast, CookingGenre::process, CookingGenre::other}) {
        // The first question also stores that the genre was shown, so asking has an effect.
        EXPECT_TRUE(kitchen.shouldShowNewCookingGenrePopup(genre));
        EXPECT_FALSE(kitchen.shouldShowNewCookingGenrePopup(genre));
    }
    EXPECT_FALSE(kitchen.shouldShowNewCookingGenrePopup(CookingGenre::boil));
}

}  // namespace
}  // namespace dov
