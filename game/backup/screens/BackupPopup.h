#pragma once

#include <string>

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// Makes the backup, and shows when the last one was made. After the first backup it also shows the new
/// backup id and gives a reward.
class BackupPopup final : public Made<BackupPopup, PopupBaseLayer> {
  public:
    bool init();

    // Backup to the game services' saved game, which no button offers at present
    void startBackup();
    /// Asks before the saved game of another device is overwritten.
    void showConfirm();

  private:
    void makeFirstBackupPage(Node* page);
    void makeBackupPage(Node* page);
    void refreshUI();
    void setBackupDate();
    void didShownAlert() override;

    // The steps after a tap on the backup button
    void startBackupToAWS();
    void announceBackup();
    void checkDeviceId();
    void checkHasPassword();
    void saveBackupToAWS();
    void handleAfterBackup();
    void giveFirstBackupReward();
    void handleError(const std::string& reason);

    void waitForSavedGame();
    void result(int status);

    Node* firstBackupLayer = nullptr;
    Node* backupLayer = nullptr;
    Label* dateLabel = nullptr;
    Label* timeLabel = nullptr;
    bool isFirstBackup = true;
    AnswerWait wait;
    Listener savedGameEnd;
};

}  // namespace dov
