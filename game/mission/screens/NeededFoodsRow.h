#pragma once

#include <optional>
#include <vector>

#include "game/core/Foods.h"
#include "game/ui/Kit.h"

namespace dov {

/// How one food of the row looks. Its places count from the lower left corner of a square box.
struct NeededFoodLook {
    float step;  // from box to box
    float box;
    float pictureScale;
    Vec2 plateAt;
    float countSize;
    const char* tick;
    Vec2 tickAt;
    Vec2 nameAt = {};
    std::optional<kit::TextLook> name = {};
    const char* plate = "images/restaurant_mission_main_amount_bg.png";
};

/// The foods of an order side by side, each with its stock against the need: ticked when there is enough,
/// with the stock in red when there isn't. The row is placed by its middle.
class NeededFoodsRow final : public Made<NeededFoodsRow, Node> {
  public:
    bool init(const std::vector<Foods::Stuff>& needs, const NeededFoodLook& look);
};

}  // namespace dov
