#pragma once

#include <vector>

#include "game/ui/BaseScene.h"

namespace dov {

class MenuItem;
class SACBase;

/// The clearing with the installed trap. After a check hour the trap shakes, and a tap on it plays the check:
/// the trap opens, what is in it drops in, and the result is paid and shown. Then the scene is reloaded.
class TrapHomeScene final : public Made<TrapHomeScene, BaseScene> {
  public:
    TrapHomeScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    enum class Outcome { rareEvent, caught, nothing };
    enum class Phase { idle, checking, settled };

    void addButtons();
    void setTrapStatus();
    template <class Piece>
    Piece* addPassing(const ref<Piece>& piece, Vec2 at, int z);
    void makeWaitingView();
    void makeTrapCheckView();

    // The check. The sections of the trap's animation set the pace of its steps.
    static Outcome checkTrapResult();
    void startTrapCheckAnimation();
    void showLight();
    void showItemAnimation();
    void dropCatch();
    void dropSparrow();
    void showVoice();
    void showConfetti();
    void showPopup();
    int shownTargetId() const;

    static void reloadScene();
    void backKey() override;

    Phase phase = Phase::idle;
    Outcome outcome = Outcome::nothing;
    bool isDue = false;  // the scene shows that the trap can be checked
    Node* base = nullptr;
    MenuItem* historyButton = nullptr;
    MenuItem* changeButton = nullptr;
    MenuItem* homeButton = nullptr;
    /// The nodes that `setTrapStatus` rebuilds each time, including the following ones.
    std::vector<ref<Node>> passing;
    SACBase* trapItem = nullptr;
    Node* shadow = nullptr;
    Node* bubble = nullptr;
    Node* onomatope = nullptr;
};

}  // namespace dov
