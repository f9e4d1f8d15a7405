/*
 * Exercises the debug tools outside the menu's own rows: floating overlays, downloads of assets
 * and stages, the token, label and pairing scenes, and a demo game. Replies of the server and the
 * phone are prepared in host and java, or sent as events, and the tests then look at the screen,
 * the save and the game's objects. PathGame first watches an animal run and then replays the marks
 * it stopped on as one stroke.
 */
#include "engine/event/InputRouter.h"
#include "engine/io/Settings.h"
#include "engine/widget/Slider.h"
#include "game/backup/UserDefaultManager.h"
#include "game/chase/Stage.h"
#include "game/chase/StageManager.h"
#include "game/core/FoodManager.h"
#include "game/debug/DebugOverlays.h"
#include "game/debug/benches/DebugLabelScene.h"
#include "game/debug/hunting/HuntGameDemoScene.h"
#include "game/debug/overlays/DebugHUDLayer.h"
#include "game/guild/Events.h"
#include "game/home/Events.h"
#include "game/ui/CustomLabel.h"
#include "tests/game/debug/InDebugMenu.h"
#include "tests/support/SavedRows.h"

namespace dov {
namespace {

using DebugTools = tests::InDebugMenu;

TEST_F(DebugTools, OverlaysComeOnlyWhenSwitchedOnAndRememberTheirColumns) {
    goHome({"rank 20"});
    EXPECT_FALSE(sees("toggle"));
    DebugOverlays::switchOn();
    frame(3);
    EXPECT_EQ(all<DebugOverlay>().size(), 2u);
    EXPECT_FALSE(sees("DEBUG") || sees("airplane"));

    int called = -1;
    const Listener listener =
        events::homeDebugMenuTapped.listen([&](const auto& call) { called = call.item; });
    tap("toggle home");
    tap("airplane");
    EXPECT_EQ(called, 8);
    // The debug column is opened on the home scene and used on the map without another tap on its
    // toggle, so its open state must outlast the change of scene.
    tap("toggle debug menu");

    show(routes::map());
    EXPECT_FALSE(sees("toggle home"));
    const int coins = player().getCoin();
    tap("coin+100");
    EXPECT_EQ(player().getCoin(), coins + 100);
    const int exp = player().getExpTmp();
    tap("exp+20");
    EXPECT_EQ(player().getExpTmp(), exp + 20);
    tap("DEBUG");
    frame(3);
    EXPECT_EQ(robot::scene(), "DebugMenuScene");
    EXPECT_TRUE(all<DebugOverlay>().empty());
    tapBack();
    tap("popup");
    wait(2);
    EXPECT_TRUE(sees("Shark Meat"));
}

TEST_F(DebugTools, TheAssetSceneCanTryAgainAfterAFailureAndThenShowsWhatCame) {
    // The reply has status 200 but a body that is no picture, so the failure shows only after the
    // download. Clearing host later drops this reply, and the second attempt can succeed.
    host["/dovrelin/debug/assets/home_bg_1-hd.png"] = {200, "cut off"};
    openMenu({"Assets Manager Ex"});
    press("ダウンロード開始");
    EXPECT_FALSE(sees("%") || sees("status_detail_dead_icon_1@2x.png"));
    host.clear();
    press("ダウンロード開始");
    EXPECT_TRUE(sees("100.0%") && sees("home_bg_1-hd.png") && sees("status_detail_dead_icon_1@2x.png"));
}

TEST_F(DebugTools, AStageThatCannotBeHadLeavesTheListUsable) {
    const char* const list = "/dovrelin/debug/arena_list_debug.json";
    // The ids fail in different ways: missing has no stage file, wide claims two billion lines,
    // and the third turns into a path outside /stages/. The three must end alike, with the same
    // message and no overlay left over the list.
    host[list] = {200, R"([{"id": "missing"}, {"id": "wide"}, {"id": "../dovrelin/debug/stage_debug"}])"};
    host["/stages/wide.json"] = {200, R"({"line_num": 2000000000, "cell_data": []})"};
    openMenu({"アリーナデバッグ"});
    for (int row = 0; row < 3; ++row) {
        tapRow(row);
        EXPECT_EQ(takeSystemMessage(), "DLエラー") << row;
        EXPECT_TRUE(robot::scene() == "ArenaDebugList" && all<HudLayer>().empty());
    }
    host[list] = {500};
    press("reload");
    EXPECT_FALSE(sees("stage"));
    host.clear();
    press("reload");
    choose("stage pits");
    EXPECT_TRUE(until([] { return robot::scene() == "HuntGameChaseScene"; }));
    EXPECT_TRUE(until([this] { return sees("25"); })) << "the list's time must replace the stage's own";
}

TEST_F(DebugTools, ADownloadedStageTakesTheNumbersOfItsNamesake) {
    const auto download = [this](const char* name) {
        host["/dovrelin/debug/stage_debug.json"] = {
            200,
            format(R"({"name": "%s", "line_num": 2, "cell_data": [{"x": 1, "y": 9, "type": 1}]})", name)};
        openMenu({"ステージDL"});
        EXPECT_EQ(takeSystemMessage(), "DL完了");
        return StageManager::getStageForDebug();
    };
    // A known name takes over that stage's number, 2 for hill, while an unknown one gets 1. The
    // cells still come from the download.
    EXPECT_EQ(download("hill")->getId(), 2);
    const ref<Stage> unknown = download("new");
    EXPECT_EQ(unknown->getId(), 1);
    EXPECT_EQ(unknown->getCells().size(), 1u);
}

TEST_F(DebugTools, AChaseWithoutADownloadedStageRunsOnAnEmptyField) {
    openMenu({"ミニゲーム(追っかけ&DLデータ使用)"});
    wait(6);
    for (const float x : {200.f, 650.f, 426.f}) tap(Vec2{x, 200});
    wait(1);
    EXPECT_EQ(robot::scene(), "HuntGameChaseScene");
}

TEST_F(DebugTools, ANewTokenIsHeldAtOnceAndStoredOnlyOnRequest) {
    const auto ask = [this](const char* button, const std::string& answer) {
        press(button);
        EXPECT_TRUE(sees(answer)) << button;
        press("OK");
    };
    java::answerWith("AppActivity", "getUUID", std::string("fresh"));
    openMenu({"User Token"});
    const std::string before = savedRows();
    ask("generateUserToken", "トークンを生成しました");
    ask("getUserToken", "fresh");
    // Generating and reading a token must not write to the save; storing it takes the third
    // button.
    EXPECT_EQ(savedRows(), before);
    ask("setUserToken", "トークンを保存しました");
    EXPECT_NE(savedRows(), before);
}

TEST_F(DebugTools, TheLabelBenchBuildsWhatWasTypedAndSet) {
    show(DebugLabelScene::createScene());
    tap("左寄せ");  // does nothing without a label
    tap("文字を入力してください");
    // The raw text is a, two backslashes, n, b. The second backslash and the n become a line
    // break, so a, one backslash, a break and b are expected.
    type(R"(a\\nb)");
    const Node& letterSlider = *all<Slider>().at(1);
    drag(middleOf(letterSlider), middleOf(letterSlider) + Vec2{300, 0});
    EXPECT_TRUE(sees("文字間隔：25.0px"));
    // Updating twice must replace the label and not add another, which the check for exactly one
    // label below relies on.
    tap("更新");
    tap("更新");
    tap("右寄せ");
    ASSERT_EQ(all<CustomLabel>().size(), 1u);
    EXPECT_EQ(the<CustomLabel>().text(), "a\\\nb");
    EXPECT_EQ(the<CustomLabel>().style().spacing, 25);
    EXPECT_EQ(the<CustomLabel>().style().align, Align::right);
}

TEST_F(DebugTools, ThePairingSceneShowsTheServicesAnswers) {
    openMenu({"Pair Debug", "ペアテスト画面"});
    events::getPairingID.send({"123456", "300"});
    events::findPairingUser.send({"ごんた"});
    wait(0.5);
    EXPECT_TRUE(sees("123456") && sees("ごんたを発見"));
    press("OK");
    events::friendList.send({"no list"});
    wait(0.5);
    EXPECT_TRUE(sees("友達リスト"));
}

TEST_F(DebugTools, TheSavedGameSceneLeavesOtherSettingsInTheFileThanInTheStore) {
    openMenu({"Backup to Google+"});
    EXPECT_EQ(settings().getInt("integer1"), 10);
    ASSERT_TRUE(
        UserDefaultManager::getInstance()->loadData(files::read(UserDefaultManager::getTmpFilePath())));
    // The store held 10 a moment ago, so 100 can only come from loading the file.
    EXPECT_EQ(settings().getInt("integer1"), 100);
    EXPECT_EQ(settings().getText("string1"), "sample");
}

// 3725 seconds are 3600 + 120 + 5. The minus must survive when the hours are 0, and 90000 seconds
// give 25 hours because hours do not roll over into days.
TEST(DebugTimes, ATimeThatHasPassedHasAMinus) {
    EXPECT_EQ(debug::formatLeftTime(-3725), "-1h 02m 05s");
    EXPECT_EQ(debug::formatLeftTime(-10), "-0h 00m 10s");
    EXPECT_EQ(debug::formatLeftTime(90000), "25h 00m 00s");
}

struct PathGame : tests::InDebugMenu {
    using Points = std::vector<Vec2>;

