package jp.velmora.pravutils;

import java.io.IOException;

/** The game's access to the game services. With the setting "games" set to "off", every sign-in fails. */
final class GooglePlusManager {
    private static final int SIGNED_IN = 0;
    private static final int FAILED = -1;

    private GooglePlusManager() {}

    static void googlePlayGameServicesTrySigningInSilently(int player, String service) throws IOException {
        googlePlayGameServicesSignIn(player, service);
    }

    static void googlePlayGameServicesSignIn(int player, String service) throws IOException {
        boolean succeeds = !Phone.setting("games", "on").equals("off");
        GameServices.setSignedIn(succeeds);
        Phone.later("googlePlayGameServicesSignInCompleted",
                () -> googlePlayGameServicesSignInCompleted(succeeds ? SIGNED_IN : FAILED));
    }

    static void googlePlayGameServicesSignOut() throws IOException {
        GameServices.setSignedIn(false);
    }

    static boolean isSignedIn() throws IOException {
        return GameServices.isSignedIn();
    }

    static void googlePlayGameServicesUpdateLeaderboard(String board, int score) throws IOException {
        GameServices.submit(board, score);
    }

    static void googlePlayGameServicesShowLeaderboards() throws IOException {
        Phone.notice("ランキング", GameServices.leaderboard(), 0, () -> {});
    }

    static void onShowAchievementsRequested() throws IOException {
        Phone.notice("実績", GameServices.achievements(), 0, () -> {});
    }

    static void unlockAchievement(String achievement) throws IOException {
        GameServices.unlock(achievement);
    }

    private static native void googlePlayGameServicesSignInCompleted(int status);

    static void googlePlusSignIn(int player, String mode, String database, String settings, String device) {
        SavedGames.signIn(mode, java.util.List.of(database, settings), device);
    }

    static void googlePlusSaveExecuteAfterConfirm() {
        SavedGames.save();
    }

    static void googlePlusSignOut() {
        SavedGames.signOut();
    }

    static native void googlePlusStartProcess();

    static native void googlePlusCompleted(int status);

    static native void googlePlusUpdateDeviceID(String device);
}
