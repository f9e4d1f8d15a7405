#pragma once

#include "game/event/screens/traders/HomeExchangeChara.h"

namespace dov {

class HomeVegeExchangeChara final : public Made<HomeVegeExchangeChara, HomeExchangeChara> {
  public:
    bool init();

  private:
    ref<YesNoPopup> makePopup() const override;
};

}  // namespace dov
