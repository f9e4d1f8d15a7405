#pragma once

#include <string>

#include "game/home/screens/HomeObject.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// Base of the home's buildings: a picture that can be tapped, except where it shows only what is behind the
/// building. All but the restaurant have their name on it.
class HomeBuilding : public Made<HomeBuilding, TouchableSprite>, public HomeObject {
  public:
    HomeBuilding();
    bool onTouchBegan(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;
    /// Whether a tap leaves the home. Such buildings are disabled while a bonus plays.
    virtual bool leadsAway() const { return true; }

  protected:
    struct NamePlate {
        std::string text;
        float fontSize;
        Vec2 place;
    };
    /// `picture` is a format string for `illustId`.
    bool init(const char* picture, int illustId, const NamePlate& name);
    /// Called for a tap.
    virtual void enter() = 0;
    static void playTapSound();

  private:
    bool isBelowRoof(Vec2 point) const;
};

}  // namespace dov
