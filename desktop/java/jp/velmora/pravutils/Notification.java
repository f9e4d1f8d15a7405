package jp.velmora.pravutils;

import java.util.Map;
import java.util.TreeMap;
import java.util.stream.Collectors;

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
        return waiting.entrySet().stream()
                .map(entry -> entry.getKey() + " " + entry.getValue() + "\n")
                .collect(Collectors.joining());
    }
}
