#pragma once

#include "game/ui/AlertView.h"
#include "game/ui/BaseScene.h"

namespace dov {

class MenuItemFile;

/// The title screen. Whatever has to be said before a game stands between its start button and the next
/// scene: the terms, the news of an update, a corrected balance, the crossover.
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

    // The way into the game
    void start();
    void askForTerms();
    void moveToGame();

    // A save that could not be read was set aside
    void tellDamagedSave();
    void offerRestore();

    // This device's backup was taken over on another one: the player may begin anew or write to the support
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
