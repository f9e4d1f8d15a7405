package jp.velmora.pravutils;

/**
 * Test ads for the debug tools. The desktop has no ad networks, so a panel shows the name of the requested
 * one.
 */
final class AdTester {
    private static boolean isRewardLoaded;

    private AdTester() {}

    static void loadAdmobReward() {
        isRewardLoaded = true;
    }

    static void showAdmobReward() {
        if (isRewardLoaded) show("AdMob");
        isRewardLoaded = false;
    }

    static void showAppLovin() {
        show("AppLovin");
    }

    static void showADG() {
        show("ADG");
    }

    static void showAdColony() {
        show("AdColony");
    }

    static void showUnityAds() {
        show("UnityAds");
    }

    private static void show(String network) {
        Phone.notice("テスト広告", network, 0, () -> {});
    }
}
