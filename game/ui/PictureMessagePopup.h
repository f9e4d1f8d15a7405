#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The form of small good news: a heading, a picture on a floor, a message and "OK". Popups of this kind keep
/// names of their own and only say which picture they show.
class PictureMessagePopup : public Made<PictureMessagePopup, PopupBaseLayer> {
  public:
    bool init(const std::string& title, const std::string& body, const std::string& picture);
};

/// Coins were received.
class CoinGetPopup : public Made<CoinGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_coin.png");
    }
};

/// Tickets were received.
class TicketGetPopup : public Made<TicketGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_ticket.png");
    }
};

}  // namespace dov
