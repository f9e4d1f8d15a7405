/*
 * Filters the exam catalogue by the player's progress on every call, and answers the other
 * questions from that filtered list, so a closed exam can't be found or played.
 */
#include "game/chase/ArenaManager.h"

#include <algorithm>

#include "game/chase/StageManager.h"
#include "game/core/RandManager.h"
#include "game/core/UserData.h"

namespace dov {

ArenaManager::ArenaManager() : exams("arena_list.json") {}

std::vector<Arena*> ArenaManager::getAllResources() {
    const int progress = UserData::getInstance()->getLastUnlockedId();
    std::vector<Arena*> open = exams.all();
    // An exam whose level equals the progress is open: progress 5 keeps levels up to 5.
    std::erase_if(open, [=](const Arena* exam) { return exam->getUnlockLevel() > progress; });
    return open;
}

Arena* ArenaManager::getArena(int id) {
    const std::vector<Arena*> open = getAllResources();
    const auto found = std::ranges::find(open, id, &Arena::getId);
    return found == open.end() ? nullptr : *found;
}

int ArenaManager::getNextRankId() {
    const std::vector<Arena*> open = getAllResources();
    // Taking the count as the last id relies on ids that run from 1 without gaps.
    int next = static_cast<int>(open.size());
    for (const Arena* exam : open)
        if (!exam->isCleared()) next = std::min(next, exam->getId());
    return next;
}

ref<Stage> ArenaManager::getStage(int arenaId) {
    const Arena* exam = getArena(arenaId);
    if (!exam || exam->getStageIds().empty()) return nullptr;
    const std::vector<int>& ids = exam->getStageIds();
    const auto drawn = static_cast<size_t>(RandManager::getInstance()->generate(0, 100));
    // The remainder keeps the index in range: 42 with 4 stages gives 2.
    ref<Stage> stage = StageManager::getStage(ids[drawn % ids.size()], "arena_stages.json");
    if (stage) stage->removeDia();
    return stage;
}

}  // namespace dov
