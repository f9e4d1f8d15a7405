/*
 * Forwards sign-in, scores and achievements to a Java class of the phone, and keeps the player's
 * menu choice in the settings. The two are independent: getChoice reads what setChoice stored
 * last, while isSignedIn asks the phone on each call. Signing in or out here does not change the
 * stored choice, so a caller that wants both has to do both.
 */
#include "game/services/GameSharing.h"

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "engine/java/Java.h"
#include "game/app/LocalizedString.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

constexpr java::Class phone{"jp/velmora/pravutils/GooglePlusManager"};
constexpr int playerSide = 1;
constexpr const char* service = "googlePlayGameService";

/// An id of the game services: 0 is the leaderboard, the achievements follow.
std::string idOf(int number) { return format("dovrelin-games-0%02d", number); }

// Both screens go through this check, so a signed-out player gets a message and Java is not
// called. The resume ad is switched off first, because the player returns to the game from another
// screen.
void showScreen(const char* method) {
    if (GameSharing::isSignedIn()) {
        AdManager::getInstance()->disableBackgroundResumeAdTemp();
        phone.call(method);
    } else {
        showSystemMessage(LocalizedString("game_sharing_login_title", "ログインしてください"),
                          "Google Play Game Service");
    }
}

}  // namespace

GameSharing::Choice GameSharing::getChoice() { return static_cast<Choice>(settings().getInt(choiceKey)); }

// The enum's number is what gets stored, so the values of Choice must stay as they are for
// existing players.
void GameSharing::setChoice(Choice choice) { settings().set(choiceKey, static_cast<int>(choice)); }

void GameSharing::trySigningInSilently() {
    phone.call("googlePlayGameServicesTrySigningInSilently", playerSide, service);
}

void GameSharing::signIn() {
    AdManager::getInstance()->disableBackgroundResumeAdTemp();
    phone.call("googlePlayGameServicesSignIn", playerSide, service);
}

void GameSharing::signOut() { phone.call("googlePlayGameServicesSignOut"); }

bool GameSharing::isSignedIn() { return phone.ask<bool>("isSignedIn"); }

void GameSharing::updateLeaderboard(int score) {
    phone.call("googlePlayGameServicesUpdateLeaderboard", idOf(0), score);
}

// Number 0 belongs to the leaderboard, hence the shift by one: loginCount (0) becomes
// dovrelin-games-001 and dogJunkItem1Count (10) becomes dovrelin-games-011. Reordering the enum
// would unlock the wrong achievements.
void GameSharing::unlockAchievement(GPGAchievements achievement) {
    phone.call("unlockAchievement", idOf(achievement + 1));
}

void GameSharing::showLeaderboards() { showScreen("googlePlayGameServicesShowLeaderboards"); }

void GameSharing::showAchievementsRequested() { showScreen("onShowAchievementsRequested"); }

}  // namespace dov
