#pragma once

#include "game/ui/AlertView.h"
#include "game/ui/BaseScene.h"

namespace dov {

class MenuItemFile;

/// The title screen. Its start button first shows important messages: the terms, what an update changed, a
/// corrected dia balance, or the crossover campaign.
class StartScene : public Made<StartScene, BaseScene> {
  public:
    StartScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void makePicture();
    void makeButtons();
    void makeRestoreButton();
    void makeFigures();
    void signInToGameServices();

    // Starting the game
    void start();
    void askForTerms();
    void moveToGame();

    // Messages after a damaged save was replaced by a new one
    void tellDamagedSave();
    void offerRestore();

    // Messages after this device's backup was restored on another device
    void showDidUsedBackupAlert();
    void hideDidUsedBackupAlert();
    void showResetConfirmAlert();
    void resetData();

    void openMailer();
    void showUpdateAlert();
    void showTimeWarning();

    MenuItemFile* startButton = nullptr;
    weak<AlertView> backupUsedAlert;
    bool backupUsedPending = false;
    bool transitionFinished = false;
    bool isLeaving = false;
};

}  // namespace dov
