#pragma once

#include <string>

#include "engine/graphics/Sprite.h"

namespace dov {

/// A small speech bubble over a building.
class HomeNotifPopupSprite : public Made<HomeNotifPopupSprite, Sprite> {
  public:
    bool init(const std::string& text);
    /// Adds a bobbing "CHECK" to a building where something waits, and returns it.
    static Node* callForCheck(Node& building, Vec2 at);
};

}  // namespace dov
