#pragma once

namespace dov {

/// The phone's game services: one leaderboard, for all coins ever earned, and eleven achievements.
class GameSharing {
  public:
    enum GPGAchievements {
        loginCount = 0,
        dogBonusCount = 1,
        birdBonusCount = 2,
        trapCheckCount = 3,
        snsShareCount = 4,
        cookingCount = 5,
        freeMissionCount = 6,
        totalSellCoin = 7,
        huntMinigameCount = 8,
        bigHuntCompCount = 9,
        dogJunkItem1Count = 10,
    };

    /// The player's last choice in the menu, which decides whether the game signs in automatically.
    enum class Choice { none = 0, signedIn = 1, signedOut = 2 };
    static constexpr const char* choiceKey = "DefaultKeyDidLoginToGooglePlayGameService";
    static Choice getChoice();
    static void setChoice(Choice choice);

    // events::gameServices has the result of a sign-in.
    static void trySigningInSilently();
    static void signIn();
    static void signOut();
    static bool isSignedIn();

    static void updateLeaderboard(int score);
    static void unlockAchievement(GPGAchievements achievement);
    // Open the services' own screens, for players who are signed in.
    static void showLeaderboards();
    static void showAchievementsRequested();
};

}  // namespace dov
