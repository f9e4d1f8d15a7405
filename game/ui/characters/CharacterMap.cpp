/*
 * Puts the dog and the chef on one node, both playing "wait", and lays a shared shadow under them.
 */
#include "game/ui/characters/CharacterMap.h"

#include "engine/base/Format.h"
#include "game/core/CostumeManager.h"
#include "game/core/tables/Layout.h"
#include "game/ui/characters/SACBase.h"
#include "game/ui/characters/Shadow.h"

namespace dov {

bool CharacterMap::init() {
    const CostumeManager& costumes = *CostumeManager::getInstance();
    setAnchor({0.5f, 0.5f});
    for (const std::string& animation :  // the chef stands in front
         {format("animation/sac/dog_map_%d.sam", costumes.getCurrentCostumeIdForDog()),
          format("animation/sac/chef_map_%d.sam", costumes.getCurrentCostumeIdForChef())}) {
        const ref<SACBase> figure = SACBase::create(animation);
        if (!figure) continue;
        figure->playSection("wait", true);
        figure->setPosition(figure->size().center());
        addChild(figure);
        // The last figure that loaded sets the size: the chef, or the dog if the chef is missing.
        setSize(figure->size());
    }
    // Added last, so it needs the order -1 to lie behind the figures.
    addChild(makeShadow(layout::box(layout::read("json/map_characters.json")["shadow"]["default"]), scale()),
             -1);
    return true;
}

}  // namespace dov
