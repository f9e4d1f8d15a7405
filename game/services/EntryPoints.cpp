#include "game/core/EntryPoint.h"
#include "game/services/Events.h"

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
    director().post([placement] { events::interstitialDidLoad.send(placement); });
}

ENTRY_POINT(AdmobInterstitial, didDismissAd)(JNIEnv*, jclass, jint placement) {
    director().post([placement] { events::interstitialDidDismiss.send(placement); });
}

ENTRY_POINT(AdmobInterstitial, adIsNotActive)(JNIEnv*, jclass, jint placement) {
    director().post([placement] { events::interstitialAdIsNotActive.send(placement); });
}

// PENDING(shop): AdmobInterstitial's requestPurchase, for products offered inside an ad, comes with billing.

ENTRY_POINT(SNSShare, shareCallback)(JNIEnv*, jclass, jint result) {
    director().post([result] { events::snsShare.send(result); });
}

ENTRY_POINT(SNSShare, ioError)(JNIEnv*, jclass) {
    director().post([] { events::snsShare.send(9999); });
}
