#pragma once

#include <vector>

#include "engine/base/Instance.h"

namespace dov {

class Node;

/// Decides which node handles the back key, because all of them receive it: the newest popup, or the scene
/// when there is no popup and no BackkeyLock is held. None does while a blocker is shown.
class BackkeyManager : public Instance<BackkeyManager> {
  public:
    /// Called when the popup enters and leaves the running scene.
    void addPopupBaseLayerToStack(Node* popup);
    void removePopupBaseLayerToStack(Node* popup);
    /// A blocker is in front of all popups, like the loading overlay. It calls these when it enters and
    /// leaves the running scene.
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

/// Prevents scenes from handling the back key while it is held.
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
