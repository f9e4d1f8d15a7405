/*
 * Follows the splash to the title and, by way of three taps on one spot, into a small runner game
 * that can be lost or won. The gallery entries show the same scenes as still pictures. The tests
 * depend on time: they wait for a moment in the scene's course or poll until it has come.
 */
#include "engine/app/Application.h"
#include "engine/scene/Timers.h"
#include "game/app/screens/CompanyLogoScene.h"
#include "game/app/screens/SplashGameScene.h"
#include "game/core/UserData.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("splash", [] { return routes::splash(); })
GALLERY("splash_caution", [] {
    // The platform is changed just while the scene is created, then set back for whatever follows.
    setPlatform(Platform::iphone);
    const ref<Scene> scene = routes::splash();
    setPlatform(Platform::android);
    // Without its timer, the splash stays on screen instead of moving on.
    scene->children().front()->timers().cancel("MoveToHome");
    return scene;
})
GALLERY("splash_game", [] { return Scene::with<SplashGameScene>(); })
GALLERY("company_logo", [] { return CompanyLogoScene::createScene(); })

constexpr Vec2 pheasant{581, 271};

class SplashTest : public GameTest {
  protected:
};

TEST_F(SplashTest, LeadsToTheTitleOnTime) {
    show(routes::splash());
    wait(1.9);
    EXPECT_TRUE(sees("狩猟関係法令"));
    // Two taps are one short of opening the runner, so the way to the title must not change.
    tap(pheasant);
    tap(pheasant);
    EXPECT_FALSE(director().isInTransition());
    // With the 1.9 seconds before, the transition has to begin within 3 seconds of showing the
    // splash.
    EXPECT_TRUE(until([] { return director().isInTransition(); }, 1.1));
    EXPECT_TRUE(reaches("StartScene", 2));
}

TEST_F(SplashTest, ThreeTapsOnThePheasantOpenTheRunnerWhichCanBeLost) {
    show(routes::splash());
    for (int i = 0; i < 3; ++i) tap(pheasant);
    ASSERT_TRUE(reaches("SplashGameScene", 2));
    EXPECT_TRUE(sees("00/10"));
    ASSERT_TRUE(until([&] { return sees("GAME OVER"); }, 10));
    tap("splash_game_button_restart.png");
    EXPECT_TRUE(until([&] { return sees("00/10"); }, 1));
}

TEST_F(SplashTest, JumpingOverAllCrowsEarnsTheDogsSpecialItem) {
    show(Scene::with<SplashGameScene>());
    // Both player and condition: at each poll it jumps if a crow is between 250 and 400, then
    // reports whether the game is won.
    const auto play = [&] {
        const auto crow = robot::find("splash_game_crow.png");
        if (crow && crow->at.x < 400 && crow->at.x > 250) tap(Vec2{400, 900});
        return sees("CLEAR!!!");
    };
    EXPECT_TRUE(until(play, 25));
    EXPECT_EQ(UserData::getInstance()->getDogSpecialItemFlag(), 1);
}

}  // namespace
}  // namespace dov
