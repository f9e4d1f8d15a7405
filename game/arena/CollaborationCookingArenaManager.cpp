/*
 * Connects the campaign's exams to ChefExams: it hands over the table's records and keeps the
 * running exam in UserDataExtra. CookingArenaManager uses separate fields in UserData, so starting
 * or ending an exam in one series leaves the other alone.
 */
#include "game/arena/CollaborationCookingArenaManager.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/core/UserDataExtra.h"

namespace dov {

std::vector<CookingArena*> CollaborationCookingArenaManager::all() {
    const std::vector<CollaborationCookingArena*> records = exams.all();
    // A vector of derived pointers does not convert to a vector of base pointers, so the range
    // converts them one by one.
    return {records.begin(), records.end()};
}

ChefExams::Challenge CollaborationCookingArenaManager::load() const {
    const ref<UserDataExtra> player = UserDataExtra::create();
    // Filled by position: the order must stay that of Challenge's fields.
    return {player->getCurrentCollaboCookingArenaId(), player->getCurrentCollaboCookingArenaStageId(),
            player->getCurrentCollaboCookingArenaLimitTime()};
}

void CollaborationCookingArenaManager::store(const Challenge& challenge) {
    const ref<UserDataExtra> player = UserDataExtra::create();
    player->setCurrentCollaboCookingArenaId(challenge.arenaId);
    player->setCurrentCollaboCookingArenaStageId(challenge.stageId);
    player->setCurrentCollaboCookingArenaLimitTime(challenge.deadline);
}

void CollaborationCookingArenaManager::report(const char* step, int arenaId) const {
    // The step "start" of exam 2 is tracked as "start_2".
    GATracker::trackEvent(GATracker::Category::collaboration, "cooking_test", format("%s_%d", step, arenaId),
                          1);
}

}  // namespace dov
