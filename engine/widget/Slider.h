#pragma once

#include <functional>
#include <string>

#include "engine/widget/Gauge.h"

namespace dov {

/// A knob on a bar, for values from 0 to 100.
class Slider : public Made<Slider, Node> {
  public:
    Slider() { setAnchor({0.5f, 0.5f}); }
    /// `filled` covers the bar up to the knob. False when a picture is missing.
    bool init(const std::string& bar, const std::string& filled, const std::string& knob,
              std::function<void(float)> moved);
    /// Clamped to the range from 0 to 100. Does not call the handler.
    void setPercent(float percent);
    float percent() const;

  private:
    void follow(const Touch& touch);

    ref<Gauge> gauge;
    ref<Node> handle;
    std::function<void(float)> moved;
};

}  // namespace dov
