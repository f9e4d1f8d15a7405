#pragma once

#include <vector>

#include "engine/base/Instance.h"

namespace dov {

class Node;

/// Decides who may act on the back key, because everyone hears it: the popup that was opened last, or the
/// scene when there is no popup and nobody holds a lock. Nobody may while a blocker is shown.
class BackkeyManager : public Instance<BackkeyManager> {
  public:
    /// For as long as it is in the running scene.
    void addPopupBaseLayerToStack(Node* popup);
    void removePopupBaseLayerToStack(Node* popup);
    /// A blocker lies in front of all popups, as the loading overlay does. It tells when it enters the
    /// running scene and when it leaves.
    void blockerEntered() { ++blockers; }
    void blockerLeft() { --blockers; }
    bool isActive(const Node* popup) const;
    bool isBaseLayerActive() const;
    bool getIsActiveBackKey() const { return locks == 0; }

  private:
    friend class BackkeyLock;

    std::vector<Node*> popupStack;
    int blockers = 0;
    int locks = 0;
};

/// Keeps scenes from acting on the back key for as long as it is held.
class BackkeyLock {
  public:
    BackkeyLock() = default;
    BackkeyLock(const BackkeyLock&) = delete;
    BackkeyLock& operator=(const BackkeyLock&) = delete;
    ~BackkeyLock() { release(); }
    void hold();
    void release();

  private:
    bool held = false;
};

}  // namespace dov
