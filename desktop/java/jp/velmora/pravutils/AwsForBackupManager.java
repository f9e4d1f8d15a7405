package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.security.MessageDigest;
import java.util.function.Consumer;

/**
 * Stores the backup ids and the hashes of their passwords; BackupStore transfers the saves themselves. A
 * setting with the name of a request's success callback, such as "didGetBackupURL", delays the result of this
 * request.
 */
final class AwsForBackupManager {
    private static final Cloud ids = new Cloud("backup_ids");
    private static final Cloud passwords = new Cloud("passwords");

    private AwsForBackupManager() {}

    static void initCognito(String pool) {
        // The cloud folder needs no authentication.
    }

    static boolean checkBackupIdExist(String id) {
        return ids.has(id);
    }

    static void registerBackupId(String id) {
        try {
            keep(id);
        } catch (IOException fault) {
            Phone.log("cloud failed", "registerBackupId");
        }
    }

    static void backupStart(String id) {
        answer("didGetBackupURL", () -> {
            keep(id);
            return BackupStore.addressFor("PUT", id);
        }, AwsForBackupManager::didGetBackupURL, AwsForBackupManager::didFailedToGetBackupURL);
    }

    static void getBackupRestoreURL(String id) {
        answer("didGetBackupRestoreURL", () -> BackupStore.addressFor("GET", id),
                AwsForBackupManager::didGetBackupRestoreURL, AwsForBackupManager::didFailedGetBackupRestoreURL);
    }

    static void registerPassword(String id, String digest) {
        answer("didRegisterPassword", () -> {
            keep(id);
            passwords.write(id, salted(id, digest));
            return "";
        }, nothing -> didRegisterPassword(), AwsForBackupManager::didFailedRegisterPassword);
    }

    static void checkBackupIdForAwsExist(String id) {
        answer("didCheckBackupIdExist", () -> verdict(ids.has(id)), AwsForBackupManager::didCheckBackupIdExist,
                AwsForBackupManager::didFailedCheckBackupIdExist);
    }

    static void checkBackupIdAndPasswordMatch(String id, String digest) {
        answer("didCheckBackupIdAndPassword",
                () -> verdict(MessageDigest.isEqual(passwords.read(id), salted(id, digest))),
                AwsForBackupManager::didCheckBackupIdAndPassword,
                AwsForBackupManager::didFailedCheckBackupIdAndPassword);
    }

    /**
     * Stores an id if it is new. Registering has no callback, so the game may use an id that is not
     * registered yet.
     */
    private static void keep(String id) throws IOException {
        if (!ids.has(id)) ids.writeText(id, "");
    }

    /** Anyone who knows the game's digest could log in with it, so it is hashed again before it is stored. */
    private static byte[] salted(String id, String digest) {
        return Cloud.checksum((id + ":" + digest).getBytes(StandardCharsets.UTF_8));
    }

    private static String verdict(boolean isYes) {
        return isYes ? "OK" : "NG";
    }

    private static void answer(String report, Cloud.Work<String> request, Consumer<String> done, Runnable failed) {
        Phone.later(report, () -> {
            try {
                Cloud.connect();
                done.accept(request.run());
            } catch (IOException fault) {
                Phone.log("cloud failed", report);  // the exception's message may contain the id
                failed.run();
            }
        });
    }

    private static native void didGetBackupURL(String url);

    private static native void didFailedToGetBackupURL();

    private static native void didGetBackupRestoreURL(String url);

    private static native void didFailedGetBackupRestoreURL();

    private static native void didRegisterPassword();

    private static native void didFailedRegisterPassword();

    private static native void didCheckBackupIdExist(String result);

    private static native void didFailedCheckBackupIdExist();

    private static native void didCheckBackupIdAndPassword(String result);

    private static native void didFailedCheckBackupIdAndPassword();
}
