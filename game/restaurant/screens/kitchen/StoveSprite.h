#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

class Gauge;
class Label;
class PanSprite;
class Stove;

/// Shows one stove and follows its events. A free stove waits for a tap. While a dish cooks, there is a gauge
/// and a button to finish at once. A collected dish flies to the storehouse tab.
class StoveSprite final : public Made<StoveSprite, TouchableSprite> {
  public:
    /// Collected dishes fly as children of `page`, an ancestor of this node that fills the screen.
    bool init(Stove& shown, Node& page);
    Stove& getStove() const { return *stove; }

    void onTouchEnded(const Touch& touch) override;

  private:
    void listen();
    void setCooking(bool animated);
    void updateCookingTime();
    void removeProgress();

    bool isVideoOffered() const;
    void setShortcutButton();
    void showShortcutPopup();

    void satisfyingCooking();
    void clearCooking();

    Stove* stove = nullptr;
    Node* sky = nullptr;
    PanSprite* pan = nullptr;
    // Null unless a dish is cooking
    Node* progress = nullptr;  // holds the next three
    Gauge* gauge = nullptr;
    Label* timeLabel = nullptr;
    Node* shortcutButton = nullptr;

    bool hasDish = false;  // stays true until the dish has flown away
    bool satisfying = false;
};

}  // namespace dov
