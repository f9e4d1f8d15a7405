/*
 * Plays the serving of a dish as a chain of timers: smoke after 1.58 s, and the dish 0.4 s later,
 * at about 1.98 s. `served` belongs to the "serve" section and does not wait for this chain.
 */
#include "game/ui/characters/CharacterMission.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/ui/effects/Smoke.h"

namespace dov {

bool CharacterMission::init(int dish) {
    foodId = dish;
    return SACBase::init("animation/sac/character_mission.sam", "json/swf/character_1001_mission.json");
}

void CharacterMission::startServeAnimation(std::function<void()> served) {
    playSection("serve", std::move(served));
    timers().once("showfood", 1.58, [this] { showSmoke(); });
}

void CharacterMission::showSmoke() {
    // Fractions of the figure's size
    constexpr Vec2 places[] = {{0.67f, 0.5f}, {0.72f, 0.35f}, {0.87f, 0.55f}, {0.92f, 0.4f}};
    for (const Vec2 place : places)
        Smoke::puff(*this, {size().width * place.x, size().height * place.y}, 0, 0.3f, 0.3f, {0.5f, 0.1f});
    timers().once("addFood", 0.4, [this] { showDish(); });
}

void CharacterMission::showDish() {
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    const ref<Sprite> dish = Sprite::create(format("images/illust_food_s_%d.png", foodId));
    // Without a picture the serving goes on, with the sound but no dish.
    if (!dish) return;
    dish->setScale(0.6571429f);
    dish->setPosition(153, 103);
    addChild(dish);
    // The offset is zero, so the dish hops three times on the spot.
    dish->run(jumpBy(0.5f, {}, 10, 3));
}

}  // namespace dov
