package jp.velmora.pravutils;

import java.util.Map;
import java.util.TreeMap;

/** Local notifications. Here they only wait in a list; at most one under each id. */
final class Notification {
    private static final Map<Integer, String> waiting = new TreeMap<>();

    private Notification() {}

    static void showLocalNotification(String text, int seconds, int id) {
        waiting.put(id, "in " + seconds + " s: " + text);
    }

    static void cancelLocalNotification(int id) {
        waiting.remove(id);
    }

    /** A line for each, by id, for tests and people. */
    static String list() {
        StringBuilder lines = new StringBuilder();
        waiting.forEach((id, text) -> lines.append(id).append(' ').append(text).append('\n'));
        return lines.toString();
    }
}
