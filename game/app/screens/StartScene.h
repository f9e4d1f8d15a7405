#pragma once

#include "game/ui/AlertView.h"
#include "game/ui/BaseScene.h"

namespace dov {

class MenuItemFile;

/// The title screen. Its start button first shows what the player has to know before the game: the terms, the
/// news of an update, a corrected balance, the crossover.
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

    // After a damaged save was set aside
    void tellDamagedSave();
    void offerRestore();

    // After this device's backup was restored on another one: offers to reset the game or write to the
    // support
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
