#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// Shows the player's number of tickets. Only `refresh` updates it.
class TicketStatus : public Made<TicketStatus, Sprite> {
  public:
    bool init();
    void refresh();

  private:
    Label* countLabel = nullptr;
};

}  // namespace dov
