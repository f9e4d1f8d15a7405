package jp.velmora.pravutils;

/** Posts to Facebook. SNSShare posts to all other social networks. */
final class FacebookUtils {
    private FacebookUtils() {}

    static void postSNS(String text, String picture) {
        SNSShare.post("facebook", text, picture);
    }
}
