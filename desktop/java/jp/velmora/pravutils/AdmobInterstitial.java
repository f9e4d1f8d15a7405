package jp.velmora.pravutils;

/** Callbacks for the ads that the game shows between two scenes. */
final class AdmobInterstitial {
    private AdmobInterstitial() {}

    static native void didLoadAd(int placement);

    static native void didDismissAd(int placement);

    static native void adIsNotActive(int placement);

    static native void requestPurchase(String productId);
}
