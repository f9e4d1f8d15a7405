#pragma once

#include <string>

#include "game/ui/Kit.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// What differs between messages with a picture.
struct MessageLook {
    std::string note = {};        // small print below the message
    const char* sound = nullptr;  // played as it is made
    bool confetti = false;
    bool warmGround = false;  // as behind a reward card
    float titleSize = 33;
    float bodySize = 26;
    float drop = 0;  // of floor, picture and message
    kit::ButtonLook button = {};
    float buttonY = 80;
};

/// The base of the small reward messages: a heading, a picture on a floor, a message and "OK". Popups of this
/// kind keep names of their own and only say which picture they show.
class PictureMessagePopup : public Made<PictureMessagePopup, PopupBaseLayer> {
  public:
    bool init(const std::string& title, const std::string& body, const std::string& picture,
              const MessageLook& look = {});

  protected:
    NineSlice* panel = nullptr;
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
