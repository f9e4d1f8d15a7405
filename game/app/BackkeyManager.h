#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"

namespace dov {

class Node;

/// Decides who may act on the back key, because everyone hears it: the popup that was opened last, or the
/// scene when there is no popup and nobody holds a lock. Nobody may while the loading overlay is shown.
class BackkeyManager : public Instance<BackkeyManager> {
  public:
    /// From a popup's first moment to its end, shown or not.
    void addPopupBaseLayerToStack(Node* popup);
    void removePopupBaseLayerToStack(Node* popup);
    bool isActive(const Node* popup) const;
    bool isBaseLayerActive() const;
    bool getIsActiveBackKey() const { return locks == 0; }

  private:
    friend class Instance<BackkeyManager>;
    friend class BackkeyLock;
    void initData();

    std::vector<Node*> popupStack;
    Listeners listeners;
    bool isHudShown = false;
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
