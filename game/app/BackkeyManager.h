#pragma once

#include <vector>

#include "engine/base/Instance.h"

namespace dov {

class Node;

/// Several popups and scenes receive the back key, but only one may handle it: the popup in front, or the
/// scene if there is no popup and no BackkeyLock is held. While a blocker is shown, none may.
class BackkeyManager : public Instance<BackkeyManager> {
  public:
    /// Popups call these when they enter and leave the running scene.
    void addPopupBaseLayerToStack(Node* popup);
    void removePopupBaseLayerToStack(Node* popup);
    /// A blocker, such as the loading overlay, covers all popups. It calls these functions when it enters and
    /// leaves the running scene.
    void blockerEntered() { ++blockers; }
    void blockerLeft() { --blockers; }
    bool isActive(const Node* popup) const;
    bool isBaseLayerActive() const;
    bool getIsActiveBackKey() const { return locks == 0; }

  private:
    friend class BackkeyLock;

    std::vector<const Node*> openPopups;
    int blockers = 0;
    int locks = 0;
};

/// While a BackkeyLock is held, scenes ignore the back key.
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