    /// Starts a game and returns the marks on which the animal stops, in order.
    Points watch() {
        show(HuntGameDemoScene::createScene(1, HuntEventManager::hunting, HuntEventManager::solo));
        Points marks;
        for (const Sprite* const sprite : all<Sprite>())
            if (sprite->shownPicture().ends_with("wood.png")) marks.push_back(sprite->position());
        tap(marks.at(0));  // too early, so it must not count

        Points path;
        // Runs again and again inside until() while the animal moves. A mark is added the first
        // time the animal is within half a unit of it, so the list ends up in running order. The
        // prompt to trace the path ends the watch.
        const auto note = [&] {
            const auto runner = robot::find("illust_hunttarget_s_8.png");
            for (const Vec2 mark : marks) {
                const bool isOnIt = runner && (runner->node->position() - mark).length() < 0.5f;
                if (isOnIt && std::ranges::find(path, mark) == path.end()) path.push_back(mark);
            }
            return sees("獲物の通り道をなぞろう！");
        };
        EXPECT_TRUE(until(note, 20));
        wait(2.1);
        return path;
    }

    /// Traces these points within one frame and returns whether the animal is caught.
    bool isCaughtBy(const Points& stroke) {
        const Foods& meat = *FoodManager::getInstance()->getFood(1);
        const int before = meat.getOwnNum();
        // No frame runs between these calls, so the whole stroke falls into one frame. A catch is
        // recognised by a larger stock of food 1.
        InputRouter::get().touchBegan(0, stroke.front());
        for (const Vec2 point : stroke) InputRouter::get().touchMoved(0, point);
        InputRouter::get().touchEnded(0, stroke.back());
        frame();
        return meat.getOwnNum() > before;
    }
};

TEST_F(PathGame, IsWonByTracingThePathInItsOrder) {
    Points path = watch();
    ASSERT_GE(path.size(), 5u);
    // A mark missed by 49 still counts, while the test below loses with 51, so the two enclose the
    // tolerance.
    path[1].x += 49;
    path.push_back(path.front());  // each mark counts only once
    EXPECT_TRUE(isCaughtBy(path));
    wait(1);
    EXPECT_TRUE(hasPopup());
}

TEST_F(PathGame, IsLostByAnyOtherStroke) {
    const std::function<void(Points&)> mistakes[] = {
        [](Points& path) { path.pop_back(); },
        [](Points& path) { std::swap(path[1], path[2]); },
        [](Points& path) { path[1].x += 51; },
    };
    for (const auto& mistake : mistakes) {
        // A lost game returns to HomeScene, so each mistake needs a new game and a newly watched
        // path.
        Points path = watch();
        mistake(path);
        EXPECT_FALSE(isCaughtBy(path));
        EXPECT_TRUE(until([] { return robot::scene() == "HomeScene"; }));
    }
}

}  // namespace
}  // namespace dov
