#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// What happened at the trap in the last check hours, the latest first.
class TrapHistoryLayer final : public Made<TrapHistoryLayer, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
