#pragma once

#include "engine/base/Ref.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"
#include "game/core/save/SaveWatch.h"

namespace dov {

class Node;

/// Tells the player that the save can't be written. SaveWatch reports this only once, and an alert closes
/// with its scene, so this class repeats the alert until the player has dismissed it.
class FailedWriteNotice final : public Made<FailedWriteNotice, Ref> {
  public:
    bool init();

  private:
    void keepShown(SaveTrouble trouble);

    weak<Node> alert;
    Timers timers;
    Listeners listeners;
};

}  // namespace dov
