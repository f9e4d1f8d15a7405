#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

struct TrapHistory;

/// One result in the history list. Catches are highlighted.
class TrapHistoryCell final : public Made<TrapHistoryCell, NineSlice> {
  public:
    bool init(const TrapHistory& hour);
};

}  // namespace dov
