package jp.velmora.pravutils;

/** Mail, clipboard and facts about the device. */
final class NativeUtils {
    private NativeUtils() {}

    static void openMailer(String subject, String body, String address) {
        Phone.log("mail", address, subject, body);
    }

    static String getSystemData() {
        return System.getProperty("os.name") + " " + System.getProperty("os.version");
    }

    static void copyToClipboard(String text) {
        Phone.log("clipboard", text);
    }
}
