package jp.velmora.pravutils;

/** Attribution: which installs go on to play. */
final class AppsFlyerUtils {
    private AppsFlyerUtils() {}

    static void trackTutorialCompletion() {
        Phone.log("attribution", "tutorial completed");
    }
}
