/*
 * Builds two scenes in which figures stand in rows on a green ground: one mixes the kinds of
 * character, the other shows CharacterMain for the numbers 1 to 11. Both hand their finished
 * figures to parade(), which alone decides where they stand and in which order they overlap.
 */
#include "engine/base/Format.h"
#include "engine/scene/ColorLayer.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/CharacterMain.h"
#include "game/ui/characters/CharacterMap.h"
#include "game/ui/characters/CharacterMission.h"
#include "game/ui/characters/CharacterMob.h"
#include "game/ui/characters/CharacterSlaughter.h"
#include "game/ui/characters/Dog.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

ref<Node> parade(const std::vector<ref<Node>>& figures) {
    ref<Node> ground = ColorLayer::create(Color{196, 222, 160});
    constexpr int inRow = 3;
    Vec2 place{230, 40};
    for (size_t i = 0; i < figures.size(); ++i) {
        figures[i]->setAnchor({0.5f, 0});
        figures[i]->setPosition(place);
        // The lower a figure stands, the higher its z: one at y 40 gets 268 more than one at y
        // 308, so the front row covers the row behind it.
        ground->addChild(figures[i], static_cast<int>(ground->size().height - place.y));
        // After the third figure (i + 1) % 3 is 0, so the row at x 230, 425 and 620 is full and
        // the next starts 268 points higher.
        place = (i + 1) % inRow ? place + Vec2{195, 0} : Vec2{230, place.y + 268};
    }
    return ground;
}

GALLERY("characters", [] {
    const ref<Dog> talking = Dog::create(false);
    talking->setFlippedX(true);
    talking->showTextBalloon();
    const ref<Character> chef = Character::create(false);
    chef->showTextBalloon();
    return parade({chef, talking, CharacterMap::create(), Character::create(true), Dog::create(true),
                   CharacterMob::create(2), CharacterMission::create(1001), CharacterSlaughter::create(),
                   CharacterMain::create(1)});
})

GALLERY("story_people", [] {
    std::vector<ref<Node>> people;
    for (int number = 1; number <= 11; ++number) people.push_back(CharacterMain::create(number));
    return parade(people);
})

}  // namespace
}  // namespace dov
