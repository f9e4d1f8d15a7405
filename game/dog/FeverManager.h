#pragma once

#include <cstdint>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The festival: every three hours or so the chef throws a golden bone, the dog runs after it, and foods fly
/// onto the home floor, whichever scene is shown meanwhile.
class FeverManager : public Instance<FeverManager> {
  public:
    bool isFeverTimePast() const;
    /// It is time, and the dog is not out fetching something.
    bool isFeverEnabled() const { return isFeverTimePast() && canStartFever; }
    bool getIsFever() const { return isFever; }
    bool getCanStartFever() const { return canStartFever; }
    void setCanStartFever(bool can) { canStartFever = can; }

    /// False, and the bone is not used up, when that could not be stored.
    bool startFever();
    /// The dog is off the screen. If nobody says so, the foods come by themselves after a while.
    void startThrowFoods();
    void finishFever();

    bool setNextTime();
    /// The next festival can begin now.
    bool enableFever();

  private:
    void throwFood();

    bool isFever = false;
    bool canStartFever = true;
    int feverRank = 0;
    int throwCount = 0;
    Timers timers;
};

}  // namespace dov
