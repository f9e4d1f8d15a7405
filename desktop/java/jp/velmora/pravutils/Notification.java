package jp.velmora.pravutils;

import java.util.Map;
import java.util.TreeMap;

/** Local notifications. The desktop only keeps a list of them, at most one for each id. */
final class Notification {
    private static final Map<Integer, String> waiting = new TreeMap<>();

    private Notification() {}

    static void showLocalNotification(String text, int seconds, int id) {
        waiting.put(id, "in " + seconds + " s: " + text);
    }

    static void cancelLocalNotification(int id) {
        waiting.remove(id);
    }

    /** One line for each notification, sorted by id. */
    static String list() {
        StringBuilder lines = new StringBuilder();
        waiting.forEach((id, text) -> lines.append(id).append(' ').append(text).append('\n'));
        return lines.toString();
    }
}
