#pragma once

#include <functional>
#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// A keypad for the number that a friend shows. "OK" passes the digits to the callback and leaves the popup
/// open.
class PairingNumberEnterPopup final : public Made<PairingNumberEnterPopup, PopupBaseLayer> {
  public:
    using EnterCallback = std::function<void(const std::string& number)>;

    bool init();
    void setEnterCallback(EnterCallback entered) { enterCallback = std::move(entered); }

  private:
    void addKeys(Node* panel);
    void changeDisplay(const std::string& typed);

    EnterCallback enterCallback;
    std::string digits;
    Label* numberLabel = nullptr;
};

}  // namespace dov
