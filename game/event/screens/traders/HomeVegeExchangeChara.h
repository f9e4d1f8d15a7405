/*
 * Declares the vegetable trader in the home, with behaviour inherited from HomeExchangeChara.
 */
#pragma once

#include "game/event/screens/traders/HomeExchangeChara.h"

namespace dov {

class HomeVegeExchangeChara final : public Made<HomeVegeExchangeChara, HomeExchangeChara> {
  public:
    bool init();
};

}  // namespace dov
