/*
 * Loads the animals and picks one of those already caught at random.
 */
#include "game/hunt/HuntTargetManager.h"

#include "game/core/RandManager.h"

namespace dov {

HuntTargetManager::HuntTargetManager() : targets("hunt_targets.json") {}

int HuntTargetManager::getHuntTargetIdForVegeBonusShareRandomly() {
    std::vector<int> caught;
    for (const HuntTarget* target : getAllResources())
        if (target->didGet()) caught.push_back(target->getId());
    if (caught.empty()) return 1;
    // The remainder keeps the index inside the list: with 3 caught animals, a draw of 50 gives
    // index 2.
    return caught[RandManager::getInstance()->generate(0, 100) % caught.size()];
}

}  // namespace dov
