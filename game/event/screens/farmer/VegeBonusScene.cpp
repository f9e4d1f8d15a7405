/*
 * Runs one game on the farmer's field: music, field and clock are set up, a countdown plays, and
 * then a timer takes off one second at a time. Meanwhile each pickup event adds to the harvest.
 * When time is up, the harvest goes to the storehouse and then to the result popup.
 */
#include "game/event/screens/farmer/VegeBonusScene.h"

#include "engine/scene/Scene.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/chase/Events.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/HuntGameChaseTimer.h"
#include "game/chase/screens/HuntGameStartCountdown.h"
#include "game/event/screens/farmer/VegeBonusResultPopup.h"

namespace dov {
namespace {

constexpr int farmLook = 1;
constexpr int aboveField = 1;
constexpr char clockTimer[] = "countdown";

}  // namespace

ref<Scene> VegeBonusScene::createScene(const Stage& stage, const std::vector<int>& foodIds) {
    return Scene::with<VegeBonusScene>(stage, foodIds);
}

bool VegeBonusScene::init(const Stage& stage, const std::vector<int>& foodIds) {
    if (!Layer::init()) return false;
    SoundManager::playBGMVegeBonus(false);
    secondsLeft = stage.getLimitTime();
    const auto newField = ChaseStageLayer::create(stage, farmLook, HuntEventManager::solo, foodIds);
    const auto newBadge = HuntGameChaseTimer::create(secondsLeft);
    // Both parts are checked before either is added, so a failure leaves no half-built scene
    // behind.
    if (!newField || !newBadge) return false;
    addChild(field = newField);
    addChild(badge = newBadge, aboveField);
    // The first pickup of a food creates its entry with 0 and raises it to 1.
    on(events::pickupItem, [this](int foodId) { ++harvest[foodId]; });
    return true;
}

void VegeBonusScene::onEnterTransitionDidFinish() {
    Layer::onEnterTransitionDidFinish();
    // The flag lets only the first call start the game; another one would add a second countdown
    // over a running field.
    if (!std::exchange(hasStarted, true)) startGame();
}

void VegeBonusScene::startGame() {
    const ref<HuntGameStartCountdown> countdown = HuntGameStartCountdown::create();
    addChild(countdown, aboveField);
    countdown->startCountdown([this] {
        field->setState(ChaseStageLayer::GAME_STATE::ready);
        // The timer is set up only when the countdown is over, so the countdown costs no playing
        // time. With a limit of 60, the first tick shows 59.
        timers().every(clockTimer, 1, [this] { countDown(); });
    });
}

void VegeBonusScene::countDown() {
    badge->updateTime(--secondsLeft);
    if (secondsLeft < 1) timeover();
}

void VegeBonusScene::timeover() {
    // Without this the next tick would reach timeover again and store the harvest twice.
    timers().cancel(clockTimer);
    field->setState(ChaseStageLayer::GAME_STATE::finished);
    if (!VegeBonusManager::storeHarvest(harvest)) harvest.clear();  // only what was stored is listed
    VegeBonusResultPopup::create(harvest)->show();
}

}  // namespace dov
