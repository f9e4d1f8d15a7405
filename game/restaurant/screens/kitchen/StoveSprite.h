#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

class Gauge;
class Label;
class PanSprite;
class Stove;

/// Shows one stove and follows its events: free and waiting for a tap, cooking with its gauge and the button
/// that finishes at once, done, and then the dish's flight into the storehouse tab.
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
    // Only while a dish cooks
    Node* progress = nullptr;  // holds the next three
    Gauge* gauge = nullptr;
    Label* timeLabel = nullptr;
    Node* shortcutButton = nullptr;

    bool hasDish = false;  // until its flight has ended
    bool satisfying = false;
};

}  // namespace dov
