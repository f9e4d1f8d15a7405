package jp.velmora.pravutils;

/** Callbacks for interstitials: full-screen ads other than rewarded videos. */
final class AdmobInterstitial {
    private AdmobInterstitial() {}

    static native void didLoadAd(int placement);

    static native void didDismissAd(int placement);

    static native void adIsNotActive(int placement);

    static native void requestPurchase(String productId);
}
