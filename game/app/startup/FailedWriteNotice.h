#pragma once

#include "engine/base/Ref.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"
#include "game/core/save/SaveWatch.h"

namespace dov {

class Node;

/// Tells the player that the save can't be written. Of several failures in a row SaveWatch reports only the
/// first, and an alert closes with its scene, so this class repeats the alert until it is dismissed.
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
