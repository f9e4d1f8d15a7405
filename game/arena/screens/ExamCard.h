#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov {
class CookingArena;
}

/// The card of one chef exam, for the list of ordinary exams and for the crossover campaign.
namespace dov::examCard {

inline constexpr Size size{396, 164};
kit::Skin skinOf(const CookingArena& exam);
/// Adds the exam's name, its time limit, and its reward or a mark that it is passed.
void fill(Node* card, const CookingArena& exam, const std::string& description, Vec2 newMarkPlace);

}  // namespace dov::examCard
