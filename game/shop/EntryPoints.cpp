/*
 * Receives the calls of the Java purchase and ad classes and forwards them to
 * InAppPurchaseManager. Each entry point posts its work to the director instead of doing it inside
 * the Java call, so arguments must be turned into native values first.
 */
#include "game/core/EntryPoint.h"
#include "game/shop/InAppPurchaseManager.h"

using namespace dov;

ENTRY_POINT(PurchaseManager, purchaseCallback)(JNIEnv*, jclass, jboolean isPaid) {
    director().post([isPaid] {
        // The game may still be paused behind the store's purchase screen.
        director().resume();
        director().startAnimation();
        // jboolean is an integer type, so it is compared with JNI_FALSE to get a real bool.
        InAppPurchaseManager::getInstance()->purchaseAnswered(isPaid != JNI_FALSE);
    });
}

ENTRY_POINT(PurchaseManager, restoreCallback)(JNIEnv* env, jclass, jstring productId) {
    // The text is converted in the capture, before posting: env and the local reference productId
    // are valid only during this call.
    director().post([id = java::text(env, productId)] { InAppPurchaseManager::getInstance()->restore(id); });
}

ENTRY_POINT(PurchaseManager, getPriceCallback)
(JNIEnv* env, jclass, jstring productId, jstring priceText, jfloat price) {
    director().post([id = java::text(env, productId), text = java::text(env, priceText), price] {
        InAppPurchaseManager::getInstance()->updateCurrency(id, text, price);
    });
}

/// Despite its name, called when a price could not be fetched.
ENTRY_POINT(PurchaseManager, purchaseFailedCallback)(JNIEnv*, jclass) {
    director().post([] { InAppPurchaseManager::getInstance()->failedUpdateCurrencyData(); });
}

ENTRY_POINT(AdmobInterstitial, requestPurchase)(JNIEnv* env, jclass, jstring productId) {
    director().post([id = java::text(env, productId)] {
        InAppPurchaseManager::getInstance()->postRequestPurchasing(id);
    });
}

// Takes a product id, unlike purchaseCallback, which reports only whether the purchase was paid.
ENTRY_POINT(PurchaseManager, purchaseCallbackFromAdmob)(JNIEnv* env, jclass, jstring productId) {
    director().post([id = java::text(env, productId)] {
        InAppPurchaseManager::getInstance()->purchaseFinishedFromAdmob(id);
    });
}
