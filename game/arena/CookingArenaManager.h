#pragma once

#include "engine/base/Instance.h"
#include "game/arena/ChefExams.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The ordinary chef exams, which the player enters through a building at home.
class CookingArenaManager final : public ChefExams, public Instance<CookingArenaManager> {
  public:
    CookingArenaManager() : ChefExams("cooking_arena_stages.json"), exams("cooking_arena_list.json") {}

  private:
    std::vector<CookingArena*> all() override { return exams.all(); }
    Challenge load() const override;
    void store(const Challenge& challenge) override;

    Catalogue<CookingArena> exams;
};

}  // namespace dov
