package jp.velmora.pravutils;

import java.io.IOException;
import java.io.PrintStream;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.Map;
import java.util.UUID;
import java.util.concurrent.ConcurrentHashMap;
import java.util.concurrent.ExecutorService;
import java.util.concurrent.Executors;

/**
 * What the simulated phone's services share: settings, a log, a folder for their files, and callbacks that
 * reach the game later, on a thread of their own.
 */
public final class Phone {
    private static final Map<String, String> settings = new ConcurrentHashMap<>();
    private static final ExecutorService reports = Executors.newSingleThreadExecutor(Phone::daemon);
    private static Path folder;
    private static PrintStream log;

    private Phone() {}

    /** The desktop program calls this first, with the library that holds the game. */
    static void load(String library) {
        System.load(library);
    }

    /** Starts the services and returns the port of the file server. */
    static int start(String data, String statics, String pack) throws IOException {
        folder = Files.createDirectories(Path.of(data));
        log = new PrintStream(Files.newOutputStream(folder.resolve("log.txt")), true, StandardCharsets.UTF_8);
        connect();
        int port = FileServer.start(Path.of(statics), Path.of(pack));
        // The first random UUID initialises the security providers, which would delay the game by a frame.
        daemon(UUID::randomUUID).start();
        return port;
    }

    /** Called at each start of the game: the services send the callbacks that are due. */
    static void connect() throws IOException {
        TapjoyManager.connect();
        PurchaseManager.connect();
    }

    static void set(String name, String value) {
        settings.put(name, value);
    }

    public static String setting(String name, String usual) {
        return settings.getOrDefault(name, usual);
    }

    static void log(String kind, Object... values) {
        StringBuilder line = new StringBuilder(kind);
        for (Object value : values) line.append('\t').append(String.valueOf(value).replace("\n", "\\n"));
        log.println(line);
    }

    /** Where the game keeps its own files. */
    static native String writableFolder();

    /** Returns the path of a new numbered file, for something that the player exports. */
    static Path newFile(String folderName, String ending) throws IOException {
        Path place = folder(folderName);
        int number = 1;
        while (Files.exists(place.resolve(number + ending))) ++number;
        return place.resolve(number + ending);
    }

    /** The folder for one service's files, created if necessary. */
    static Path folder(String name) throws IOException {
        return Files.createDirectories(folder.resolve(name));
    }

    /** Shows for a moment where a new file is, unless the setting "notices" is "off"; then runs `next`. */
    static void tellWhere(String title, Path file, Runnable next) {
        if (setting("notices", "on").equals("off")) {
            next.run();
        } else {
            notice(title, folder + "/\n" + folder.relativize(file), 4, next);
        }
    }

    /** Covers the game with a text until the player taps or the time is over; 0 seconds means no timeout. */
    static native void notice(String title, String text, double seconds, Runnable report);

    /**
     * Runs a callback into the game after a short delay. A setting with the callback's name changes the
     * delay, in seconds of game time, or drops the callback with "never".
     */
    static void later(String name, Runnable report) {
        String seconds = setting(name, "0.1");
        if (!seconds.equals("never")) after(Double.parseDouble(seconds), report);
    }

    /** Makes the desktop program pass the callback to `run` after this time. */
    static native void after(double seconds, Runnable report);

    /** Like `after`, but covers the game with a panel meanwhile. */
    static native void cover(String title, double seconds, Runnable report);

    /** Covers the game with a question until the player answers; then runs one of the two callbacks. */
    static native void ask(String title, String text, String yesLabel, Runnable yes, Runnable no);

    /** Tells the desktop program that a callback passed to `run` has finished, with its exception or null. */
    private static native void reported(String fault);

    static void run(Runnable report) {
        reports.execute(() -> {
            String fault = null;
            try {
                report.run();
            } catch (Throwable thrown) {
                thrown.printStackTrace();
                fault = thrown.toString();
            }
            reported(fault);
        });
    }

    private static Thread daemon(Runnable work) {
        Thread thread = new Thread(work, "phone");
        thread.setDaemon(true);
        return thread;
    }
}
