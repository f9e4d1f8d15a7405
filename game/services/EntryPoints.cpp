/*
 * Receives the Java side's calls about ads, the offer wall, sign-in and sharing. Each function
 * posts its work to the director instead of doing it at once, because Java may call on a thread
 * other than the game's. Most just pass an event on, to which AdManager and other listeners react.
 */
#include "game/backup/GooglePlusManager.h"
#include "game/core/EntryPoint.h"
#include "game/progress/AchievementManager.h"
#include "game/services/Events.h"
#include "game/services/TapjoyManager.h"

using namespace dov;

ENTRY_POINT(AdmobManager, rewardAdCompleted)(JNIEnv*, jclass) {
    director().post([] { events::rewardVideoFinished.send(); });
}

ENTRY_POINT(AdmobManager, rewardAdClosed)(JNIEnv*, jclass) {
    director().post([] { events::rewardVideoClosed.send(); });
}

ENTRY_POINT(AdmobManager, rewardAdError)(JNIEnv*, jclass) {
    director().post([] { events::rewardVideoError.send(); });
}

ENTRY_POINT(AdmobInterstitial, didLoadAd)(JNIEnv*, jclass, jint placement) {
    // The placement is copied into the task, because the task can run after this function has
    // returned.
    director().post([placement] { events::interstitialDidLoad.send(placement); });
}

ENTRY_POINT(AdmobInterstitial, didDismissAd)(JNIEnv*, jclass, jint placement) {
    director().post([placement] { events::interstitialDidDismiss.send(placement); });
}

ENTRY_POINT(AdmobInterstitial, adIsNotActive)(JNIEnv*, jclass, jint placement) {
    director().post([placement] { events::interstitialAdIsNotActive.send(placement); });
}

ENTRY_POINT(TapjoyManager, setDidConnected)(JNIEnv*, jclass, jint did) {
    // Java passes a number; 0 means not connected, any other value connected.
    director().post([did] { TapjoyManager::getInstance()->setDidConnected(did != 0); });
}

ENTRY_POINT(TapjoyManager, earnCurrency)(JNIEnv*, jclass, jint amount) {
    director().post([amount] { TapjoyManager::getInstance()->earnCurrency(amount); });
}

ENTRY_POINT(TapjoyManager, wallClosed)(JNIEnv*, jclass) {
    director().post([] { events::tapjoyClosed.send(); });
}

ENTRY_POINT(TapjoyManager, didLoad)(JNIEnv*, jclass) {
    director().post([] { events::tapjoyDidLoad.send(); });
}

ENTRY_POINT(GooglePlusManager, googlePlayGameServicesSignInCompleted)(JNIEnv*, jclass, jint status) {
    director().post([status] {
        // The error is handled before the event goes out; the event and the achievement check
        // follow whatever the status is.
        if (status == -1) GooglePlusManager::handleAuthError(0);
        events::gameServices.send(status);
        AchievementManager::getInstance()->checkGameCenterAchievement();
    });
}

ENTRY_POINT(SNSShare, shareCallback)(JNIEnv*, jclass, jint result) {
    director().post([result] { events::snsShare.send(result); });
}

ENTRY_POINT(SNSShare, ioError)(JNIEnv*, jclass) {
    // A failure shares the event of shareCallback, so listeners have to tell it apart by the
    // value.
    director().post([] { events::snsShare.send(events::snsIoError); });
}
