#pragma once

#include <optional>
#include <vector>

#include "game/core/Foods.h"
#include "game/ui/Kit.h"

namespace dov {

/// The look of one food in the row. Positions are relative to the lower left corner of its square box.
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

/// The foods that an order or an exam needs, side by side, each with its stock and the needed number: ticked
/// if there is enough, otherwise with the stock in red. The row is placed by its middle.
class NeededFoodsRow final : public Made<NeededFoodsRow, Node> {
  public:
    bool init(const std::vector<Foods::Stuff>& needs, const NeededFoodLook& look);
};

}  // namespace dov
