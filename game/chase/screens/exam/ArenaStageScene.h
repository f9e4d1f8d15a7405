#pragma once

#include "game/chase/Stage.h"
#include "game/ui/BaseScene.h"

namespace dov {

class Arena;
class ChaseRun;
class MenuItem;

/// One run of a hunter exam: a chase without items, which can be restarted for free. It ends with the
/// certificate or with the question whether to retry.
class ArenaStageScene final : public Made<ArenaStageScene, BaseScene> {
  public:
    /// Replaces the running scene with a new run.
    static void start(const ref<Stage>& stage, Arena& exam);

    ArenaStageScene();
    bool init(const ref<Stage>& field, Arena& taken);
    void onEnterTransitionDidFinish() override;

  private:
    void report(const char* action) const;
    void showSuccessAnimation();
    void succeed(bool isFirstClear);
    void failed();
    void showFailedPopup();
    void showRetryAlert();
    void retry();
    void moveToArenaList();
    /// Stops the run. False when the scene is being left already.
    bool leave();

    ref<Stage> stage;
    Arena* exam = nullptr;
    ChaseRun* chase = nullptr;
    MenuItem* retryButton = nullptr;
    bool hasStarted = false;
    bool isLeaving = false;
};

}  // namespace dov
