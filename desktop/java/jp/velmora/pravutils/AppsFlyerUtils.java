package jp.velmora.pravutils;

/** Attribution analytics: which installs lead to actual players. */
final class AppsFlyerUtils {
    private AppsFlyerUtils() {}

    static void trackTutorialCompletion() {
        Phone.log("attribution", "tutorial completed");
    }
}
