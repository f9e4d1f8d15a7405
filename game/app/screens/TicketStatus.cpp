/*
 * Draws the ticket count on its plate, reading it from UserData in init and on each later refresh.
 */
#include "game/app/screens/TicketStatus.h"

#include "game/core/UserData.h"
#include "game/ui/Kit.h"

namespace dov {

bool TicketStatus::init() {
    if (!Sprite::init("images/common_bg_ticket_wallet.png")) return false;
    countLabel = kit::text(this, "", {size().width - 15, size().height / 2}, 30, colors::white);
    // Anchored at the right edge, so longer numbers grow to the left.
    countLabel->setAnchor({1, 0.5f});
    refresh();
    return true;
}

void TicketStatus::refresh() { countLabel->setText(std::to_string(UserData::getInstance()->getTicket())); }

}  // namespace dov
