/*
 * Declares the dia trader in the home, based on HomeExchangeChara.
 */
#pragma once

#include "game/event/screens/traders/HomeExchangeChara.h"

namespace dov {

class HomeDiaExchangeChara final : public Made<HomeDiaExchangeChara, HomeExchangeChara> {
  public:
    bool init();
};

}  // namespace dov
