#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"

namespace dov {

enum class SaveTrouble { inUse, noRight, noRoom, other };

namespace events {
/// Sent from inside the call that failed: a listener must not touch the save before that call has returned.
inline constinit Event<SaveTrouble> saveFailed{"NotifSaveFailed"};
}  // namespace events

/// Tracks whether the save can be written. Of several failures in a row it announces only the first.
class SaveWatch : public Instance<SaveWatch> {
  public:
    /// Takes an SQLite result code. Errors that don't concern the file are ignored.
    void didFail(int resultCode);
    void didStore() { failing = false; }

    bool isFailing() const { return failing; }
    SaveTrouble getTrouble() const { return trouble; }

  private:
    bool failing = false;
    SaveTrouble trouble = SaveTrouble::other;
};

}  // namespace dov
