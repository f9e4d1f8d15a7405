#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Node.h"

namespace dov {

/// An ad as the phone would show it: above the whole game for some seconds, whatever the player does.
class AdPanel : public Made<AdPanel, ColorLayer> {
  public:
    static void show(const std::string& title, double seconds, std::function<void()> ended);
    bool init(const std::string& title, double seconds, std::function<void()> ended);
};

}  // namespace dov
