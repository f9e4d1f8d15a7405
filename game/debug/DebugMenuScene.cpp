/*
 * Describes the debug menu as data and leaves the showing of it to DebugListScene. init passes the
 * result of makeRows to the base class, and a tap then runs the action stored in the row. Some
 * actions lead to another scene, either a debug tool or a screen of the game, while others stay in
 * the menu and change the game's state through its managers or the functions of MenuActions. The
 * menu has no fields of its own: what a row changes lives in those managers and in the save, so it
 * outlasts this scene.
 */
#include "game/debug/DebugMenuScene.h"

#include "game/app/NativeUtils.h"
#include "game/app/screens/CompanyLogoScene.h"
#include "game/chase/Stage.h"
#include "game/chase/StageManager.h"
#include "game/core/ConnectionUtils.h"
#include "game/core/FoodManager.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/debug/MenuActions.h"
#include "game/debug/benches/DebugAssetsScene.h"
#include "game/debug/benches/LangDebugScene.h"
#include "game/debug/benches/PlaygroundDebugScene.h"
#include "game/debug/benches/SQLiteDebugScene.h"
#include "game/debug/benches/ShareImageDebugScene.h"
#include "game/debug/benches/WebViewDebugScene.h"
#include "game/debug/editors/CostumeDebugScene.h"
#include "game/debug/editors/DebugScene.h"
#include "game/debug/editors/DogPowerupDebugScene.h"
#include "game/debug/editors/HuntCountDebugScene.h"
#include "game/debug/events/CollaboDebugScene.h"
#include "game/debug/events/CookingArenaDebugScene.h"
#include "game/debug/events/DiaExchangeDebugScene.h"
#include "game/debug/events/FoodExchangeDebugScene.h"
#include "game/debug/events/IllegalStatusDebugScene.h"
#include "game/debug/events/WorldModeDebugScene.h"
#include "game/debug/hunting/ArenaDebugList.h"
#include "game/debug/hunting/HuntDebugScene.h"
#include "game/debug/hunting/SlaughterDebugScene.h"
#include "game/debug/hunting/TrapDebugScene.h"
#include "game/debug/progress/AchievementDebugScene.h"
#include "game/debug/progress/LoginBonusDebugScene.h"
#include "game/debug/progress/MissionMainDebugScene.h"
#include "game/debug/progress/MissionMainTalkDebugScene.h"
#include "game/debug/progress/MissionSubDebugScene.h"
#include "game/debug/progress/TutorialDebugScene.h"
#include "game/debug/progress/UnlockDebugScene.h"
#include "game/debug/progress/UnlockEventDebugScene.h"
#include "game/debug/services/AWSDebugScene.h"
#include "game/debug/services/AdTester.h"
#include "game/debug/services/AdsDebugScene.h"
#include "game/debug/services/AdsParameterDebugScene.h"
#include "game/debug/services/BackupFlagDebugScene.h"
#include "game/debug/services/BackupToAwsDebugScene.h"
#include "game/debug/services/DebugGooglePlusScene.h"
#include "game/debug/services/DebugUserTokenScene.h"
#include "game/debug/services/LineUtil.h"
#include "game/debug/services/PairDebugMenuScene.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/event/screens/farmer/VegeBonusScene.h"
#include "game/home/HomeFloorItem.h"
#include "game/home/MorningBonusManager.h"
#include "game/hunt/HuntEventManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/FinalGoalManager.h"
#include "game/restaurant/screens/rewards/RecipeGetPopupWithShare.h"
#include "game/services/AdManager.h"
#include "game/services/MenuBannerManager.h"
#include "game/services/SNSManager.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"

