package jp.velmora.pravutils;

import java.io.IOException;

/** The cloud's table of devices, which records whether another device has taken over a device's backup. */
final class AwsManager {
    private static final int TAKEN_OVER = 99;
    private static final String OWNS_ITS_SAVE = "owner";
    private static final String WAS_REPLACED = "replaced";
    private static final Cloud devices = new Cloud("devices");

    private AwsManager() {}

    static void initCognito(String pool) {
        // The cloud folder needs no authentication.
    }

    static boolean checkDeviceIDExist(String device) {
        return devices.has(device);
    }

    static void registerDeviceIDToDDB(String device) {
        changeBackupFlag(device, true);
    }

    static int checkBackupFlag(String device) {
        try {
            Cloud.connect();
            return wasReplaced(device) ? TAKEN_OVER : 0;
        } catch (IOException fault) {
            Phone.log("cloud failed", "checkBackupFlag");
            return 0;
        }
    }

    static void changeBackupFlag(String device, boolean ownsItsSave) {
        if (!Cloud.isKey(device)) return;  // some backups have no device id
        try {
            devices.writeText(device, ownsItsSave ? OWNS_ITS_SAVE : WAS_REPLACED);
        } catch (IOException fault) {
            Phone.log("cloud failed", "changeBackupFlag");
        }
    }

    private static boolean wasReplaced(String device) throws IOException {
        return WAS_REPLACED.equals(devices.readText(device));
    }

    /**
     * Stores the save of a device. Returns false if another device has replaced this one and owns the backup
     * now.
     */
    static boolean storeSave(String device, Cloud saves, String key, byte[] save) throws IOException {
        return Cloud.locked(() -> {
            if (wasReplaced(device)) return false;
            saves.write(key, save);
            return true;
        });
    }

    /** The id of the cloud's identity pool, stored in the game. */
    static native String getPoolId();
}
