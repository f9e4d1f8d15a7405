/*
 * Drives the debug menu through simulated taps and checks what its rows do to the game. One walk
 * taps whatever it can reach without knowing any labels. The table tests open a row by its labels
 * and compare a probe, a scene name or a recorded phone call with the expected one, and the
 * remaining tests work the editors with their steppers and toggles. Inside one test the rows share
 * a save and run in the order written, which many expected values depend on.
 */
#include <set>

#include "engine/io/Settings.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/core/CostumeManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/UserDataExtra.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/guild/HunterGuildManager.h"
#include "game/home/LoginBonusManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/NoteManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"
#include "tests/game/debug/InDebugMenu.h"
#include "tests/support/SavedRows.h"

namespace dov {
namespace {

// Walks the debug scenes depth first. A place is known by its row numbers from the menu and not by
// a pointer to a scene, because a tap may replace the scene it was made on. Tapping the same path
// again leads back from wherever the last row went.
struct DebugWalk : tests::InDebugMenu {
    using Path = std::vector<int>;

    void goTo(const Path& path) {
        openMenu();
        for (const int row : path) tapRow(row);
    }

    /// Taps every row or button of the debug scene that the path leads to, and of the scenes behind it.
    void walk(const Path& path) {
        const std::string here = robot::scene();
        SCOPED_TRACE(here);
        // Kept for the checks at the end of the test. It does not stop the recursion, so a scene
        // with two ways in is walked twice, and a debug list that led back to an earlier one would
        // never end.
        visited.insert(here);
        const bool isList = !all<DebugListScene>().empty();
        // Counted once, before the first tap. The loop relies on goTo() bringing back a scene with
        // the same entries, because later entries are tapped in a reopened scene.
        const size_t count = isList ? the<DebugListScene>().getRows().size() : all<MenuItem>().size();
        for (int i = 0; i < static_cast<int>(count); ++i) {
            SCOPED_TRACE(i);
            if (isList) {
                tapRow(i);
            } else {
                tap(middleOf(*all<MenuItem>().at(i)));
            }
            // The comparison below needs a scene name, so an empty one is waited out. A timeout
            // ends only this call of walk(); the calls around it go on with their next row.
            ASSERT_TRUE(until([] { return !robot::scene().empty(); }));
            // Scenes are told apart by name alone. The same name means that the tap stayed here,
            // perhaps with an overlay or popup, so closing that is enough and the path need not be
            // repeated.
            if (robot::scene() == here) {
                closeWhatOpened();
                continue;
            }
            // Only a list is walked deeper, since a path consists of row numbers and a button has
            // none. What a button opens is left again without tapping anything in it.
            if (isList && !all<DebugScreen>().empty()) {
                Path deeper = path;
                deeper.push_back(i);
                walk(deeper);
            } else {
                wait(0.5);  // the row has opened a scene of the game
            }
            goTo(path);
        }
        if (here == "PlaygroundDebugScene") return;  // its buttons are the only ways out
        tapBack();
        EXPECT_TRUE(robot::scene() != here && !director().hasEnded());
    }

    // Prepares the scene for the next tap. The overlay has to go first, then popups are closed
    // with the back button. After three tries the last check fails, so a popup that stays cannot
    // hang the walk.
    void closeWhatOpened() {
        EXPECT_TRUE(until([] { return all<HudLayer>().empty(); }, 30));
        frame();  // a timeout message may follow the overlay and would cancel the next tap
        for (int tries = 0; tries < 3 && hasPopup(); ++tries) {
            wait(1.5);
            back();
            wait(0.5);
        }
        EXPECT_FALSE(hasPopup());
    }

