#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Arena;

/// The card of one hunter exam in the hall's list, placed by its middle: what it pays, or that it is passed.
class ArenaCell final : public Made<ArenaCell, Node> {
  public:
    bool init(const Arena& exam);
};

}  // namespace dov
