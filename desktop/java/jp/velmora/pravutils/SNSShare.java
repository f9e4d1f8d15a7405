package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;

/**
 * Simulates posts to social networks. The setting "share" is the result of every post: "posted", "cancelled"
 * or "failed". What was posted is saved as a text, with its picture, in the folder "posts".
 */
final class SNSShare {
    private static final int POSTED = -1;
    private static final int CANCELLED = 0;

    private SNSShare() {}

    static void postSNS(String text, String picture, boolean isTwitter) {
        post(isTwitter ? "twitter" : "share", text, picture);
    }

    static void post(String network, String text, String picture) {
        switch (Phone.setting("share", "posted")) {
            case "cancelled" -> Phone.later("shareCallback", () -> shareCallback(CANCELLED));
            case "failed" -> Phone.later("ioError", SNSShare::ioError);
            default -> write(network, text, picture);
        }
    }

    private static void write(String network, String text, String picture) {
        try {
            Path post = Phone.newFile("posts", "-" + network + ".txt");
            if (picture != null) Files.copy(Path.of(picture), Path.of(post + ".png"));
            Files.writeString(post, text);
            Phone.tellWhere("投稿しました", post, () -> Phone.later("shareCallback", () -> shareCallback(POSTED)));
        } catch (IOException fault) {
            Phone.later("ioError", SNSShare::ioError);
        }
    }

    private static native void shareCallback(int result);

    private static native void ioError();
}
