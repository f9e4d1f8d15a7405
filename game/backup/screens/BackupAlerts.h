#pragma once

#include <string>

#include "game/ui/AnswerWait.h"

/// The messages that several popups of the backup show, on the layer that they name.
namespace dov::backupAlerts {

/// The wait for a whole transfer. Its steps have their own limits, and this outlasts them all: the player
/// must never hear of a failure while the save may still be replaced.
inline constexpr double transferSeconds = 700;

AnswerWait::Alert offline(Node* layer);
/// The cloud did not answer.
AnswerWait::Alert noAnswer(Node* layer);
AnswerWait::Alert restoreFailed(const std::string& body, Node* layer);
void showError(const std::string& body, Node* layer);
void showIdMissing(Node* layer);

/// The end of every restore that has replaced the save, whether or not it could be backed up again: says so,
/// and then ends the game, so that everything starts anew from that save.
void showRestored(bool isBackedUpAgain, Node* layer);
/// For the title: tells how a transfer stands that the end of the game has interrupted, if there is one.
void showUntoldTransfer(Node* layer);

}  // namespace dov::backupAlerts
