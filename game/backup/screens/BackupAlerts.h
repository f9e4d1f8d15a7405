#pragma once

#include <string>

#include "game/ui/AnswerWait.h"

/// Messages about backups and restores, shown on the given layer.
namespace dov::backupAlerts {

/// The timeout of a whole transfer. It is longer than that of all steps together, so that the player never
/// sees a failure while the save may still be replaced.
inline constexpr double transferSeconds = 700;

AnswerWait::Alert offline(Node* layer);
AnswerWait::Alert noAnswer(Node* layer);
AnswerWait::Alert restoreFailed(const std::string& body, Node* layer);
void showError(const std::string& body, Node* layer);
void showIdMissing(Node* layer);

/// Says that the save has been replaced, and whether it was backed up again. Then ends the game, so that
/// everything starts from the new save.
void showRestored(bool isBackedUpAgain, Node* layer);
/// For the title screen: shows the result of a transfer that was interrupted by the end of the game, if any.
void showUntoldTransfer(Node* layer);

}  // namespace dov::backupAlerts
