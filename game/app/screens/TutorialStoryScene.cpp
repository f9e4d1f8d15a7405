/*
 * Plays one of the two tutorial talks on top of TalkBaseScene. The StoryId given to init selects
 * the talk, the title, the music and the tutorial step that endEvent completes. Only the arrival
 * has extras: begin lets the dog and the chef enter before the first page, and proceed adds a
 * thought balloon on one page.
 */
#include "game/app/screens/TutorialStoryScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/talk/ThoughtBalloon.h"

namespace dov {
namespace {

constexpr int pageOfTheGame = 7;  // on this page the dog imagines animals to hunt
constexpr Vec2 thoughtAt[] = {{587, 292}, {593, 331}, {591, 450}};

}  // namespace

ref<Scene> routes::tutorialStory(Story story) { return Scene::with<TutorialStoryScene>(story); }

TutorialStoryScene::TutorialStoryScene() { CrashlyticsUtils::logClassName(this); }

bool TutorialStoryScene::init(StoryId id) {
    story = id;
    if (!TalkBaseScene::init("tutorial_event_text_data.json", homeStage, static_cast<int>(id))) return false;
    setTitle(story == StoryId::arrival
                 ? LocalizedString("tutorial_story_scene_title1", "ようこそ山奥へ！")
                 : LocalizedString("tutorial_story_scene_title2", "いよいよオープン！"));
    routes::preloadHome();
    return true;
}

void TutorialStoryScene::onEnter() {
    TalkBaseScene::onEnter();
    if (story == StoryId::arrival) {
        SoundManager::playBGM("sounds/3_bgm_hunt.mp3", 3, false);
    } else {
        SoundManager::playBGMHome(false);
    }
}

void TutorialStoryScene::begin() {
    if (story != StoryId::arrival) return proceed();
    // The dog runs in first. Then the chef walks in.
    const TalkData& first = *talkManager.getCurrentPageData();
    SACBase* const chef = putChara(1, first.charas[0]);
    Dog* const dog = dynamic_cast<Dog*>(putChara(2, first.charas[1]));
    // The cast gives null if the second character isn't a dog. The talk then starts without the
    // entrance instead of getting stuck.
    if (!chef || !dog) return proceed();
    // putChara has already placed both at their marks, so these are noted before the two are moved
    // beyond the screen's edges.
    const Vec2 chefMark = chef->position();
    const float dogMark = dog->position().x;
    const float right = visibleOrigin.x + visibleSize.width;
    chef->setPosition(visibleOrigin.x - chef->size().width / 2, chefMark.y);
    dog->setPosition(right + dog->size().width / 2, dog->position().y);

    // Captures by value, because it runs long after begin has returned. The chef waits 0.5 s,
    // walks for 1 s and stands for 0.5 s before the first page opens.
    const auto chefComes = [=, this] {
        dog->playSection("wait", true);
        chef->playSection("walk", true);
        chef->run(sequence(delay(0.5f), moveTo(1, chefMark), call([=] { chef->playSection("wait", true); }),
                           delay(0.5f), call([this] { proceed(); })));
    };
    // The distance is worked out when the dog sets off. It is negative, because the dog starts
    // beyond the right edge and runs to the left.
    dog->run(sequence(delay(0.3f),
                      call([=] { dog->runAnimation(chefComes, 0.5f, dogMark - dog->position().x); })));
}

void TutorialStoryScene::proceed() {
    TalkBaseScene::proceed();
    // Checked after the base class has proceeded, so this looks at the page that is current now.
    if (story != StoryId::arrival || talkManager.getCurrentPageData()->page != pageOfTheGame) return;
    background->addChild(ThoughtBalloon::create(
        thoughtAt,
        std::vector<std::string>{"images/talk_tutorial_img_boar.png", "images/talk_tutorial_img_crow.png",
                                 "images/talk_tutorial_img_rabbit.png"}));
}

void TutorialStoryScene::endEvent() {
    // The step is completed before the base class ends the talk, so whatever follows already finds
    // it done.
    TutorialManager::finishTutorial(story == StoryId::arrival ? TutorialManager::arrivalStory
                                                              : TutorialManager::openingStory);
    TalkBaseScene::endEvent();
}

}  // namespace dov
