/*
 * Checks how hunting tools grow and how they open the map. A tool starts unowned at level -1; its
 * first levelup makes it owned and can unlock places, while later ones raise its bonuses.
 * HuntItemManager and MapManager share this state, so a new tool also resets the map's current
 * page. Tests that write to the database directly have to invalidate the caches before they ask
 * the managers.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/MapManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// The save is declared first, so it is in place before the managers and the tool are fetched.
struct HuntTools : testing::Test {
    TestSave save;
    HuntItemManager& tools = *HuntItemManager::getInstance();
    MapManager& map = *MapManager::getInstance();
    HuntItem& whistle = *tools.getHuntItem(3);
};

TEST_F(HuntTools, GrowLevelByLevel) {
    // The table's bonuses for each level: 0,1,1,2,2,3,3,4,4 (num) and 0,0,5,5,10,10,15,15,20 (freq).
    const std::tuple<int, int, int, int, int> cases[] = {
        {-1, 0, 0, 0, 0},  {0, 0, 1, 0, 0},   {1, 1, 1, 0, 5},   {2, 1, 2, 5, 5},
        {3, 2, 2, 5, 10},  {4, 2, 3, 10, 10}, {5, 3, 3, 10, 15}, {6, 3, 4, 15, 15},
        {7, 4, 4, 15, 20}, {8, 4, 4, 20, 20}, {9, 4, 4, 20, 20}};
    // Each row is compared before the levelup that leads to the next. Unowned, the tool gives no
    // bonus. At level 8 the table ends, so the next bonus equals the current one, and level 9
    // keeps it.
    for (const auto& [level, num, nextNum, freq, nextFreq] : cases) {
        EXPECT_EQ(whistle.getLevel(), level);
        EXPECT_EQ(whistle.isOwn(), level >= 0);
        EXPECT_EQ(whistle.getBonusNum(), num) << level;
        EXPECT_EQ(whistle.getNextBonusNum(), nextNum) << level;
        EXPECT_EQ(whistle.getBonusFreq(), freq) << level;
        EXPECT_EQ(whistle.getNextBonusFreq(), nextFreq) << level;
        whistle.levelup();
    }
}

TEST_F(HuntTools, ANewOneOpensPlacesAndShowsInTheBook) {
    const int owned = tools.getUnlockedCount();
    map.setCurrentMapPageByMapId(1);
    // If a write fails, the tool stays unowned, the page stays at 1 and the note shows no mark, so
    // the map cannot open a place for a tool that was not stored.
    failEachWrite([this] { whistle.levelup(); },
                  [&] {
                      return !whistle.isOwn() && tools.getUnlockedCount() == owned &&
                             map.getCurrentMapPage() == 1 && !settings().getBool("NoteNewFlagHuntItems");
                  });
    EXPECT_EQ(whistle.getLevel(), 0);
    EXPECT_TRUE(whistle.isNewForNote());
    EXPECT_TRUE(settings().getBool("NoteNewFlagHuntItems"));
    EXPECT_EQ(map.getCurrentMapPage(), MapManager::noPage);

    // The page is set again because the new tool has reset it; otherwise the check below could not
    // show that a second level leaves it alone.
    map.setCurrentMapPageByMapId(1);
    whistle.dismissNewFlagForNote();
    whistle.levelup();
    EXPECT_FALSE(whistle.isNewForNote());
    EXPECT_EQ(map.getCurrentMapPage(), 1) << "only a new tool opens a place";
    EXPECT_EQ(tools.getUnlockedCount(), owned + 1);
}

TEST_F(HuntTools, CountTheirHunts) {
    whistle.levelup();
    whistle.changeHuntCount(16);
    EXPECT_EQ(whistle.increamentHuntCount(), 17);
    save.restart();
    // Fetched anew, as the fixture's reference dates from before the restart. Getting 18 shows
    // that the 17 was stored.
    EXPECT_EQ(HuntItemManager::getInstance()->getHuntItem(3)->increamentHuntCount(), 18);
}

TEST_F(HuntTools, TheMapOpensOnTheLastPageReached) {
    SQLiteBase::write("delete from hunt_items");
    // The rows were deleted behind the managers' backs, so cached tools would still seem owned.
    save::invalidateCaches();
    EXPECT_EQ(map.getPageNum(), 0);
    EXPECT_EQ(map.getMaxMapId(), 1);
    for (MapData* place : map.getAllResources()) {
        // Page 2 is skipped on purpose: the page number is the furthest page reached, 3, and not
        // the number of open pages.
        if (place->getPageId() != 1 && place->getPageId() != 3) continue;
        // A tool may already have opened this place through another one, so it is raised only
        // where needed.
        if (!place->isUnlocked()) place->getNeedHuntItem()->levelup();
        EXPECT_TRUE(place->isUnlocked());
    }
    EXPECT_EQ(map.getPageNum(), 3);
    EXPECT_EQ(map.getMapData(map.getMaxMapId())->getPageId(), 3);

    map.setCurrentMapPageByMapId(1);
    // No place has this id, so the page stays as it was.
    map.setCurrentMapPageByMapId(500);
    EXPECT_EQ(map.getCurrentMapPage(), 1);
}

}  // namespace
}  // namespace dov
