/*
 * Checks the map of hunting places and the popup of a single place: which places are open, on
 * which page the map opens, how hunt points refill and are spent, and what the popup tells. The
 * tests set up a player first and show the map afterwards, because a later change to the save
 * needs a new map or an event to be seen. Time is moved by hand, so an hour's wait takes no real
 * time.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/app/Clock.h"
#include "engine/base/Format.h"
#include "engine/event/InputRouter.h"
#include "game/core/Events.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/map/LevelMarks.h"
#include "game/hunt/screens/map/MapHuntPopup.h"
#include "game/ui/Routes.h"
#include "game/ui/characters/CharacterMap.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

// Loads the save only while the tutorial's status is 0. A player who has been set up before is
// kept, so a second call with another name changes nothing.
void become(const char* player) {
    if (UserData::getInstance()->getTutorialStatus() == 0) preparedPlayer::load(player);
}

// The comma operator prepares the player first and returns the scene, which is built from that
// player.
GALLERY("map_early", [] { return become("early"), routes::map(); })
GALLERY("map_middle", [] { return become("middle"), routes::map(); })
GALLERY("map_late", [] { return become("late"), routes::map(); })
GALLERY("map_place", [] {
    become("late");
    preparedPlayer::apply("tools 16 7");
    HuntRecord::saveBigTargetFlag(25);
    return MapHuntPopup::create(16);
})

class WorldMap : public GameTest {
  protected:
    static std::string icon(int place) { return format("illust_bg_hunt_map_icon_%d.png", place); }
    void open(int place) {
        tap(icon(place));
        wait(0.5);
    }
    // Lets time pass in the order the game needs it: the device's clock moves, the game fetches
    // the new time, the points due by then are granted, and only then does the tick ask the map to
    // show them.
    void passSeconds(int seconds) {
        deviceClock::advance(seconds);
        TimeManager::getInstance()->requestTimestamp();  // as on a return from the background
        frame();
        player().checkAndAcquireHuntPoint();
        events::secTick.send();
    }
};

TEST_F(WorldMap, ShowsWhatIsOpenAndWhatTheNextPlaceNeeds) {
    become("early");
    show(routes::map());
    EXPECT_TRUE(sees("1.裏山の草むら") && sees("2.にんじん野原"));
    // Exactly one place names its needs: the next one. Those behind it stay silent.
    EXPECT_EQ(
        std::ranges::count_if(robot::texts(), [](auto& sight) { return sight.text.ends_with("が必要"); }), 1);
    // With a single page there is nowhere to turn, so both arrows are missing.
    EXPECT_FALSE(sees("pagecontrol_btn_prev.png") || sees("pagecontrol_btn_next.png"));
    // A locked place can be tapped but must not offer to set out.
    tap("illust_bg_hunt_map_icon_3_lock.png");
    wait(0.5);
    EXPECT_FALSE(sees("出発"));
}

TEST_F(WorldMap, OpensOnThePageOfTheLastHuntOrElseOnTheLastOne) {
    become("middle");
    show(routes::map());
    EXPECT_TRUE(sees(icon(11)));
    // Asking for a page that isn't open falls back to the last open one, here the page with place
    // 11.
    MapManager::getInstance()->setCurrentMapPageByMapId(16);  // place 16 is not open yet
    show(routes::map());
    EXPECT_TRUE(sees(icon(11)));
    MapManager::getInstance()->setCurrentMapPageByMapId(2);
    show(routes::map());

    const Vec2 onIcon = robot::find(icon(2)).value().at;
    // The swipe starts on an icon on purpose: it has to turn the page, from place 2 to place 7,
    // without opening the place under the finger.
    drag(onIcon, onIcon - Vec2{300, 0});
    wait(1);
    EXPECT_TRUE(sees(icon(7)));
    EXPECT_FALSE(sees("出発")) << "a swipe is no tap";
}

TEST_F(WorldMap, TheChefNeverCoversWhatTheNextPlaceNeeds) {
    become("early");
    // What is needed stands beside another place each time, so the chef is checked against each of
    // these positions.
    for (int home = 2; home < 20; ++home) {
        preparedPlayer::apply(format("tools %d 0", home));
        player().setCurrentHomeId(home);
        show(routes::map());
        for (const char* needed : {"hunt_map_icon_lock.png", "が必要"}) {
            // The next place may be on a page that is not open yet.
            const auto sight = robot::find(needed);
            // Compares the areas of the nodes on screen. Where nothing is found there is nothing
            // to cover, and the check passes.
            EXPECT_FALSE(sight && sight->node->bounds().overlaps(the<CharacterMap>().bounds()))
                << needed << " beside place " << home;
        }
    }
}

TEST_F(WorldMap, CountsDownToTheNextHuntPoint) {
    become("early");
    player().useHuntPoint();
    player().useHuntPoint();
    // A point takes an hour. After this step about 1234 seconds are left, shown as 20:33 once the
    // map is up.
    passSeconds(3600 - 1234);
    show(routes::map());
    EXPECT_TRUE(sees("20:33"));
    passSeconds(1240);
    // 1240 seconds are 7 more than the 1233 that were left, so a point is granted and the next
    // hour stands at 3600 - 7 = 3593 seconds, which is 59:53.
    EXPECT_TRUE(sees("59:53"));
    // A lone digit could stand elsewhere on the map too, so only texts with y below 150 count.
    const auto shows = [](const char* text) {
        return std::ranges::any_of(robot::texts(),
                                   [&](auto& sight) { return sight.text == text && sight.at.y < 150; });
    };
    EXPECT_TRUE(shows("2"));
    passSeconds(3600);
    // With three points the store is full, and the countdown rests at zero.
    EXPECT_TRUE(shows("3") && shows("00:00"));
}

TEST_F(WorldMap, TheBackKeyClosesThePlaceFirstAndThenLeadsHome) {
    become("early");
    show(routes::map());
    open(1);
    // The first press closes only the popup; the map must still be the running scene.
    back();
    wait(0.5);
    EXPECT_FALSE(sees("出発"));
    EXPECT_EQ(robot::scene(), "MapScene");
    back();
    EXPECT_TRUE(reaches("HomeScene", 5));
}

TEST_F(WorldMap, APlaceTellsOfItsAnimalItsVegetablesAndItsRecipe) {
    become("early");
    show(routes::map());
    for (const auto& [place, odds, recipeMark] :
         {std::tuple(1, "60%", "get_on"), std::tuple(2, "72%", "get_off")}) {
        // The flag is set in both rounds, yet only place 1 may wear the crown, since it belongs to
        // that place's animal.
        HuntRecord::saveBigTargetFlag(1);
        open(place);
        EXPECT_TRUE(sees("獲物について") && sees(odds));
        EXPECT_EQ(sees("hunt_map_icon_king.png"), place == 1);
        tap("common_bonuspopup_btn_next.png");
        wait(0.5);
        EXPECT_TRUE(sees("この場所で採れる野菜") && sees("illust_food_s_501.png"));
        tap("common_bonuspopup_btn_next.png");
        wait(0.5);
        EXPECT_TRUE(sees("レシピGETイベント") && sees(format("hunt_map_select_icon_%s.png", recipeMark)));
        // Closes the popup, so that the next round can tap its own place on the map.
        tap("キャンセル");
        wait(0.5);
    }
}

TEST_F(WorldMap, SettingOutCostsOnePointHoweverOftenItIsTapped) {
    become("early");
    show(routes::map());
    open(1);
    const Vec2 go = robot::find("出発").value().at;
    // Sends both taps straight to the input, with no frame between them, so the second arrives
    // before the scene could change. Only one point may be spent: three become two.
    for (int i = 0; i < 2; ++i) {
        InputRouter::get().touchBegan(0, go);
        InputRouter::get().touchEnded(0, go);
    }
    EXPECT_TRUE(reaches("HuntSoloScene", 5));
    EXPECT_EQ(player().getHuntPoint(), 2);

    // Without points the button leads nowhere, but the popup closes all the same.
    player().setHuntPoint(0);
    show(routes::map());
    open(1);
    tap("出発");
    wait(3);
    EXPECT_EQ(robot::scene(), "MapScene");
    EXPECT_FALSE(sees("出発")) << "a popup whose button has been used must not stay";
}

TEST_F(WorldMap, LevelMarksStandAroundTheirPlaceUntilThereAreTooMany) {
    const struct {
        int level;
        size_t nodes;
        const char* number;
    } cases[] = {{0, 0, ""}, {1, 1, ""}, {5, 5, ""}, {6, 2, "6"}};
    for (const auto& [level, nodes, number] : cases) {
        const ref<Node> tool = Node::create();
        addLevelMarks(tool, level, "images/hunt_event_icon_level.png", {47, 5});
        const auto& marks = tool->children();
        ASSERT_EQ(marks.size(), nodes) << level;
        // Level 0 has no marks, and front() and back() need at least one.
        if (marks.empty()) continue;
        EXPECT_EQ(marks.back()->shownText(), number);
        if (!*number) {
            // The marks are centred on x = 47, so the first and the last add up to 2 * 47 = 94.
            // With a single mark both are the same node.
            EXPECT_FLOAT_EQ(marks.front()->position().x + marks.back()->position().x, 2 * 47);
        }
    }
}

}  // namespace
}  // namespace dov
