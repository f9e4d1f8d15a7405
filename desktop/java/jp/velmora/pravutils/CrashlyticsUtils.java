package jp.velmora.pravutils;

/** Data that crash reports would contain. */
final class CrashlyticsUtils {
    private CrashlyticsUtils() {}

    static void setIntForKey(String key, int value) {
        Phone.log("crash key", key, value);
    }

    static void setStringForKey(String key, String value) {
        Phone.log("crash key", key, value);
    }

    static void setLog(String line) {
        Phone.log("breadcrumb", line);
    }

    static void setUserId(String id) {
        Phone.log("crash user", id);
    }
}
