/*
 * Declares the fish trader in the home, with behaviour inherited from HomeExchangeChara.
 */
#pragma once

#include "game/event/screens/traders/HomeExchangeChara.h"

namespace dov {

class HomeFishExchangeChara final : public Made<HomeFishExchangeChara, HomeExchangeChara> {
  public:
    bool init();
};

}  // namespace dov
