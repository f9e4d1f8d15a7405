#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov {
class CookingArena;
}

/// The card of one chef exam, in the hall's list and in the crossover's hall.
namespace dov::examCard {

inline constexpr Size size{396, 164};
/// The picture that the card is made of.
kit::Skin skinOf(const CookingArena& exam);
/// Writes on it the name, the time limit, and what the exam pays or that it is passed.
void fill(Node* card, const CookingArena& exam, const std::string& description, Vec2 newMarkPlace);

}  // namespace dov::examCard
