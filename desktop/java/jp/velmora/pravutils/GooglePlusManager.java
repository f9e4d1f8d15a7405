package jp.velmora.pravutils;

/** The game services. The setting "games" set to "off" makes every sign-in fail. */
final class GooglePlusManager {
    private static final int SIGNED_IN = 0;
    private static final int FAILED = -1;
    private static volatile boolean signedIn;

    private GooglePlusManager() {}

    static void googlePlayGameServicesTrySigningInSilently(int player, String service) {
        googlePlayGameServicesSignIn(player, service);
    }

    static void googlePlayGameServicesSignIn(int player, String service) {
        Phone.later("googlePlayGameServicesSignInCompleted", () -> {
            signedIn = !Phone.setting("games", "on").equals("off");
            googlePlayGameServicesSignInCompleted(signedIn ? SIGNED_IN : FAILED);
        });
    }

    static void googlePlayGameServicesSignOut() {
        signedIn = false;
    }

    static boolean isSignedIn() {
        return signedIn;
    }

    static void googlePlayGameServicesUpdateLeaderboard(String board, int score) {
        Phone.log("score", board, score);
    }

    static void googlePlayGameServicesShowLeaderboards() {
        Phone.cover("ランキング", 3, () -> {});
    }

    static void onShowAchievementsRequested() {
        Phone.cover("実績", 3, () -> {});
    }

    static void unlockAchievement(String achievement) {
        Phone.log("achievement", achievement);
    }

    private static native void googlePlayGameServicesSignInCompleted(int status);
}
