#pragma once

#include "game/ui/characters/DotBalloon.h"

namespace dov {

/// The balloon over chef and dog in their hiding place. It shows dots while they wait, and an exclamation
/// when a bush moves.
class HuntTextBalloon final : public Made<HuntTextBalloon, DotBalloon> {
  public:
    bool init();
    void showExclamation();
};

}  // namespace dov
