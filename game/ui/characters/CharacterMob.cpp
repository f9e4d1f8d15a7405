/*
 * Builds the paths of a guest's animation and layout file from its number; 7, for example, becomes
 * 1.
 */
#include "game/ui/characters/CharacterMob.h"

#include "engine/base/Format.h"

namespace dov {

bool CharacterMob::init(int number) {
    constexpr int last = 5;
    if (number > last) number = 1;
    return SACBase::init(format("animation/sac/character_sub_%d.sam", number),
                         format("json/swf/character_sub_%d.json", number));
}

}  // namespace dov
