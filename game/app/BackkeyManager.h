#pragma once

#include <vector>

#include "engine/base/Instance.h"

namespace dov {

class Node;

/// Decides who may act on the back key, because everyone hears it: the popup that was opened last, or the
/// scene when there is no popup and nobody holds a lock. Nobody may while the loading overlay is shown.
class BackkeyManager : public Instance<BackkeyManager> {
  public:
    /// For as long as it is in the running scene.
    void addPopupBaseLayerToStack(Node* popup);
    void removePopupBaseLayerToStack(Node* popup);
    /// The loading overlay tells when it enters the running scene and when it leaves.
    void hudEntered() { ++hudsShown; }
    void hudLeft() { --hudsShown; }
    bool isActive(const Node* popup) const;
    bool isBaseLayerActive() const;
    bool getIsActiveBackKey() const { return locks == 0; }

  private:
    friend class BackkeyLock;

    std::vector<Node*> popupStack;
    int hudsShown = 0;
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
