#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

struct TrapHistory;

/// One check hour in the list of them. Those that brought something stand out.
class TrapHistoryCell final : public Made<TrapHistoryCell, NineSlice> {
  public:
    bool init(const TrapHistory& hour);
};

}  // namespace dov
