#pragma once

namespace dov {

/// The phone's game services: one ranking, by all coins ever earned, and eleven achievements.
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

    /// What the player last chose in the menu; it decides whether the game signs in by itself.
    enum class Choice { none = 0, signedIn = 1, signedOut = 2 };
    static constexpr const char* choiceKey = "DefaultKeyDidLoginToGooglePlayGameService";
    static Choice getChoice();
    static void setChoice(Choice choice);

    // How a sign-in ends is told by events::gameServices.
    static void trySigningInSilently();
    static void signIn();
    static void signOut();
    static bool isSignedIn();

    static void updateLeaderboard(int score);
    static void unlockAchievement(GPGAchievements achievement);
    // The services' own screens, for whoever is signed in.
    static void showLeaderboards();
    static void showAchievementsRequested();
};

}  // namespace dov
