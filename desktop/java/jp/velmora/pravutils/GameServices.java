package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.List;
import java.util.Locale;

/**
 * The phone's game services: they know whether the player is signed in, the best score and the achievements.
 * Each is a file in the folder "games".
 */
final class GameServices {
    /** The achievements with the numbers 1, 2, 3 and so on. */
    private static final List<String> ACHIEVEMENTS = List.of("まいにちの味", "わんこの相棒", "鳥のともだち",
            "わなの見はり番", "じまんの店", "いい食堂主", "ごひいき", "商売じょうず", "じっくり派", "大物ハンター",
            "骨コレクター");
    private static final String SIGNED_IN = "signed-in";

    private GameServices() {}

    static boolean isSignedIn() throws IOException {
        return Files.exists(file(SIGNED_IN));
    }

    static void setSignedIn(boolean signedIn) throws IOException {
        if (signedIn) {
            Files.writeString(file(SIGNED_IN), "");
        } else {
            Files.deleteIfExists(file(SIGNED_IN));
        }
    }

    static void submit(String board, int score) throws IOException {
        if (isSignedIn() && score > best(board)) Files.writeString(file(board), Integer.toString(score));
    }

    static void unlock(String achievement) throws IOException {
        if (isSignedIn()) Files.writeString(file(achievement), "");
    }

    static String leaderboard() throws IOException {
        int score = best(id(0));
        if (score == 0) return "まだスコアがありません。";
        return String.format(Locale.ROOT, "これまでに稼いだコイン\n1位　あなた　%,d", score);
    }

    static String achievements() throws IOException {
        StringBuilder list = new StringBuilder();
        for (int i = 0; i < ACHIEVEMENTS.size(); ++i) {
            boolean isUnlocked = Files.exists(file(id(i + 1)));
            list.append(isUnlocked ? "★ " : "☆ ").append(ACHIEVEMENTS.get(i)).append('\n');
        }
        return list.toString().strip();
    }

    /** The id of the leaderboard (0) or of an achievement (from 1). */
    private static String id(int number) {
        return String.format(Locale.ROOT, "dovrelin-games-0%02d", number);
    }

    private static int best(String board) throws IOException {
        String kept = Files.exists(file(board)) ? Files.readString(file(board)) : "";
        return kept.matches("\\d{1,10}") ? (int) Math.min(Long.parseLong(kept), Integer.MAX_VALUE) : 0;
    }

    private static Path file(String name) throws IOException {
        return Phone.folder("games").resolve(name);
    }
}
