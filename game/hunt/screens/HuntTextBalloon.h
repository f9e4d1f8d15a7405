#pragma once

#include "game/ui/characters/DotBalloon.h"

namespace dov {

/// The balloon over chef and dog in their hiding place: dots while they wait, a surprise when something
/// stirs.
class HuntTextBalloon final : public Made<HuntTextBalloon, DotBalloon> {
  public:
    bool init();
    void showExclamation();
};

}  // namespace dov
