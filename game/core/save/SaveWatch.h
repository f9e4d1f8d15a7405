#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"

namespace dov {

/// Why the phone does not let the game store anything.
enum class SaveTrouble { inUse, noRight, noRoom, other };

namespace events {
/// Sent from inside the call that failed: a listener must not touch the save before that call has returned.
inline constinit Event<SaveTrouble> saveFailed{"NotifSaveFailed"};
}  // namespace events

/// Knows whether the save can be written at present. Of a row of failures it announces the first only.
class SaveWatch : public Instance<SaveWatch> {
  public:
    /// Takes a result code of the database. Mistakes in a statement don't count.
    void didFail(int resultCode);
    void didStore() { failing = false; }

    bool isFailing() const { return failing; }
    /// The reason of the latest failure.
    SaveTrouble getTrouble() const { return trouble; }

  private:
    bool failing = false;
    SaveTrouble trouble = SaveTrouble::other;
};

}  // namespace dov
