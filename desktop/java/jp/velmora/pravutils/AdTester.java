package jp.velmora.pravutils;

/** The debug tools' test ads. No ad network serves the desktop, so a panel names the one that was asked. */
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
