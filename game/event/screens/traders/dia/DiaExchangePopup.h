#pragma once

#include "game/event/screens/traders/TraderPopup.h"

namespace dov {

/// The dia trader's offer. The visit ends after one trade or a refusal.
class DiaExchangePopup final : public Made<DiaExchangePopup, TraderPopup> {
  public:
    bool init(Answer answered = {});

  private:
    void choose() override;
};

}  // namespace dov
