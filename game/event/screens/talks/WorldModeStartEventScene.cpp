/*
 * Runs the world mode talk in a full or a brief version and shows a thought balloon with an
 * airplane during part of it. `init` settles the version, `proceed` compares each new page with
 * that version's balloon pages, and `endEvent` switches world mode on.
 */
#include "game/event/screens/talks/WorldModeStartEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/event/WorldModeManager.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/talk/ThoughtBalloon.h"

namespace dov {
namespace {

/// The pages on which the thought balloon appears and disappears.
struct Thought {
    int comes;
    int goes;
};
constexpr Thought inFullTalk{13, 15};
constexpr Thought inBriefTalk{4, 6};
constexpr Vec2 thoughtAt[] = {{507, 292}, {473, 331}, {441, 450}};

}  // namespace

ref<Scene> routes::worldModeStory(int part) { return Scene::with<WorldModeStartEventScene>(part); }

WorldModeStartEventScene::WorldModeStartEventScene() { CrashlyticsUtils::logClassName(this); }

bool WorldModeStartEventScene::init(int wanted) {
    talk = wanted;
    // `fitting` is only a request: it becomes `full` while the tutorial for the first extra order
    // is still due, otherwise `brief`. The result also selects the talk in the text table, so it
    // must be settled before the base `init`.
    if (wanted == fitting)
        talk =
            TutorialManager::shouldShowUnlockTutorial(TutorialManager::firstExtraOrder, true) ? full : brief;
    setChangeCostume(true);
    return EventTalkScene::init("world_mode_unlock_event_text_data.json", talk,
                                LocalizedString("world_mode_start_event_scene_title", "海外へGO!"),
                                Mood::cheerful);
}

void WorldModeStartEventScene::proceed() {
    // The base turns the page first, so the number read below is that of the new page. In the full
    // talk the balloon comes on page 13, stays through 14 and starts to fade on 15.
    EventTalkScene::proceed();
    const Thought& thought = talk == full ? inFullTalk : inBriefTalk;
    const int page = talkManager.getCurrentPageData()->page;
    if (page == thought.comes) showBalloon();
    if (page == thought.goes) hideBalloon();
}

void WorldModeStartEventScene::showBalloon() {
    const std::vector<std::string> airplane{"images/talk_tutorial_img_airplane.png"};
    balloon = kit::add(background, ThoughtBalloon::create(thoughtAt, airplane), {});
}

void WorldModeStartEventScene::hideBalloon() {
    // Nothing to hide if the balloon was never shown or is already fading.
    if (!balloon) return;
    // Lets the fade reach the balloon's child nodes too.
    balloon->cascadeOpacityToAll();
    // The member is cleared at once, while the node lives on until its fade of 0.4 has run and it
    // removes itself.
    std::exchange(balloon, nullptr)->run(sequence(fadeOut(0.4f), removeSelf()));
}

void WorldModeStartEventScene::endEvent() {
    // Comes before the base ends the talk, so whatever follows finds world mode on.
    WorldModeManager::startWorldMode();
    EventTalkScene::endEvent();
}

}  // namespace dov
