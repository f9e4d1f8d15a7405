/*
 * Registers the debug tools' scenes with the test gallery, each as a name and a function that
 * builds the scene. Most entries go through forLatePlayer, which makes sure that a player at rank
 * 1 is replaced by the prepared save "late" before the scene is created. The two dummy scenes use
 * their own createScene, and the overlay entry builds the home scene with both debug layers on
 * top. The entries work on the shared UserData and settings, so what one of them loads or switches
 * on can still be there for the next in the same process.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/io/Settings.h"
#include "game/core/UserData.h"
#include "game/debug/DebugMenuScene.h"
#include "game/debug/benches/DebugAssetsScene.h"
#include "game/debug/benches/DebugLabelScene.h"
#include "game/debug/benches/DummySceneA.h"
#include "game/debug/benches/DummySceneB.h"
#include "game/debug/benches/HelloWorld.h"
#include "game/debug/benches/LangDebugScene.h"
#include "game/debug/benches/PlaygroundDebugScene.h"
#include "game/debug/benches/SQLiteDebugScene.h"
#include "game/debug/benches/ShareImageDebugScene.h"
#include "game/debug/benches/WebViewDebugScene.h"
#include "game/debug/editors/CostumeDebugScene.h"
#include "game/debug/editors/DebugScene.h"
#include "game/debug/editors/DogPowerupDebugScene.h"
#include "game/debug/editors/FoodDebugScene.h"
#include "game/debug/editors/HuntCountDebugScene.h"
#include "game/debug/editors/JunkItemDebugScene.h"
#include "game/debug/editors/RecipeDebugScene.h"
#include "game/debug/editors/UserDataDebugScene.h"
#include "game/debug/events/CollaboDebugScene.h"
#include "game/debug/events/CookingArenaDebugScene.h"
#include "game/debug/events/DiaExchangeDebugScene.h"
#include "game/debug/events/FoodExchangeDebugScene.h"
#include "game/debug/events/IllegalStatusDebugScene.h"
#include "game/debug/events/WorldModeDebugScene.h"
#include "game/debug/hunting/ArenaDebugList.h"
#include "game/debug/hunting/HuntDebugScene.h"
#include "game/debug/hunting/HuntGameDemoScene.h"
#include "game/debug/hunting/SlaughterDebugScene.h"
#include "game/debug/hunting/TrapDebugScene.h"
#include "game/debug/overlays/DebugHUDLayer.h"
#include "game/debug/overlays/HomeDebugHUDLayer.h"
#include "game/debug/progress/AchievementDebugScene.h"
#include "game/debug/progress/LoginBonusDebugScene.h"
#include "game/debug/progress/MissionMainDebugScene.h"
#include "game/debug/progress/MissionMainTalkDebugScene.h"
#include "game/debug/progress/MissionSubDebugScene.h"
#include "game/debug/progress/TutorialDebugScene.h"
#include "game/debug/progress/UnlockDebugScene.h"
#include "game/debug/progress/UnlockEventDebugScene.h"
#include "game/debug/services/AWSDebugScene.h"
#include "game/debug/services/AdmobDebugScene.h"
#include "game/debug/services/AdsDebugScene.h"
#include "game/debug/services/AdsParameterDebugScene.h"
#include "game/debug/services/BackupFlagDebugScene.h"
#include "game/debug/services/BackupToAwsDebugScene.h"
#include "game/debug/services/DebugGooglePlusScene.h"
#include "game/debug/services/DebugUserTokenScene.h"
#include "game/debug/services/PairDebugMenuScene.h"
#include "game/debug/services/PairDebugScene.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// Scene and arguments are template parameters, so each use is a function without parameters that
// can be registered as it stands. The arguments must therefore be compile-time constants, and auto
// lets their types differ. For example, forLatePlayer<HuntGameDemoScene, 1,
// HuntEventManager::hunting, HuntEventManager::solo> calls createScene with those three values,
// while forLatePlayer<HelloWorld> calls it with none. The scene class needs a static createScene
// whose result converts to ref<Node>.
template <class SceneClass, auto... arguments>
ref<Node> forLatePlayer() {
    // Rank 1 is taken as the sign that no advanced save is loaded yet. A player of another rank is
    // kept, so progress set up earlier is not overwritten. The load has to come before
    // createScene, because a scene that reads the player while it is being built would otherwise
    // show the beginner's data.
    if (UserData::getInstance()->getRank() == 1) preparedPlayer::load("late");
    return SceneClass::createScene(arguments...);
}

ref<Node> homeWithOverlays() {
    // Both flags are set before the home scene is built, so code that reads them during its
    // creation already sees them on. They are still on when this function returns.
    settings().set(kDefaultKeyDebugShown, true);
    settings().set(kDefaultKeyHomeDebugShown, true);
    // The rank is not checked here, unlike in forLatePlayer, so home shows whichever player is
    // loaded at the time.
    const ref<Scene> home = routes::home();
    home->addChild(HomeDebugHUDLayer::create(), 1);
    home->addChild(DebugHUDLayer::create(), 1);
    return home;
}

// The functions are named, not called, so listing a scene here does not build it. GALLERY is a
// macro, and the preprocessor splits its arguments at commas even inside angle brackets, so it has
// to accept more than two of them for the entries with scene arguments further down. An entry's
// name need not follow its class: "debug_editors" opens DebugScene, and the two "debug_share"
// entries open the same class with different constants.
GALLERY("debug_aws", forLatePlayer<AWSDebugScene>)
GALLERY("debug_achievement", forLatePlayer<AchievementDebugScene>)
GALLERY("debug_admob", forLatePlayer<AdmobDebugScene>)
GALLERY("debug_ads", forLatePlayer<AdsDebugScene>)
GALLERY("debug_ads_parameter", forLatePlayer<AdsParameterDebugScene>)
GALLERY("debug_arena_list", forLatePlayer<ArenaDebugList>)
GALLERY("debug_backup_flag", forLatePlayer<BackupFlagDebugScene>)
GALLERY("debug_backup_to_aws", forLatePlayer<BackupToAwsDebugScene>)
GALLERY("debug_collabo", forLatePlayer<CollaboDebugScene>)
GALLERY("debug_cooking_arena", forLatePlayer<CookingArenaDebugScene>)
GALLERY("debug_costume", forLatePlayer<CostumeDebugScene>)
GALLERY("debug_assets", forLatePlayer<DebugAssetsScene>)
GALLERY("debug_google_plus", forLatePlayer<DebugGooglePlusScene>)
GALLERY("debug_label", forLatePlayer<DebugLabelScene>)
GALLERY("debug_menu", forLatePlayer<DebugMenuScene>)
GALLERY("debug_editors", forLatePlayer<DebugScene>)
GALLERY("debug_user_token", forLatePlayer<DebugUserTokenScene>)
GALLERY("debug_dia_exchange", forLatePlayer<DiaExchangeDebugScene>)
GALLERY("debug_dog_powerup", forLatePlayer<DogPowerupDebugScene>)
GALLERY("debug_food", forLatePlayer<FoodDebugScene>)
GALLERY("debug_food_exchange", forLatePlayer<FoodExchangeDebugScene>)
GALLERY("debug_hello_world", forLatePlayer<HelloWorld>)
GALLERY("debug_hunt_count", forLatePlayer<HuntCountDebugScene>)
GALLERY("debug_hunt", forLatePlayer<HuntDebugScene>)
GALLERY("debug_illegal_status", forLatePlayer<IllegalStatusDebugScene>)
GALLERY("debug_junk_item", forLatePlayer<JunkItemDebugScene>)
GALLERY("debug_lang", forLatePlayer<LangDebugScene>)
GALLERY("debug_login_bonus", forLatePlayer<LoginBonusDebugScene>)
GALLERY("debug_mission_main", forLatePlayer<MissionMainDebugScene>)
GALLERY("debug_mission_main_talk", forLatePlayer<MissionMainTalkDebugScene>)
GALLERY("debug_mission_sub", forLatePlayer<MissionSubDebugScene>)
GALLERY("debug_pair_menu", forLatePlayer<PairDebugMenuScene>)
GALLERY("debug_pair", forLatePlayer<PairDebugScene>)
GALLERY("debug_playground", forLatePlayer<PlaygroundDebugScene>)
GALLERY("debug_recipe", forLatePlayer<RecipeDebugScene>)
GALLERY("debug_sqlite", forLatePlayer<SQLiteDebugScene>)
GALLERY("debug_slaughter", forLatePlayer<SlaughterDebugScene>)
GALLERY("debug_trap", forLatePlayer<TrapDebugScene>)
GALLERY("debug_tutorial", forLatePlayer<TutorialDebugScene>)
GALLERY("debug_unlock", forLatePlayer<UnlockDebugScene>)
GALLERY("debug_unlock_event", forLatePlayer<UnlockEventDebugScene>)
GALLERY("debug_user_data", forLatePlayer<UserDataDebugScene>)
GALLERY("debug_web_view", forLatePlayer<WebViewDebugScene>)
GALLERY("debug_world_mode", forLatePlayer<WorldModeDebugScene>)
GALLERY("debug_share_dishes", forLatePlayer<ShareImageDebugScene, ShareImageDebugScene::dishes>)
GALLERY("debug_share_farmers", forLatePlayer<ShareImageDebugScene, ShareImageDebugScene::farmers>)
GALLERY("debug_path_game",
        forLatePlayer<HuntGameDemoScene, 1, HuntEventManager::hunting, HuntEventManager::solo>)
GALLERY("debug_dummy_a", DummySceneA::createScene)
GALLERY("debug_dummy_b", DummySceneB::createScene)
GALLERY("debug_overlays", homeWithOverlays)

}  // namespace
}  // namespace dov