    std::set<std::string> visited;
};

TEST_F(DebugWalk, EveryRowAndButtonCanBeTapped) {
    openMenu();
    walk({});
    EXPECT_EQ(robot::scene(), "BaseScene");
    EXPECT_TRUE(visited.contains("PairDebugScene")) << "the walk must reach the scenes behind other lists";
    EXPECT_FALSE(EncryptSQLite::getInstance()->snapshot().empty());
}

using DebugMenu = tests::InDebugMenu;
using Probe = std::function<int64_t()>;

// The returned function reads the value anew at each call, so one probe serves both before and
// after a row. It keeps the pointer and not the text, so the key must outlive it, as a literal
// does.
Probe value(const char* key) {
    return [key] { return UserData::getInstance()->getValueForKey(key); };
}
Probe moment(const char* key) {
    return [key] { return TimeData::getInstance()->getTimeForKey(key); };
}
Probe stock(int food) {
    return [food] { return FoodManager::getInstance()->getFood(food)->getOwnNum(); };
}
Probe onFloor(int item) {
    return [item] {
        return SQLiteBase::value<int>(0, "select num from home_floor_items where item_id=?", item);
    };
}

// All rows run on one save. So before each row runs, its value must differ from the one that it sets.
TEST_F(DebugMenu, RowsChangeWhatTheySay) {
    // Values start away from what their rows will set. The share and UFO times are not 0 here
    // because their rows must leave 0, and the three flags start at 1 because their rows clear
    // them.
    given({"time next_share_bonus_time 500", "time ufo_redcow_last_get -5", "time next_vegebonus_time 500",
           "time next_login_bonus 500", "value satisfying_cooking_first_flag 1",
           "value did_register_password 1", "value did_unlock_final_goal_reward 1",
           "value login_bonus_count 0", "explained 37"});
    SystemData::create()->setBackupIdForAws("0123456789abcdef");
    CookingArenaManager& exams = *CookingArenaManager::getInstance();
    HunterGuildManager& guild = *HunterGuildManager::getInstance();
    guild.addCpuUser();
    // The clock may move on by a second between the row and the probe, so 9 counts as well as 10.
    const auto isAboutTen = [](int64_t seconds) { return seconds == 9 || seconds == 10; };
    const int64_t now = debug::now();
    const int lastRank = OtherParameter::getInstance()->getStopLevel();
    const Probe cookware = [] { return CookingItemManager::getInstance()->getCookingItem(2)->getLevel(); };
    const Probe trapTries = [] { return TrapResultData::getInstance()->getTryCount(); };
    const Probe diaTrader = [] { return DiaExchangeManager::getInstance()->getNextAppearTime() != 0; };
    const Probe packEnd = [] { return BeginnerPackManager::getInstance()->getLeftTime(); };
    AchievementData& shares = *AchievementManager::getInstance()->getAchievementData("sns_share_count");
    const Probe shareCount = [&] { return shares.getCurrentCount(); };
    // Adds the answers of both traders. For a yes-or-no question 2 means both and 0 means neither,
    // so a row that reaches only one of them gives 1 and fails. The question is copied into the
    // probe because the probe outlives this call.
    const auto both = [](auto ask) -> Probe {
        return [ask] {
            return ask(*FoodExchangeManager::getInstance()) + ask(*FishExchangeManager::getInstance());
        };
    };
    const auto isStaying = [](auto& trader) { return trader.getDisappearTime() > debug::now(); };
    FoodExchangeManager::getInstance()->updateNextAppearTime();  // only a trader who is away can be called
    FishExchangeManager::getInstance()->updateNextAppearTime();
    Stove& stove = *StoveManager::getInstance()->getEmptyStove(CookingGenre::boil, 1);
    ASSERT_TRUE(stove.startCooking(*FoodManager::getInstance()->getFood(1001)));
    // Clears what two rows are expected to set: the ad shortcut and the active mark of the user
    // cpu. This has to come after the cooking has started and the user was added, or there would
    // be nothing to clear.
    SQLiteBase::write("update cooking set ad_shortcut=0");
    SQLiteBase::write("update hunter_guild_users set is_active=0 where user_id='cpu'");
    const std::string secondOrder = format("2: %sにする", MissionManager::getMainMission(2)->getName());
    const MissionSpot& spot = MissionManager::getMissionSpots().front();
    const std::string spotOrder = format("ID%d: %sにする", spot.getId(), spot.getName());

    // The order of the entries is part of the test. Cookware goes down to 3 and then up to 4, and
    // the same test2 row runs twice to see 2 and then 4 on the floor. The row that leaves the
    // beginner pack about ten seconds must precede the one that resets it, whose probe asks for 1
    // to 10 seconds left and expects that to turn false. Moving an entry can break the check that
    // its value differed before.
    const struct {
        Lines path;
        Probe probe;
        // What the probe returns once the row has run; before that it must return something else.
        // A probe may pack two facts into one number: the tutorial skip gives status * 100 + last
        // unlocked id, so 1402 stands for status 14 and id 2.
        int64_t after;
        // Null means that the message is not checked, while an empty text demands that the row
        // showed none, as for the language reset.
        const char* message = nullptr;
    } cases[] = {
        {{"シェフ試験", "残り時間あと10秒に"}, [&] { return isAboutTen(exams.getLeftTime()); }, 1},
        {{"コラボデバッグ", "残り時間あと10秒に"},
         [&] { return isAboutTen(CollaborationCookingArenaManager::getInstance()->getLeftTime()); },
         1},
        {{"コラボデバッグ", "引き換えチケット2を獲得"},
         [] { return UserDataExtra::create()->hasCollaboRewardTicket2(); },
         1},
        {{"コラボデバッグ", "引き換えチケット1を獲得"},
         [] { return UserDataExtra::create()->hasCollaboRewardTicket1(); },
         1},
        {{"Pair Debug", "CPUのデータ修正"},
         [] {
             return SQLiteBase::value<int>(0, "select is_active from hunter_guild_users where user_id='cpu'");
         },
         1},
        {{"Pair Debug", "おすそ分けまであと10秒"},
         [&] { return isAboutTen(guild.getBonusEnableLeftTime()); },
         1},
        {{"Pair Debug", "おすそ分け有効化"}, [&] { return guild.getBonusEnableLeftTime() < 0; }, 1},
        {{"Pair Debug", "ローカルの友達データクリア"}, [&] { return std::ssize(guild.getFriends()); }, 0},
        {{"ランクMAXにする"},
         [&] {
             return player().getRank() == lastRank && player().getExp() == UserData::getNeedExp(lastRank);
         },
         1},
        {{"朝のボーナスセット"},
         [] {
             // The time must lie at least 7200 seconds back and still be positive. A time that was
             // merely wiped to 0 would meet the first condition but not the second.
             return debug::now() - moment("next_morning_bonus")() >= 7200 &&
                    moment("next_morning_bonus")() > 0;
         },
         1,
         "ボーナスもらえるようにしました"},
        {{"放置犬ボーナス"}, [] { return DogAutoBonusManager::getInstance()->getAllItemCount() > 0; }, 1},
        {{"野菜取り放題出現"}, [] { return moment("next_vegebonus_time")() < debug::now(); }, 1},
        {{"スクショボーナスオン"}, moment("next_share_bonus_time"), 0},
        {{"UFOのレッドカウ時間間隔リセット"}, moment("ufo_redcow_last_get"), 0},
        {{"Food全部ゲット"}, stock(501), 41},
        {{"Foodを全部+99"}, stock(1013), 103},
        {{"ホームにダイヤ置く"}, onFloor(HomeItemId::dia), 1},
        {{"大物全部獲得"}, [] { return HuntRecord::didGetBigTarget(25); }, 1},
        {{"Note全解放"},
         [] { return NoteManager::getUnlockPer(NoteTypeJunkItems) + HuntRecord::getMaxWeight(21) / 1000; },
         101},
        {{"会心の出来をオン"}, value("satisfying_cooking_first_flag"), 0},
        {{"初心者パックの残り時間を10秒にする"}, [&] { return isAboutTen(packEnd()); }, 1},
        {{"初心者パックの残り時間をリセットする"}, [&] { return packEnd() > 0 && packEnd() <= 10; }, 0},
        {{"ダイヤをマイナスにする"}, value("dia"), -10},
        {{"アロハシャツの返金ポップアップフラグオン"}, value("costume_refund_flag"), 1},
        {{"調理器具のレベル１ダウン"}, cookware, 3},
        {{"調理器具のレベル１アップ"}, cookware, 4},
        {{"最終目標報酬ゲットフラグをオフ"}, value("did_unlock_final_goal_reward"), 0},
        {{"エクストラオーダーを最後のやつにする"}, value("extra_mission_id"), 10},
        {{"Trap Debug", "罠設置&獲物はまだ"},
         [&] { return trapTries() == 9 && TrapManager::getCurrentTrapId() == 1; },
         1},
        {{"Trap Debug", "罠設置&獲物獲得"}, TrapManager::checkTrapResult, 1},
        {{"Trap Debug", "ツチノコイベント"},
         [] { return TrapResultData::getInstance()->getTargetId(); },
         TrapRareTargetId},
        {{"Trap Debug", "履歴を16件以上にする"},
         [] { return std::ssize(TrapHistoryManager::getAllResources()); },
         16},
        {{"言語切替", "kr"}, [] { return settings().getInt("dev_lang"); }, 8, "韓国語にしました"},
        {{"言語切替", "リセット"}, [] { return settings().getInt("dev_lang"); }, 99, ""},
        {{"SQLite Debug", "test2"}, onFloor(501), 2},
        {{"SQLite Debug", "test2"}, onFloor(501), 4},
        {{"バックアップフラグ変更", "DID_USE_BACKUP"},
         value("backup_status"),
         3,
         "DID_USE_BACKUPに変更しました"},
        {{"バックアップtoAWS", "Reset Password Register Flag"}, value("did_register_password"), 0},
        {{"バックアップtoAWS", "delete backup id"},
         [] { return std::ssize(SystemData::create()->getBackupIdForAws()); },
         0},
        {{"広告デバッグ", "料理の短縮広告オン"}, [&] { return stove.getCooking()->getCanAdShortCut(); }, 1},
        {{"広告デバッグ", "ダイヤショップの広告オン"},
         [] { return moment("last_dia_shop_ad_shown")() > 0; },
         1},
        {{"広告デバッグ", "ハントポイント回復広告オン"},
         [] { return moment("last_huntpoint_recover_video")() > 0; },
         1},
        {{"アチーブメントデバッグ", "sns_share_countを達成"}, shareCount, shares.getCurrentRewardData().need},
        {{"アチーブメントデバッグ", "sns_share_countを1カウントアップ"},
         shareCount,
         shares.getCurrentRewardData().need + 1},
        {{"ログインボーナスデバッグ", "3日目にする"},
         [] { return LoginBonusManager::getLoginBonusData()->day; },
         3},
        {{"ログインボーナスデバッグ", "ログインボーナスオン"}, LoginBonusManager::canGetLoginBonus, 1},
        {{"メインオーダーデバッグ", secondOrder.c_str()}, value("main_mission_id"), 2},
        {{"サブオーダーデバッグ", spotOrder.c_str()}, value("spot_mission_1_id"), spot.getId()},
        {{"違法ステータスデバッグ", "3回目の違反イベントステータスに変更"}, value("illegal_flag"), 5},
        {{"海外編デバッグ", "海外編をオフにする"}, value("world_mode_flag"), 0},
        {{"海外編デバッグ", "海外編をオンにする"}, value("world_mode_flag"), 1},
        {{"ダイヤ交換デバッグ", "出現"}, diaTrader, 1},
        {{"ダイヤ交換デバッグ", "去っていく"},
         [] { return DiaExchangeManager::getInstance()->getDisappearTime() != 0; },
         1},
        {{"ダイヤ交換デバッグ", "リセット"}, diaTrader, 0},
        {{"ダイヤ交換デバッグ", "初回会話フラグリセット"},
         [] { return TutorialManager::shouldShowUnlockTutorial(37, false); },
         1},
        {{"食材交換所", "キャラ出現"}, both(isStaying), 2},
        {{"食材交換所", "キャラ出現時間終了"}, both(isStaying), 0},
        {{"食材交換所", "交換後の待機時間終了"},
         both([=](auto& trader) { return trader.getFoodReturnTime() > now - 60; }),
         2},
        {{"食材交換所", "reset time"}, both([](auto& trader) { return trader.getNextAppearTime() != 0; }), 0},
        {{"食材交換所", "交換待機時間デバッグ"},
         both([=](auto& trader) { return trader.getDisappearTime() > now - 60; }),
         2},
        {{"チュートリアルデバッグ", "ハントに行こう！から"}, value("tutorialStatus"), 1},
        {{"チュートリアルデバッグ", "肉を料理だ！から"}, value("tutorialStatus"), 3},
        {{"チュートリアルデバッグ", "メインミッション１つめから"}, value("tutorialStatus"), 8},
        {{"チュートリアルデバッグ", "ミッション達成後のストーリーから"}, value("tutorialStatus"), 10},
        {{"チュートリアルデバッグ", "チュートリアルステータスリセット"}, value("tutorialStatus"), 0},
        {{"チュートリアルデバッグ", "チュートリアルスキップ"},
         [] { return value("tutorialStatus")() * 100 + value("last_unlocked_id")(); },
         1402},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.path.back());
        takeSystemMessage();
        // Without this check a row that does nothing would pass whenever the save already held its
        // value.
        EXPECT_NE(row.probe(), row.after);
        openMenu(row.path);
        EXPECT_EQ(row.probe(), row.after);
        if (row.message) {
            EXPECT_EQ(takeSystemMessage(), row.message);
        }
    }
}

TEST_F(DebugMenu, RowsLeadToTheirScenesAboveTheListOrInItsPlace) {
    const struct {
        Lines path;
        const char* scene;
        // The scene that comes to light when the opened one is popped. It tells the two cases
        // apart: BaseScene after a row of the menu itself means that the menu was replaced,
        // whereas CookingArenaDebugScene stays underneath the scene opened from it.
        const char* below;
        const char* shown = nullptr;
    } cases[] = {
        {{"会社ロゴ"}, "CompanyLogoScene", "BaseScene"},
        {{"ミニゲーム(追っかけ)"}, "HuntGameChaseScene", "BaseScene"},
        {{"野菜取り放題"}, "VegeBonusScene", "BaseScene"},
        {{"ハンター試験"}, "ArenaScene", "BaseScene"},
        {{"会話"}, "MissionStoryScene", "BaseScene"},
        {{"メインミッション会話"}, "MissionMainTalkDebugScene", "BaseScene"},
        {{"シェフ試験", "シェフ試験一覧画面"}, "CookingArenaScene", "CookingArenaDebugScene"},
        {{"ハント一覧", "3: かがみ池"}, "HuntSoloScene", "DebugMenuScene"},
        {{"解体シーン一覧", "2: うさぎの解体"}, "SlaughterScene", "DebugMenuScene", "うさぎの解体"},
        {{"目標達成会話一覧", "unlock id: 3"}, "UnlockEventScene", "DebugMenuScene"},
        {{"違法ステータスデバッグ", "二回目の違反イベントを見る"}, "IllegalEventScene", "DebugMenuScene"},
        {{"食材交換所", "会話イベント（ベジ孫）"}, "FoodExchangeEventScene", "DebugMenuScene"},
        {{"食材交換所", "会話イベント（あまちゃん）"}, "FishExchangeEventScene", "DebugMenuScene"},
        {{"チュートリアルデバッグ"}, "TutorialDebugScene", "BaseScene"},
    };
    // Hunts opened from the debug menu must not cost hunt points, so the total is compared after
    // the whole table.
    const int huntPoints = player().getHuntPoint();
    for (const auto& row : cases) {
        SCOPED_TRACE(row.path.back());
        openMenu(row.path);
        EXPECT_TRUE(until([&] { return robot::scene() == row.scene; })) << robot::scene();
        EXPECT_TRUE(!row.shown || sees(row.shown));
        director().popScene();
        frame(2);
        EXPECT_EQ(robot::scene(), row.below);
    }
    EXPECT_EQ(player().getHuntPoint(), huntPoints);
}

TEST_F(DebugMenu, RowsAskThePhoneForWhatTheySay) {
    haveAds();
    SystemData::create()->setBackupId("device");
    // The two ids differ so that a recorded call shows which one was used; the backup rows must
    // send cloud, not device.
    SystemData::create()->setBackupIdForAws("cloud");
    const struct {
        Lines path;
        // Two entries stop before the closing parenthesis and so leave any further arguments open.
        const char* call;
    } cases[] = {
        {{"Local Notif"}, R"(showLocalNotification("テスト", 10, 999))"},
        {{"メーラー"}, R"(openMailer("お問い合わせ", "お問い合わせだよ")"},
        {{"バックアップIDコピー"}, R"(copyToClipboard("cloud"))"},
        {{"広告デバッグ", "AdColony"}, "AdTester.showAdColony()"},
        {{"広告デバッグ", "AdMobテスト用枠表示"}, "showInterstitial(12)"},
        {{"バックアップtoAWS", "Backup"}, R"(backupStart("cloud"))"},
        {{"バックアップtoAWS", "BackupId Exist Check"}, R"(checkBackupIdForAwsExist("cloud"))"},
        {{"バックアップtoAWS", "BackupId And Password Check"}, R"(checkBackupIdAndPasswordMatch("cloud")"},
    };
    for (const auto& row : cases) {
        openMenu(row.path);
        EXPECT_EQ(timesAsked(row.call), 1) << row.call << " in " << testing::PrintToString(java::asked());
    }
}

TEST_F(DebugMenu, RowsThatOnlyShowSomethingLeaveTheSaveAlone) {
    openMenu();
    // Taken with the menu already open, so whatever opening it writes is not blamed on the rows.
    const std::string before = savedRows();
    for (const char* const label :
         {"Purchase Test", "Clipboard", "復号化", "DogAuto", "アプリ内課金のダイヤの数 0"})
        choose(label);
    EXPECT_EQ(takeSystemMessage(), "");
    EXPECT_EQ(savedRows(), before);
}

TEST_F(DebugMenu, GivesWhatTheExtraOrderAsksForOnceTheMainOnesAreServed) {
    given({"foods 1013..1050 0"});
    const MissionBase* const order =
        MissionManager::getInstance()->getCurrentMission(MissionManager::extraMission);
    // The order must exist and still lack something, or the last check would hold without the row.
    ASSERT_TRUE(order && !order->isReady());
    openMenu({"メインオーダー分の料理ゲット"});
    EXPECT_TRUE(order->isReady());
}

TEST_F(DebugMenu, GivesWhatTheRunningChefExamAsksFor) {
    given({"foods 1001..1050 0"});
    CookingArenaManager& exams = *CookingArenaManager::getInstance();
    ASSERT_TRUE(exams.start(1) && !exams.isReady());
    openMenu({"シェフ試験", "必要な料理ゲット"});
    EXPECT_TRUE(exams.isReady());
}

TEST_F(DebugMenu, ResetsTheDataOnlyAfterOk) {
    settings().set("kept", true);
    openMenu();
    // The checks at the top of the second pass look at the result of the first answer: after
    // cancelling, the rank and the setting must be unchanged. The result of OK is checked below
    // the loop.
    for (const char* const answer : {"キャンセル", "OK"}) {
        EXPECT_EQ(player().getRank(), 45);
        EXPECT_TRUE(settings().has("kept"));
        choose("Reset Data");
        wait(0.5);
        press(answer);
    }
    EXPECT_EQ(player().getRank(), 1);
    EXPECT_FALSE(settings().has("kept"));
}

TEST_F(DebugMenu, GoalsAreConfirmedOneByOneForwardsAndOnlyRenumberedBackwards) {
    openMenu({"お店目標デバッグ"});
    // Row 0 stands for the second goal, at index 1, so row 3 leads three ids further on. Only the
    // second tap leaves an unlock effect waiting to be shown.
    tapRow(0);
    const int second = player().getLastUnlockedId();
    EXPECT_EQ(second, UnlockManager::getAllResources().at(1).id);
    EXPECT_FALSE(UnlockManager::shouldShowUnlockEffect());
    tapRow(3);
    EXPECT_EQ(player().getLastUnlockedId(), second + 3);
    EXPECT_TRUE(UnlockManager::shouldShowUnlockEffect());
}

TEST_F(DebugMenu, TheTutorialsShortcutLeavesWhatTheTutorialWould) {
    // Called directly, without the menu. The expected sums are put together from the dish's own
    // prices and follow its data; only 100, 30 and 50 are fixed here.
    TutorialManager::doTutorialForDebug();
    const Foods& dish = *FoodManager::getInstance()->getFood(1001);
    EXPECT_EQ(HuntRecord::getHuntRecordCount(1), 1);
    EXPECT_TRUE(dish.isUnlocked() && dish.getOwnNum() == 0);
    EXPECT_EQ(player().getCoin(), 100 + dish.getCoinFirst() + dish.getCoinServe());
    EXPECT_EQ(player().getDiamond(), 30 - dish.getShortcutTimePrice() + 50);
    EXPECT_EQ(stock(505)(), 5);
    EXPECT_EQ(TrapManager::getCurrentTrapId(), 1);
    EXPECT_EQ(player().getLastUnlockedId(), 2);
    EXPECT_EQ(player().getTutorialStatus(), 0);
}

using DebugEditors = tests::InDebugMenu;
constexpr char plus[] = "stepper-plus.png";
constexpr char minus[] = "stepper-minus.png";

TEST_F(DebugEditors, ThePlayersValuesFollowTheirButtonsWithinTheirLimits) {
    given({"value coin 150", "value hunt_point 2"});
    openMenu({"Debug User Data"});
    tapRow(2);
    // The steps act on one player in turn. Coins go from 150 to 50 and then stop at 0 instead of
    // -50; hunt points go from 2 to 3 and stay there at the second tap. Experience drops one below
    // getNeedExp(44), returns and drops again, and this last step reads the rank, which must have
    // fallen to 44.
    const struct {
        int row;
        const char* button;
        const char* key;
        int after;
    } cases[] = {
        {0, "-100", "coin", 50},
        {0, "-100", "coin", 0},
        {1, "+1000", "dia", 3000},
        {2, plus, "ticket", 21},
        {3, minus, "redcow", 9},
        {4, plus, "hunt_point", 3},
        {4, plus, "hunt_point", 3},
        {5, minus, "exp", UserData::getNeedExp(44) - 1},
        {5, plus, "exp", UserData::getNeedExp(44)},
        {5, minus, "rank", 44},
        {7, "+10000", "exp_for_level_stop", 10000},
        {11, plus, "cooking_slot_4_level", player().getCookingSlot4Level() + 1},
        {12, plus, "serve_slot_level", player().getServeSlotLevel() + 1},
    };
    for (const auto& step : cases) {
        tapInRow(step.row, step.button);
        EXPECT_EQ(value(step.key)(), step.after) << step.key;
    }
    rowInView(3);
    EXPECT_TRUE(sees("所持数: 9"));
}

TEST_F(DebugEditors, AStockAboveTheSteppersRangeIsShownUntilItIsChanged) {
    given({"foods 1 300"});
    openMenu({"Debug User Data"});
    tapRow(0);
    tapRow(0);
    EXPECT_TRUE(sees("所持数: 300"));
    tapInRow(0, minus);
    // The result is 254 and not 299, because the stepper counts down from the top of its own
    // range, 255, when the stock is larger.
    EXPECT_EQ(stock(1)(), 254);
    EXPECT_TRUE(sees("所持数: 254"));
}

TEST_F(DebugEditors, TapsToggleRecipesAndCostumesAndDropTreasures) {
    openMenu({"Debug User Data"});
    tapRow(1);
    // The recipe is owned at first, so the first tap takes it away and the second returns it. The
    // text for a missing recipe must show exactly when it is not owned, hence the comparison for
    // inequality.
    for (const bool isOwned : {false, true}) {
        tapRow(0);
        EXPECT_EQ(RecipeManager::getInstance()->hasRecipe(1), isOwned);
        EXPECT_NE(sees("未取得"), isOwned);
    }
    tapBack();
    tapRow(3);
    tapRow(1);
    tapRow(1);
    // Row numbers start at 0 and junk items at 1, so row 1 drops item 2, once for each of the two
    // taps.
    EXPECT_EQ(onFloor(HomeItemId::ofJunkItem(2))(), 2);

    const Costume& costume = *CostumeManager::getInstance()->getCostume(3);
    // The last label of the path is the costume itself, so opening the path already is the first
    // tap and takes the costume away.
    openMenu({"コスチュームデバッグ", costume.getName().c_str()});
    EXPECT_FALSE(costume.isOwn());
    choose(costume.getName());
    EXPECT_TRUE(costume.isOwn());
    EXPECT_EQ(takeSystemMessage(), costume.getName() + "を所持にしました");
}

TEST_F(DebugEditors, SteppersSetHuntCountsAndDogPowers) {
    openMenu({"ハント回数デバッグ"});
    tapInRow(1, plus);
    EXPECT_EQ(HuntItemManager::getInstance()->getHuntItem(2)->getHuntCount(), 1);
    EXPECT_TRUE(sees("2: 1回"));
    openMenu({"犬の強化デバッグ"});
    for (int taps = 0; taps < 3; ++taps) tapInRow(0, plus);
    EXPECT_EQ(DogPowerManager::getInstance()->getDogPowerData(1)->getLevel(), 5);
}

}  // namespace
}  // namespace dov