namespace dov {

namespace {

// Starts the chase game on the given stage. The two chase rows differ just in the stage they pass:
// one takes stage 1 from StageManager, the other the stage that getStageForDebug returns.
void chaseOn(const ref<Stage>& stage) {
    // The chase takes the place of the running scene, which is this menu when a row is tapped.
    director().replaceScene(routes::chase(1, HuntEventManager::hunting, stage));
}

// Opens the farmer's field straight from the menu. It shares its data source, VegeBonusManager,
// with the row that calls enableVegeBonusDebug, but it does not call that function itself.
void visitFarmersField() {
    // The next time is set before the bonus data is read, and also when no field opens below. A
    // tap on this row therefore changes the bonus timing in either case.
    VegeBonusManager::setNextVegeTime();
    // A copy of the data, so the stage and the food ids used below belong together even if the
    // manager changes its own data later.
    const VegeBonusData field = VegeBonusManager::getBonusData();
    // The data may come without a stage. The check has to come before the dereference, and in that
    // case the tap leaves the menu on screen.
    if (field.stage) circleTo(VegeBonusScene::createScene(*field.stage, field.foodIds), 2);
}

}  // namespace

// The rows are an argument, so makeRows finishes before the base class starts its init. Code in
// makeRows must therefore not rely on anything that DebugListScene::init or DebugScreen sets up.
// Capturing this is fine there, because the action that uses it runs on a tap, when the list is
// already built.
bool DebugMenuScene::init() { return DebugListScene::init(makeRows(), indexed); }

// A row holds a label, an action, a message and a title, in that order, and the later parts may be
// left out. A row with just a label has nothing to run. Give a row a message only if its text is
// fixed: raiseRankToLast, askToResetData and copyBackupId report for themselves, because their
// text or its showing depends on what happens. Functions without arguments are passed as they are,
// and a lambda is needed where a call takes arguments or an instance. The last two labels are
// formatted here, so they keep the values from the moment the menu was built.
DebugRows DebugMenuScene::makeRows() {
    using namespace debug;
    // The lambdas below capture this pointer by value. They run long after makeRows has returned,
    // so capturing the local variable by reference would leave them with a dangling reference. The
    // pointer is also read at once, for the label that shows the number of purchased diamonds: if
    // that number is 30 now, the label still says 30 after a row has changed it.
    UserData* const player = UserData::getInstance();
    // Captured by value for the same reason. The two rows that use it, for the share bonus and for
    // the UFO, both set a stored time back to 0. Most other rows call getInstance inside their
    // lambda, which puts off the lookup until the tap.
    TimeData* const times = TimeData::getInstance();
    // clang-format off
    return {
        {"Debug User Data", opens<DebugScene>()},
        {"Trap Debug", opens<TrapDebugScene>()},
        {"ランクMAXにする", raiseRankToLast},
        {"Reset Data", askToResetData},
        {"広告デバッグ", opens<AdsDebugScene>()},
        {"広告パラメータ確認", opens<AdsParameterDebugScene>()},
        {"言語切替", opens<LangDebugScene>()},
        {"メインオーダー分の料理ゲット", giveFoodsOfMainOrder, "メインオーダー分の料理ゲットしました"},
        {"朝のボーナスセット", [] { MorningBonusManager::getInstance()->setBonusForDebug(); },
            "ボーナスもらえるようにしました", "朝のボーナスセット"},
        {"Purchase Test"},
        {"Post SNS"},
        {"Post SNS with ScreenShot", [] { SNSManager::getInstance()->postScreenShot("debug"); }},
        {"Local Notif", sendTestNotification, "10秒後に通知が来ます", "Local Notification"},
        {"Assets Manager Ex", opens<DebugAssetsScene>()},
        {"ミニゲーム(追っかけ)", [] { chaseOn(StageManager::getStage(1)); }},
        {"ミニゲーム(追っかけ&DLデータ使用)", [] { chaseOn(StageManager::getStageForDebug()); }},
        {"WebView", opens<WebViewDebugScene>()},
        {"会社ロゴ", leadsTo(CompanyLogoScene::createScene)},
        {"User Token", opens<DebugUserTokenScene>()},
        {"open url", [] { LineUtil::sendMessageToLine("テストメッセージですよ"); }},
        {"ステージDL", StageManager::loadFromServer},
        {"動画広告表示", [] { AdManager::getInstance()->showInterstitial(InterstitialType::HomeBird); }},
        {"アチーブメントデバッグ", opens<AchievementDebugScene>()},
        {"放置犬ボーナス", [] { DogAutoBonusManager::getInstance()->setDebug(); },
            "放置犬ボーナスを保存", "debug"},
        {"Clipboard"},
        {"IDFAをコピー", [] { tell(AdTester::getIDFA(), "IDFAをコピー"); }},
        {"DB速度比較", compareStorageSpeed},
        {"Playground", opens<PlaygroundDebugScene>()},
        {"広告配信比率ロード", [] { AdManager::getInstance()->loadAdDataFromServer(); }},
        {"復号化", decodeFoods},
        {"AWS", opens<AWSDebugScene>()},
        {"バナー情報取得", MenuBannerManager::checkAndUpdateData},
        {"アリーナデバッグ", opens<ArenaDebugList>()},
        {"バックアップフラグ変更", opens<BackupFlagDebugScene>()},
        {"野菜取り放題", visitFarmersField},
        {"ハンター試験", leadsTo(routes::hunterExams)},
        {"野菜取り放題出現", VegeBonusManager::enableVegeBonusDebug,
            "野菜取り放題ボーナスを有効にしました", "野菜取り放題"},
        {"StartScene", leadsTo(routes::start)},
        {"スクショボーナスオン", [times] { times->setNextShareBonusTime(0); },
            "スクショシェアボーナスをオンにしました", "debug"},
        {"会話", leadsTo(routes::missionStory, 1, false)},
        {"チュートリアルデバッグ", leadsTo(TutorialDebugScene::createScene)},
        {"メインミッション会話", leadsTo(MissionMainTalkDebugScene::createScene)},
        {"ハント一覧", opens<HuntDebugScene>()},
        {"解体シーン一覧", opens<SlaughterDebugScene>()},
        {"違法ステータスデバッグ", opens<IllegalStatusDebugScene>()},
        {"お店目標デバッグ", opens<UnlockDebugScene>()},
        {"メインオーダーデバッグ", opens<MissionMainDebugScene>()},
        {"シェア画像一覧", opens<ShareImageDebugScene>(ShareImageDebugScene::dishes)},
        {"ベジじぃシェア画像一覧", opens<ShareImageDebugScene>(ShareImageDebugScene::farmers)},
        {"Food全部ゲット", [] { giveOfEveryFood(1); }, "Foodを全部ゲットしました"},
        {"オンライン・オフライン判定",
            [] { tell(ConnectionUtils::checkConnection() ? "オンライン" : "オフライン"); }},
        {"ハント回数デバッグ", opens<HuntCountDebugScene>()},
        {"ホームにダイヤ置く", [] { HomeFloorItem().increaseItem({HomeItemId::dia, 1}); },
            "Homeにダイヤを置きました"},
        {"DogAuto", drawDogFinds},
        {"Foodを全部+99", [] { giveOfEveryFood(99); }, "Foodを全部+99しました"},
        {"犬の強化デバッグ", opens<DogPowerupDebugScene>()},
        {"Note全解放", fillCollectionBook, "Noteを全部解放しました"},
        {"サブオーダーデバッグ", opens<MissionSubDebugScene>()},
        {"キャッシュクリア", [] { director().purgeCaches(); }, "キャッシュをクリアしました"},
        {"SQLite Debug", opens<SQLiteDebugScene>()},
        {"Pair Debug", opens<PairDebugMenuScene>()},
        {"Splash画面へ", leadsTo(routes::splash)},
        {"食材交換所", opens<FoodExchangeDebugScene>()},
        {"メーラー", [] { NativeUtils::openMailer("お問い合わせ", "お問い合わせだよ", hosts::support); }},
        {"シェフ試験", leadsTo(CookingArenaDebugScene::createScene)},
        {"会心の出来をオン", [player] { player->setSatisfyingCookingFirstFlag(0); },
            "会心の出来をオンにしました"},
        {"ログインボーナスデバッグ", opens<LoginBonusDebugScene>()},
        {"海外編デバッグ", opens<WorldModeDebugScene>()},
        {"罠成功回数マイグレーション", TrapManager::migrateTrapSuccessCount,
            "罠成功回数のマイグレーションを実行しました"},
        {"コラボデバッグ", opens<CollaboDebugScene>()},
        {"コスチュームデバッグ", opens<CostumeDebugScene>()},
        {"UFOのレッドカウ時間間隔リセット", [times] { times->setUfoRedcowLastGet(0); },
            "UFOのレッドカウ時間間隔をリセットしました"},
        {"初心者パックの残り時間を10秒にする", [] { BeginnerPackManager::getInstance()->changeLeftTime(10); },
            "初心者パックの残り時間を10秒にしました"},
        {"初心者パックの残り時間をリセットする", [] { BeginnerPackManager::getInstance()->resetLeftTime(); },
            "初心者パックの残り時間をリセットしました"},
        {"ダイヤをマイナスにする", [player] { player->changeDiaNum(-10); }, "ダイヤの個数をマイナスにしました"},
        {"新しいレシピゲットポップアップ表示", [] { RecipeGetPopupWithShare::create(1, 1)->show(); }},
        {"コスチューム追加ポップアップ", [] { TutorialPopup::create(TutorialPopup::newCostumes)->show(); }},
        {"バックアップtoAWS", opens<BackupToAwsDebugScene>()},
        {"アロハシャツの返金ポップアップフラグオン", [player] { player->setCostumeRefundFlag(1); },
            "アロハシャツの返金ポップアップフラグオンにしました"},
        {"Backup to Google+", opens<DebugGooglePlusScene>()},
        {"FoodManager refresh", [] { FoodManager::getInstance()->refresh(); }},
        {"ダイヤ交換デバッグ", opens<DiaExchangeDebugScene>()},
        {"調理器具のレベル１ダウン", [] { stepAllCookware(false); }, "全ての調理器具のレベルを1ダウンしました"},
        {"調理器具のレベル１アップ", [] { stepAllCookware(true); }, "全ての調理器具のレベルを1アップしました"},
        {"最終目標報酬ゲットフラグをオフ", [] { FinalGoalManager::changeRewardStatusForDebug(false); },
            "最終目標報酬ゲットフラグをオフにしました"},
        {"目標達成会話一覧", opens<UnlockEventDebugScene>()},
        {"大物全部獲得", catchEveryBigTarget, "大物全部獲得しました"},
        {"バックアップIDコピー", copyBackupId},
        {"ラベルテスト", [this] { addTestLabel(); }},
        {"エクストラオーダーを最後のやつにする",
            [] { MissionManager::getInstance()->changeExtraMissionIdForDebug(10); },
            "エクストラオーダーを最後のやつにしました"},
        {format("アプリ内課金のダイヤの数 %d", player->getDiamondIAP())},
        {format("BackupId is %s", SystemData::create()->getBackupId())},
    };
    // clang-format on
}

// Runs from a row's action, so the scene is complete by then. Another tap adds one more label at
// the same spot, as the earlier one isn't removed.
void DebugMenuScene::addTestLabel() {
    // The box is 199 wide and just 10 high, less than the text size of 30, so the long text can't
    // fit. The label shows how kit::text deals with that.
    kit::text(this, "あああああいいいいいいいうううううううううううううううう", visibleCenter,
              {.size = 30, .color = kit::red, .box = {199, 10}});
}

}  // namespace dov
