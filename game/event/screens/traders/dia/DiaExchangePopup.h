#pragma once

#include "game/event/screens/traders/TraderPopup.h"

namespace dov {

/// The dia trader's offer. One trade ends the visit, as a refusal does.
class DiaExchangePopup final : public Made<DiaExchangePopup, TraderPopup> {
  public:
    bool init(Answer answered = {});

  private:
    void choose() override;
};

}  // namespace dov
