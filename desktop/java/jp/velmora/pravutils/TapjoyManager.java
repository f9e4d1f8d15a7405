package jp.velmora.pravutils;

/**
 * The offer wall, a page of ads. Each visit earns some dia, which are kept until the game has stored them.
 * If the setting "ads" is "off" when the game starts, there is no offer wall.
 */
final class TapjoyManager {
    private static final int REWARD = 10;
    private static boolean isLoaded;
    private static boolean isReporting;
    private static int earned;

    private TapjoyManager() {}

    static void connect() {
        if (!AdmobManager.hasAds()) return;
        Phone.later("setDidConnected", () -> setDidConnected(1));
        loadOfferwall();
    }

    static void loadOfferwall() {
        Phone.later("didLoad", () -> {
            setLoaded(true);
            didLoad();
        });
    }

    static synchronized boolean canShow() {
        return isLoaded;
    }

    static void showOfferwall() {
        setLoaded(false);
        Phone.cover("オファーウォール", 3, () -> {
            earn(REWARD);
            wallClosed();
        });
    }

    static synchronized void check() {
        int amount = earned;
        if (amount <= 0 || isReporting) return;
        isReporting = true;
        Phone.later("earnCurrency", () -> {
            earnCurrency(amount);
            // The game stores the dia and then calls spendCurrency. didReport runs after that, so that check
            // can't report stored dia again.
            Phone.after(0, TapjoyManager::didReport);
        });
    }

    private static synchronized void didReport() {
        isReporting = false;
    }

    static void spendCurrency(int amount) {
        earn(-amount);
    }

    private static synchronized void setLoaded(boolean loaded) {
        isLoaded = loaded;
    }

    private static synchronized void earn(int amount) {
        earned += amount;
    }

    private static native void setDidConnected(int connected);

    private static native void earnCurrency(int amount);

    private static native void wallClosed();

    private static native void didLoad();
}
