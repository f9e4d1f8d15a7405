package jp.velmora.pravutils;

import java.io.IOException;

/** The cloud's table of devices, which knows whether a device's backup was taken over on another one. */
final class AwsManager {
    private static final int TAKEN_OVER = 99;
    private static final String OWNS_ITS_SAVE = "owner";
    private static final String WAS_REPLACED = "replaced";
    private static final Cloud devices = new Cloud("devices");

    private AwsManager() {}

    static void initCognito(String pool) {
        // A folder asks for no identity.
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
            return WAS_REPLACED.equals(devices.readText(device)) ? TAKEN_OVER : 0;
        } catch (IOException fault) {
            Phone.log("cloud failed", "checkBackupFlag");
            return 0;
        }
    }

    static void changeBackupFlag(String device, boolean ownsItsSave) {
        if (!Cloud.isKey(device)) return;  // a backup may name no device
        try {
            devices.writeText(device, ownsItsSave ? OWNS_ITS_SAVE : WAS_REPLACED);
        } catch (IOException fault) {
            Phone.log("cloud failed", "changeBackupFlag");
        }
    }

    /** The identity pool that the game was built for. */
    static native String getPoolId();
}
