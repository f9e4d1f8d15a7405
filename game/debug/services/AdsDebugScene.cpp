/*
 * Collects the ad tests in one list. Some rows call AdTester for a single network, others go
 * through AdManager, and the rest switch on offers in the game. Loading and showing are separate
 * rows for the spare placement and the reward video, so load before showing.
 */
#include "game/debug/services/AdsDebugScene.h"

#include "game/debug/services/AdTester.h"
#include "game/debug/services/AdmobDebugScene.h"
#include "game/restaurant/Cooking.h"
#include "game/restaurant/StoveManager.h"
#include "game/services/AdManager.h"

namespace dov {

namespace {

void loadSpareAd() {
    // The placement is initialised before its ad is requested.
    AdManager::getInstance()->initInterstitial(InterstitialType::Spare);
    AdManager::getInstance()->loadInterstitial(InterstitialType::Spare);
}

// Goes through the stoves of every genre, so dishes started later are not included.
void offerVideosForAllDishes() {
    for (const CookingGenre genre : cookingGenres) {
        // A stove without a dish yields a null reference and is skipped.
        for (const Stove* const stove : StoveManager::getInstance()->getStoves(genre))
            if (const ref<Cooking> dish = stove->getCooking()) dish->enableRewardAdForDebug();
    }
}

}  // namespace

bool AdsDebugScene::init() {
    // The rows copy this pointer, so the manager must outlive the scene.
    AdManager* const ads = AdManager::getInstance();
    return DebugListScene::init({
        {"AdMob一覧", debug::opens<AdmobDebugScene>()},
        {"Init AdTester", AdTester::initNative},
        {"AppLovin", AdTester::showAppLovin},
        {"ADG", AdTester::showADG},
        {"AdColony", AdTester::showAdColonyReward},
        {"UnityAds", AdTester::showUnityAds},
        {"AdMobテスト用枠ロード", loadSpareAd, "Admobテスト用枠をロードします"},
        {"AdMobテスト用枠表示", [ads] { ads->showInterstitial(InterstitialType::Spare); }},
        {"ダイヤショップの広告オン", [ads] { ads->enableDiaShopAdForDebug(); },
         "ダイヤショップの広告をオンにしました"},
        {"ハントポイント回復広告オン", [ads] { ads->changeHuntpointRecoverAdForDebug(true); },
         "ハントポイント回復広告をオンにしました"},
        {"料理の短縮広告オン", offerVideosForAllDishes, "全ての料理の短縮広告をオンにしました"},
        {"AdmobRewardVideoロード", [ads] { ads->loadRewardVideo(); }},
        {"AdmobRewardVideo表示", [ads] { ads->showRewardVideo(InterstitialType::HomeBird); }},
    });
}

}  // namespace dov
