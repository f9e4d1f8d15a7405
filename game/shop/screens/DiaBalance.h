#pragma once

#include "game/ui/PriceTag.h"

namespace dov {

/// The player's dia, shown on a popup where they can be spent. The number updates itself while the dia shop
/// is open above.
class DiaBalance final : public Made<DiaBalance, PriceTag> {
  public:
    bool init();

  private:
    void refresh();
};

}  // namespace dov
