#pragma once

#include "game/ui/PriceTag.h"

namespace dov {

/// The player's dia, on a popup that asks for some. It stays up to date while the dia shop is open above it.
class DiaBalance final : public Made<DiaBalance, PriceTag> {
  public:
    bool init();

  private:
    void refresh();
};

}  // namespace dov
