#pragma once

#include <string>

#include "game/ui/Kit.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

struct MessageLook {
    std::string note = {};        // small print below the message
    const char* sound = nullptr;  // played when the popup is created
    bool confetti = false;
    bool warmGround = false;  // the warm background of GetPopupBase
    float titleSize = 33;
    float bodySize = 26;
    float drop = 0;  // moves floor, picture and message down
    kit::ButtonLook button = {};
    float buttonY = 80;
};

/// The base of the small messages about something that the player got: a heading, a picture on a floor, a
/// message and "OK". Each kind is a small class that chooses the picture.
class PictureMessagePopup : public Made<PictureMessagePopup, PopupBaseLayer> {
  public:
    bool init(const std::string& title, const std::string& body, const std::string& picture,
              const MessageLook& look = {});

  protected:
    NineSlice* panel = nullptr;
};

class CoinGetPopup : public Made<CoinGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_coin.png");
    }
};

class TicketGetPopup : public Made<TicketGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_ticket.png");
    }
};

}  // namespace dov
