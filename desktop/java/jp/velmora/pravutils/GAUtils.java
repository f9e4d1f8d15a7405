package jp.velmora.pravutils;

/** Analytics of screens and events. */
final class GAUtils {
    private GAUtils() {}

    static void trackScreen(String screen) {
        Phone.log("screen", screen);
    }

    static void trackEvent(String category, String action, String label, int value) {
        Phone.log("event", category, action, label, value);
    }
}
