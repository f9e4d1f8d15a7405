package jp.velmora.pravutils;

import java.io.IOException;
import java.util.function.Consumer;

/**
 * The hunter guild's client of the pairing service, which the class Guild simulates. A setting with the name
 * of a request's success callback, such as "didGetFriendList", delays the result of this request. With
 * "guild" set to "failing", every request fails. With the settings "pairingError" and "nameError", the
 * service refuses every pairing number, or every change of the player's record, with that error code.
 */
final class AwsForPairingManager {
    private AwsForPairingManager() {}

    static void initCognito(String pool) {
        // The cloud folder needs no authentication.
    }

    static void registerUserDataNative(String user, String name, int debugMode) {
        answer("didRegisterUserData", () -> Guild.join(user, name).toJson(), record -> didRegisterUserData(),
                AwsForPairingManager::didRegisterUserDataFailed);
    }

    static void getMyUserDataNative(String user, int debugMode) {
        answer("didGetMyUserData", () -> Guild.member(user).toJson(), AwsForPairingManager::didGetMyUserData,
                AwsForPairingManager::didGetMyUserDataFailed);
    }

    static void updateUserDataNative(String user, String name, int meat, int vegetable, int debugMode) {
        answer("didUpdateUserData", () -> {
            refuseIfSet("nameError");
            return Guild.store(new Guild.Member(user, name, meat, vegetable)).toJson();
        }, AwsForPairingManager::didUpdateUserData, AwsForPairingManager::didUpdateUserDataFailed,
                AwsForPairingManager::didUpdateUserDataException);
    }

    static void getPairingIdNative(String user, String name, int debugMode) {
        int seconds = Integer.parseInt(Phone.setting("numberSeconds", "300"));
        answer("didGetPairingId", () -> Guild.issueNumber(Guild.join(user, name), seconds) + ":" + seconds,
                AwsForPairingManager::didGetPairingId, AwsForPairingManager::didGetPairingIdFailed);
    }

    /**
     * This request has no failure callback. If it fails, it reports that the number is still unused, so the
     * game asks again.
     */
    static void checkPairingStatusNative(int number, int debugMode) {
        answer("didCheckPairingStatus", () -> Guild.nameOfGuest(String.valueOf(number)),
                name -> didCheckPairingStatus(!name.isEmpty(), name), () -> didCheckPairingStatus(false, ""));
    }

    static void deletePairingDataNative(int number, int debugMode) {
        answer("didDeletePairingData", () -> {
            Guild.withdrawNumber(String.valueOf(number));
            return "";
        }, nothing -> {}, () -> {});
    }

    static void getPairingUserDataNative(String number, String user, String name, int debugMode) {
        answer("didGetPairingUserData", () -> {
            refuseIfSet("pairingError");
            return Guild.pair(number, Guild.join(user, name)).name();
        }, AwsForPairingManager::didGetPairingUserData, AwsForPairingManager::didGetPairingUserDataFailed,
                AwsForPairingManager::didGetPairingUserDataException);
    }

    static void getFriendListNative(String user, int debugMode) {
        answer("didGetFriendList", () -> Guild.friendsAsJson(Guild.member(user)),
                AwsForPairingManager::didGetFriendList, AwsForPairingManager::didGetFriendListFailed);
    }

    static void removeFriendNative(String user, String friend, int debugMode) {
        answer("didRemoveFriend", () -> {
            Guild.part(user, friend);
            return "";
        }, nothing -> didRemoveFriend(), AwsForPairingManager::didRemoveFriendFailed);
    }

    private static void refuseIfSet(String setting) throws Guild.Refusal {
        int code = Integer.parseInt(Phone.setting(setting, "0"));
        if (code != 0) throw new Guild.Refusal(code, "refused by a setting");
    }

    private static void answer(String report, Cloud.Work<String> request, Consumer<String> done, Runnable failed) {
        answer(report, request, done, error -> failed.run(), failed);
    }

    /** Runs the request under the cloud's lock, then one of the three callbacks. */
    private static void answer(String report, Cloud.Work<String> request, Consumer<String> done,
            Consumer<String> refused, Runnable failed) {
        Phone.later(report, () -> {
            try {
                Cloud.connect();
                if (Phone.setting("guild", "working").equals("failing")) throw new IOException("out of order");
                done.accept(Cloud.locked(request));
            } catch (Guild.Refusal refusal) {
                refused.accept(refusal.getMessage());
            } catch (IOException fault) {
                Phone.log("cloud failed", report);  // the exception's message may contain an id
                failed.run();
            }
        });
    }

    private static native void didRegisterUserData();

    private static native void didRegisterUserDataFailed();

    private static native void didGetPairingId(String numberAndSeconds);

    private static native void didGetPairingIdFailed();

    private static native void didGetMyUserData(String json);

    private static native void didGetMyUserDataFailed();

    private static native void didGetPairingUserData(String name);

    private static native void didGetPairingUserDataFailed(String error);

    private static native void didGetPairingUserDataException();

    private static native void didGetFriendList(String json);

    private static native void didGetFriendListFailed();

    private static native void didUpdateUserData(String json);

    private static native void didUpdateUserDataFailed(String error);

    private static native void didUpdateUserDataException();

    private static native void didCheckPairingStatus(boolean isUsed, String name);

    private static native void didRemoveFriend();

    private static native void didRemoveFriendFailed();
}
