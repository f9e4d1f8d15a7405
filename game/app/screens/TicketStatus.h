#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The purse of tickets. It shows the number that was there when it was made or last refreshed.
class TicketStatus : public Made<TicketStatus, Sprite> {
  public:
    bool init();
    void refresh();

  private:
    Label* countLabel = nullptr;
};

}  // namespace dov
