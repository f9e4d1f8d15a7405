#include "game/app/startup/GameApplication.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "engine/scene/Scene.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/Events.h"
#include "game/app/LangManager.h"
#include "game/app/SoundManager.h"
#include "game/app/screens/SplashScene.h"
#include "game/app/startup/SaveTroubleScene.h"
#include "game/backup/SaveTransfer.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/UserTokenManager.h"
#include "game/core/VersionManager.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/event/CollaborationManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/AdManager.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/ConsoleManager.h"
#include "game/services/LocalNotificationManager.h"
#include "game/services/MenuBannerManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/Routes.h"

namespace dov {

bool GameApplication::applicationDidFinishLaunching() {
    failedWriteNotice = nullptr;
    CrashlyticsUtils::setUserData();  // the first access to the save, which opens or creates it
    director().setDesignSize({852, 1136});
    LangManager::setupSearchPath();
    SplashScene::preload();         // decodes pictures while the managers start
    saveTransfer::finishRestore();  // completes a restore that was interrupted
    // A save that can't be opened has no initialised player. initData upgrades an older save.
    isPlaying = UserData::getInstance()->getIsInitialized() == 1 && SystemData::create()->initData();
    if (!isPlaying) {
        // Stop here: the player would start a new game, which would later overwrite the real save.
        director().runScene(Scene::with<SaveTroubleScene>(SaveWatch::getInstance()->getTrouble()));
        return false;
    }
    failedWriteNotice = FailedWriteNotice::create();

    DogAutoBonusManager::getInstance();
    TimeManager::getInstance();
    AchievementManager::checkAndIncreLogin();
    prepareAds();
    ConsoleManager::getInstance()->startServer();
    TutorialManager::validateTutorialFinish();
    UserData::getInstance()->validateDiaNum();

    director().runScene(routes::splash());

    // These run in the background; the splash screen doesn't wait for them.
    AdManager::getInstance()->loadAdDataFromServer();
    ShareTextManager::getInstance()->loadDataFromServer();
    MenuBannerManager::checkAndUpdateData();
    CollaborationManager::getInstance()->checkAndUpdateData();
    soundsReady = std::async(std::launch::async, SoundManager::preloadSE);
    VersionManager::getInstance()->checkUpdate();
    UserTokenManager::getInstance();
    return true;
}

/// Loads the interstitials one after another, so that they don't slow down the start.
void GameApplication::prepareAds() {
    AdsFlagManager::getInstance();
    if (AdManager::getInstance()->shouldShowLaunchAd()) {
        AdManager::getInstance()->disableBackgroundResumeAdTemp();
        AdManager::getInstance()->initInterstitial(InterstitialType::LaunchApp);
    }
    constexpr double pause = 1.5;
    const InterstitialType placements[] = {InterstitialType::HomeMole, InterstitialType::BackgroundResume,
                                           InterstitialType::HuntPointUsed, InterstitialType::ArenaRetry,
                                           InterstitialType::ArenaFinish};
    int number = 0;
    for (const InterstitialType placement : placements) {
        AdManager::getInstance()->initInterstitial(placement);
        timers.once(format("loadStaticAds_%d", number), pause * (number + 1),
                    [placement] { AdManager::getInstance()->loadInterstitial(placement); });
        ++number;
    }
    AdManager::getInstance()->loadRewardVideo();
    AdManager::getInstance()->validateRewardAdFlag();
}

void GameApplication::applicationDidEnterBackground() {
    director().stopAnimation();
    if (!isPlaying) return;
    events::applicationDidEnterBackground.send();
    TimeData::getInstance()->enterBackground();
    LocalNotificationManager::setHuntPointRecoverNotification();
    LocalNotificationManager::setCookingNotification();
    LocalNotificationManager::setRetentionNotification();
    SoundManager::pauseBGM();
    settings().flush();  // the phone may kill the game without notice
}

void GameApplication::applicationWillEnterForeground() {
    director().startAnimation();
    if (!isPlaying) return;
    events::applicationWillEnterForeground.send();
    TimeManager::getInstance()->requestTimestamp();
    SoundManager::resumeBGM();
    ConsoleManager::getInstance()->startServer();
    DogAutoBonusManager::getInstance()->checkAndSaveBonus();
    if (AdManager::getInstance()->shouldShowBackgroundResumeAd()) {
        timers.once("showInterstitial", 0.5,
                    [] { AdManager::getInstance()->showInterstitial(InterstitialType::BackgroundResume); });
    }
}

}  // namespace dov
