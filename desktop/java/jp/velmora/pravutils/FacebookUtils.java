package jp.velmora.pravutils;

/** The one social network with a class of its own. */
final class FacebookUtils {
    private FacebookUtils() {}

    static void postSNS(String text, String picture) {
        SNSShare.post("facebook", text, picture);
    }
}
