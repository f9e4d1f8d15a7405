#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/chase/Arena.h"
#include "game/chase/Stage.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The hunter exams that the player's restaurant goals have opened. The list is always up to date, and
/// pointers stay valid until the game restarts.
class ArenaManager : public Instance<ArenaManager> {
  public:
    ArenaManager();

    /// From the easiest exam to the hardest.
    std::vector<Arena*> getAllResources();
    /// Null when the exam is not open yet.
    Arena* getArena(int id);
    /// The id of the first open exam that isn't passed, or else of the last one.
    int getNextRankId();
    /// Picks a random stage of the exam and removes its dia. Null when the exam is not open.
    ref<Stage> getStage(int arenaId);

  private:
    Catalogue<Arena> exams;
};

}  // namespace dov
