#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/chase/Arena.h"
#include "game/chase/Stage.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The hunter exams that the player's restaurant goals have opened. The list is always up to date, and
/// returned pointers never expire.
class ArenaManager : public Instance<ArenaManager> {
  public:
    ArenaManager();

    /// Easiest first.
    std::vector<Arena*> getAllResources();
    /// Null when it is not open yet.
    Arena* getArena(int id);
    /// The first exam that is not passed, or the last one.
    int getNextRankId();
    /// Picks a random stage for one run and removes its dia. Null when the exam is not open.
    ref<Stage> getStage(int arenaId);

  private:
    Catalogue<Arena> exams;
};

}  // namespace dov
