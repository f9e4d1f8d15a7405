#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Arena;

/// The card of one hunter exam in the list. It shows the reward, or that the exam was passed. The node's
/// position is the card's middle.
class ArenaCell final : public Made<ArenaCell, Node> {
  public:
    bool init(const Arena& exam);
};

}  // namespace dov
