/*
 * Loads a character's animation and its JSON file, both chosen by the same number.
 */
#include "game/ui/characters/CharacterMain.h"

#include "engine/base/Format.h"

namespace dov {

bool CharacterMain::init(int number) {
    return SACBase::init(format("animation/sac/character_main_%d.sam", number),
                         format("json/swf/character_%d.json", number));
}

}  // namespace dov
