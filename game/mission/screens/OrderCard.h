#pragma once

#include "game/mission/MissionManager.h"

namespace dov {

class Node;
class Sprite;

/// Functions that the cards on the order tab share.
namespace orderCard {

/// Gives an empty sprite the picture and the label of the main or the extra order.
void dress(Sprite& card, MissionManager::MissionType type);
/// Writes on a card that no order has come yet. The card of the spot orders has its own key for that text.
void sayNoOrder(Node& card, const char* key = "mission_main_order_button_no_active");

}  // namespace orderCard
}  // namespace dov
