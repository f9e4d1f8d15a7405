#pragma once

#include <string>

#include "game/home/screens/HomeObject.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// The form of the home's buildings: a picture that is tapped, with its name on it.
class HomeBuilding : public Made<HomeBuilding, TouchableSprite>, public HomeObject {
  public:
    void onTouchEnded(const Touch& touch) override;
    /// Whether a tap leaves the home. Those buildings are switched off while a bonus plays.
    virtual bool leadsAway() const { return true; }

  protected:
    struct NamePlate {
        std::string text;
        float fontSize;
        Vec2 place;
    };
    /// The picture's file has a place for its id.
    bool init(const char* picture, int illustId, const NamePlate& name);
    /// The player has tapped it.
    virtual void enter() = 0;
    static void playTapSound();
};

}  // namespace dov
