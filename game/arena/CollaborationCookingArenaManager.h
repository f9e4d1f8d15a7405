#pragma once

#include "engine/base/Instance.h"
#include "game/arena/ChefExams.h"
#include "game/arena/CollaborationCookingArena.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The chef exams of the crossover campaign. One of them can run beside an ordinary chef exam.
class CollaborationCookingArenaManager final : public ChefExams,
                                               public Instance<CollaborationCookingArenaManager> {
  public:
    CollaborationCookingArenaManager()
        : ChefExams("collabo_cooking_arena_stages.json"), exams("collabo_cooking_arena_list.json") {}

  private:
    std::vector<CookingArena*> all() override;
    Challenge load() const override;
    void store(const Challenge& challenge) override;
    void report(const char* step, int arenaId) const override;

    Catalogue<CollaborationCookingArena> exams;
};

}  // namespace dov
