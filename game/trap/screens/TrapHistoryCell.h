#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

struct TrapHistory;

/// One check hour in the history list. Hours with a catch are highlighted.
class TrapHistoryCell final : public Made<TrapHistoryCell, NineSlice> {
  public:
    bool init(const TrapHistory& hour);
};

}  // namespace dov
