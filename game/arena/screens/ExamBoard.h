#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/core/Foods.h"

namespace dov {

class CookingArena;

/// What a running chef exam asks for, under its name: the dishes with the player's stock of each, and on a
/// second page the reward, if it has not been won yet. Add it at the scene's origin.
class ExamBoard final : public Made<ExamBoard, Node> {
  public:
    bool init(const CookingArena& exam, const std::vector<Foods::Stuff>& dishes);
};

}  // namespace dov
