/*
 * Dresses the order cards: one function sets the picture and puts a label on top, the other writes
 * a centred text on a card without an order.
 */
#include "game/mission/screens/OrderCard.h"

#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 labelAt{281, 244};
constexpr Vec2 noOrderOffset{0, -20};

}  // namespace

// Any type other than mainMission gets the extra look. Each call adds a label, so call it once per
// sprite.
void orderCard::dress(Sprite& card, MissionManager::MissionType type) {
    const bool isMain = type == MissionManager::mainMission;
    card.setPicture(isMain ? "images/restaurant_mission_top_btn_main.png"
                           : "images/restaurant_mission_top_btn_extra.png");
    kit::picture(&card,
                 isMain ? "images/restaurant_mission_top_btn_main_label.png"
                        : "images/restaurant_mission_top_btn_extra_label.png",
                 labelAt);
}

void orderCard::sayNoOrder(Node& card, const char* key) {
    kit::text(&card, LocalizedString(key, "依頼はまだ来てないわん"), card.size().center() + noOrderOffset,
              25);
}

}  // namespace dov
