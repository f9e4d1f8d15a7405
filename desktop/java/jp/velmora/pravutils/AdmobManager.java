package jp.velmora.pravutils;

import java.util.HashSet;
import java.util.Set;

/**
 * Simulates the ad network. While the setting "ads" is "off", no ads are loaded. "video" is the result of
 * rewarded videos: "finished", "closed" (too early) or "failed". "adProduct" is the id of a store product
 * that each ad except rewarded videos offers at its end.
 */
final class AdmobManager {
    private static final Set<Integer> registered = new HashSet<>();
    private static final Set<Integer> loaded = new HashSet<>();
    private static boolean videoIsLoaded;  // stays true after a video, because the next one is ready at once

    private AdmobManager() {}

    static synchronized void addInterstitial(String unit, int placement) {
        registered.add(placement);
        loadInterstitial(placement);
    }

    static void addBanner(String unit, int banner) {
        // The game shows no banners.
    }

    static synchronized void loadInterstitial(int placement) {
        if (!hasAds() || !registered.contains(placement)) return;
        Phone.later("didLoadAd", () -> {
            synchronized (AdmobManager.class) {
                loaded.add(placement);
            }
            AdmobInterstitial.didLoadAd(placement);
        });
    }

    static synchronized boolean canShowInterstitial(int placement) {
        return loaded.contains(placement);
    }

    static synchronized void showInterstitial(int placement) {
        if (loaded.remove(placement)) {
            Phone.cover("広告", 3, () -> {
                AdmobInterstitial.didDismissAd(placement);
                String product = Phone.setting("adProduct", "");
                if (!product.isEmpty()) PurchaseManager.offerInAd(product);
            });
        } else {
            Phone.later("adIsNotActive", () -> AdmobInterstitial.adIsNotActive(placement));
        }
    }

    static synchronized void loadRewardVideoNative() {
        videoIsLoaded = hasAds();
    }

    static synchronized boolean canShowRewardVideoNative() {
        return videoIsLoaded;
    }

    static synchronized void showRewardVideoNative() {
        String end = videoIsLoaded ? Phone.setting("video", "finished") : "failed";
        if (end.equals("failed")) {
            Phone.later("rewardAdError", AdmobManager::rewardAdError);
            return;
        }
        Phone.cover("動画広告", 5, () -> {
            if (end.equals("finished")) rewardAdCompleted();
            rewardAdClosed();
        });
    }

    static boolean hasAds() {
        return !Phone.setting("ads", "on").equals("off");
    }

    private static native void rewardAdCompleted();

    private static native void rewardAdClosed();

    private static native void rewardAdError();
}
