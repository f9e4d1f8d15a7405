#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// Shows the number of tickets at its creation or last refresh.
class TicketStatus : public Made<TicketStatus, Sprite> {
  public:
    bool init();
    void refresh();

  private:
    Label* countLabel = nullptr;
};

}  // namespace dov
