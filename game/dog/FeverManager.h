#pragma once

#include <cstdint>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The fever: about every three hours the chef can throw a golden bone. The dog runs after it, and items fly
/// onto the home floor, even while another scene is shown.
class FeverManager : public Instance<FeverManager> {
  public:
    bool isFeverTimePast() const;
    /// A fever is due, and the dog is not away.
    bool isFeverEnabled() const { return isFeverTimePast() && canStartFever; }
    bool getIsFever() const { return isFever; }
    bool getCanStartFever() const { return canStartFever; }
    void setCanStartFever(bool can) { canStartFever = can; }

    /// Returns false, and keeps the bone, if the start could not be stored.
    bool startFever();
    /// Called when the dog has left the screen. Without this call, the items come after a timeout.
    void startThrowFoods();
    void finishFever();

    bool setNextTime();
    /// Makes the next fever due in a second.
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
