package jp.velmora.pravutils;

import static java.nio.file.StandardOpenOption.CREATE;
import static java.nio.file.StandardOpenOption.TRUNCATE_EXISTING;
import static java.nio.file.StandardOpenOption.WRITE;

import java.io.IOException;
import java.nio.ByteBuffer;
import java.nio.channels.FileChannel;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.nio.file.StandardCopyOption;
import java.security.MessageDigest;
import java.security.NoSuchAlgorithmException;
import java.util.Arrays;
import java.util.List;
import java.util.regex.Pattern;
import java.util.stream.Stream;

/**
 * One table of the simulated cloud. The cloud is a folder that several games may share: the one in the
 * setting "cloud" or, by default, one among the phone's files. A table is a sub-folder with a file for each
 * key. A record is replaced atomically and has a checksum, so a reader gets a complete record or an error.
 */
final class Cloud {
    interface Work<T> {
        T run() throws IOException;
    }

    private static final Pattern KEY = Pattern.compile("[A-Za-z0-9_-]{1,64}");
    private static final int CHECKSUM_BYTES = 32;
    private static boolean holdsLock;

    private final String table;

    Cloud(String table) {
        this.table = table;
    }

    /** Keys can come from players and become file names, so only plain characters are allowed. */
    static boolean isKey(String key) {
        return key != null && KEY.matcher(key).matches();
    }

    /** Throws if the phone is offline (setting "online"). */
    static void connect() throws IOException {
        if (Phone.setting("online", "yes").equals("no")) throw new IOException("no network");
    }

    /**
     * Runs the work while other threads and games can't write. Changes that depend on earlier reads need
     * this.
     */
    static synchronized <T> T locked(Work<T> work) throws IOException {
        if (holdsLock) return work.run();
        try (FileChannel file = FileChannel.open(Files.createDirectories(root()).resolve("lock"), CREATE, WRITE)) {
            file.lock();  // released when the file is closed or the process ends
            holdsLock = true;
            return work.run();
        } finally {
            holdsLock = false;
        }
    }

    boolean has(String key) {
        try {
            return isKey(key) && Files.isRegularFile(folder().resolve(key));
        } catch (IOException noFolder) {
            return false;
        }
    }

    /** Returns null when there is no such record, and throws when it is damaged. */
    byte[] read(String key) throws IOException {
        if (!has(key)) return null;
        byte[] file = Files.readAllBytes(folder().resolve(key));
        byte[] record = Arrays.copyOfRange(file, Math.min(CHECKSUM_BYTES, file.length), file.length);
        if (!Arrays.equals(Arrays.copyOf(file, CHECKSUM_BYTES), checksum(record))) {
            throw new IOException("a record of " + table + " is damaged");
        }
        return record;
    }

    String readText(String key) throws IOException {
        byte[] record = read(key);
        return record == null ? null : new String(record, StandardCharsets.UTF_8);
    }

    void write(String key, byte[] record) throws IOException {
        if (!isKey(key)) throw new IOException("invalid key for " + table);
        locked(() -> {
            Path draft = Files.createDirectories(folder()).resolve(".draft");
            try (FileChannel file = FileChannel.open(draft, CREATE, WRITE, TRUNCATE_EXISTING)) {
                for (byte[] bytes : new byte[][] {checksum(record), record}) {
                    ByteBuffer rest = ByteBuffer.wrap(bytes);
                    while (rest.hasRemaining()) file.write(rest);
                }
                file.force(true);
            }
            return Files.move(draft, folder().resolve(key), StandardCopyOption.ATOMIC_MOVE);
        });
    }

    void writeText(String key, String record) throws IOException {
        write(key, record.getBytes(StandardCharsets.UTF_8));
    }

    void remove(String key) throws IOException {
        locked(() -> isKey(key) && Files.deleteIfExists(folder().resolve(key)));
    }

    List<String> keys() throws IOException {
        try (Stream<Path> files = Files.list(Files.createDirectories(folder()))) {
            return files.map(file -> file.getFileName().toString()).filter(Cloud::isKey).sorted().toList();
        }
    }

    static byte[] checksum(byte[] bytes) {
        try {
            return MessageDigest.getInstance("SHA-256").digest(bytes);
        } catch (NoSuchAlgorithmException impossible) {
            throw new IllegalStateException(impossible);  // every JVM supports SHA-256
        }
    }

    private Path folder() throws IOException {
        return root().resolve(table);
    }

    private static Path root() throws IOException {
        String named = Phone.setting("cloud", "");
        return named.isEmpty() ? Phone.folder("cloud") : Path.of(named);
    }
}
