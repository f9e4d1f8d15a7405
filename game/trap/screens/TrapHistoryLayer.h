#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// The list of the trap's stored results, the latest first.
class TrapHistoryLayer final : public Made<TrapHistoryLayer, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
