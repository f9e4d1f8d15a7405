package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.security.MessageDigest;
import java.util.function.Consumer;

/**
 * The cloud's backup ids with their passwords; the saves themselves travel through BackupStore. A setting with
 * the name of a request's good answer, as "didGetBackupURL", delays both of its answers.
 */
final class AwsForBackupManager {
    private static final Cloud ids = new Cloud("backup_ids");
    private static final Cloud passwords = new Cloud("passwords");

    private AwsForBackupManager() {}

    static void initCognito(String pool) {
        // A folder asks for no identity.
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

    /** Registering has no answer, so the game may go on with an id that has not arrived here yet. */
    private static void keep(String id) throws IOException {
        if (!ids.has(id)) ids.writeText(id, "");
    }

    /** The game's digest is as good as the password, so it is not stored as it comes. */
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
                Phone.log("cloud failed", report);  // the fault's own text may hold the id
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
