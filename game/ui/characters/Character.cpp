/*
 * Loads the chef's animation, the common one or that of the costume worn now. Both go with the
 * same JSON file.
 */
#include "game/ui/characters/Character.h"

#include "engine/base/Format.h"
#include "game/core/CostumeManager.h"

namespace dov {

bool Character::init(bool costume) {
    const int worn = costume ? CostumeManager::getInstance()->getCurrentCostumeIdForChef() : 0;
    return SACBase::init(
        costume ? format("animation/sac/chef_costume_%d.sam", worn) : "animation/sac/Character_common.sam",
        "json/swf/character_1001.json");
}

}  // namespace dov
