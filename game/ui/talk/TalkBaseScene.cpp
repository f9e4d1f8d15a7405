/*
 * Runs a talk page by page on a stage with a background, figures and a text box. After the
 * transition `proceed` brings in the page's figures, each of the three places reports to
 * `arrived`, and the last one opens the page. When the player taps on, the text box calls
 * `closePage`, which hides the speaker's balloon, moves `talkManager` to the next page and comes
 * back to `proceed`, or calls `end` after the last page. `ended` keeps steps that are still under
 * way from opening another page.
 */
#include "game/ui/talk/TalkBaseScene.h"

#include "engine/graphics/Pictures.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/services/SNSManager.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/CharacterMain.h"
#include "game/ui/characters/CharacterSlaughter.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/Shake.h"
#include "game/ui/talk/TextBox.h"

namespace dov {
namespace {

constexpr const char* view = "images/illust_bg_talk_home_1.png";
constexpr const char* floor = "images/talk_base.png";
constexpr kit::Skin titleSkin{"images/talk_title.png", {0, 0, 98, 80}, {51, 0, 2, 80}};
constexpr Size titleSize{352, 80};
constexpr Vec2 titleAt{332, 1035};
constexpr Vec2 titleTextAt{181, 38};
constexpr float titleFont = 32;
constexpr float titleRoom = 270;
constexpr Vec2 photoButtonAt{563, 1036};
constexpr float textBoxAboveBottom = 20;

constexpr float walkSeconds = 2;
constexpr int fromLeft = 10;
constexpr int fromRight = 20;
constexpr float shakeStrengths[] = {0, 5, 15, 30};

}  // namespace

void routes::preloadTalk() { pictures::preload({view, floor}); }

bool TalkBaseScene::init(const std::string& scriptFile, const std::string& positionFile, int talkId) {
    if (!BaseScene::init()) return false;
    background = kit::picture(this, view, {});
    Sprite* const ground = kit::picture(this, floor, {});
    titlePlate = kit::nineSlice(this, titleSkin, titleSize, titleAt);
    const ref<TextBox> box = TextBox::create();
    if (!background || !ground || !titlePlate || !box) return false;

    const float top = visibleOrigin.y + visibleSize.height;
    background->setPosition(visibleCenter.x, top - background->size().height / 2);
    ground->setPosition(visibleCenter.x, ground->size().height / 2);
    textBox = box;
    textBox->setPosition(ground->size().width / 2, textBox->size().height / 2 + textBoxAboveBottom);
    ground->addChild(textBox);
    titleLabel = kit::text(titlePlate, "", titleTextAt, titleFont);
    photoButton = kit::pictureButton(this, "images/talk_btn_photo.png", photoButtonAt, [] {
        SoundManager::playSECamera(false);
        SNSManager::getInstance()->postScreenShot("screen_shot");
    });
    if (photoButton) photoButton->setAllowContinuousTap(true);

    talkManager.init(scriptFile, positionFile, talkId);
    touch().began = [](const Touch&) { return true; };
    touch().ended = [this](const Touch&) { textBox->touchEvent(); };
    return true;
}

void TalkBaseScene::setTitle(const std::string& title) {
    // The size is set back first, because `shrinkWidth` may have made it smaller for an earlier
    // title.
    titleLabel->setFontSize(titleFont);
    titleLabel->setText(title);
    FontUtils::shrinkWidth(titleLabel, titleRoom);
}

void TalkBaseScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    if (std::exchange(hasBegun, true)) return;  // back from a scene above this one
    // A talk without pages ends at once, so `proceed` can follow the pointer without a check.
    if (talkManager.getCurrentPageData()) {
        begin();
    } else {
        end();
    }
}

void TalkBaseScene::proceed() {
    const TalkData& page = *talkManager.getCurrentPageData();
    // All three places are counted before the first is handled. A figure that needn't walk arrives
    // within the loop, and a count raised one by one would reach 0 before the others had come.
    onTheirWay = static_cast<int>(std::size(page.charas));
    int place = 0;
    for (const TalkData::Chara& wanted : page.charas) bringChara(++place, wanted);
}

void TalkBaseScene::bringChara(int place, const TalkData::Chara& wanted) {
    SACBase* const standing = chara(place);
    // `putChara` tags each figure with its id, so the same figure in the same place stays and at
    // most changes its animation; a new `position` or `dir` for it isn't applied.
    if (standing && standing->tag() == wanted.id) {
        if (standing->HasSection(wanted.anim) && standing->getCurrentLabel() != wanted.anim)
            standing->playSection(wanted.anim, true);
        return arrived();
    }
    SACBase* const figure = putChara(place, wanted);
    // An empty place arrives too, as the count would otherwise never reach 0.
    if (!figure || !wanted.entryEffect) return arrived();
    walkIn(figure, wanted.entryEffect);
}

ref<SACBase> TalkBaseScene::makeChara(int id) const {
    switch (id) {
        case 1001:
            return Character::create(changeCostume);
        case 1002:
            return Dog::create(changeCostume);
        case 1003:
            return SACBase::create("animation/sac/vidazo.sam", "json/swf/character_1003.json");
        case 1004:
            return CharacterSlaughter::create();
        case TalkData::nobody:
            return nullptr;
        default:
            return CharacterMain::create(id);
    }
}

SACBase* TalkBaseScene::putChara(int place, const TalkData::Chara& wanted) {
    SACBase*& standing = charas[place - 1];
    if (standing) standing->removeFromParent();
    const ref<SACBase> figure = makeChara(wanted.id);
    // Also stored when null, so that the place doesn't keep a pointer to the removed figure.
    standing = figure;
    if (!figure) return nullptr;
    const Vec2 feet = talkManager.getCharaPosition(wanted.position);
    figure->setFlippedX(wanted.dir == 1);
    figure->setAnchor({0.5f, 0});
    figure->setPosition(feet);
    // Figures lower on the background are nearer and cover those behind: on one 1000 high, feet at
    // 100 give order 100 and feet at 200 give 50. The limit of 1 avoids a division by 0 for an
    // unknown position, which gives the point 0, 0.
    const float nearness = background->size().height / std::max(1.0f, feet.y);
    background->addChild(figure, static_cast<int>(nearness * 10), wanted.id);
    figure->playSection(wanted.anim, true);
    return figure;
}

void TalkBaseScene::walkIn(SACBase* figure, int entryEffect) {
    // Kept before the figure is moved off the stage, as this is where the walk ends. With any
    // other effect number the figure starts at its mark.
    const Vec2 mark = figure->position();
    const float width = figure->size().width;
    if (entryEffect == fromLeft) figure->setPosition(-width, mark.y);
    if (entryEffect == fromRight) figure->setPosition(background->size().width + width, mark.y);
    const auto arrive = [this, figure] {
        figure->playSection("wait", true);
        arrived();
    };
    // The dog takes a distance instead of a goal: for a mark on the stage it is positive from the
    // left and negative from the right.
    if (auto* const dog = dynamic_cast<Dog*>(figure))
        return dog->runAnimation(arrive, walkSeconds, mark.x - dog->position().x);
    const char* const gait = figure->HasSection("run") ? "run" : "walk";
    if (figure->HasSection(gait)) figure->playSection(gait, true);
    figure->run(sequence(moveTo(walkSeconds, mark), call(arrive)));
}

void TalkBaseScene::arrived() {
    if (--onTheirWay == 0 && !ended) openPage(*talkManager.getCurrentPageData());
}

void TalkBaseScene::openPage(const TalkData& page) {
    if (page.se) SoundManager::getInstance()->playSEById(page.se);
    if (page.shake) shake(page.shake);
    if (SACBase* const speaker = speakerWithBalloon()) speaker->showTextBalloon();
    textBox->showText(talkManager.getCurrentTalkingChara().name, page.text, [this] { closePage(); });
}

void TalkBaseScene::closePage() {
    const auto goOn = [this] {
        if (ended) return;
        // Asked before moving on, since `proceedPage` stays on the last page and `proceed` would
        // show it again.
        if (talkManager.isEnd()) return end();
        talkManager.proceedPage();
        proceed();
    };
    SACBase* const speaker = speakerWithBalloon();
    if (speaker) {
        speaker->hideTextBalloon(goOn);
    } else {
        goOn();
    }
}

SACBase* TalkBaseScene::speakerWithBalloon() const {
    const TalkData& page = *talkManager.getCurrentPageData();
    const TalkData::Chara* const speaker = page.speaker();
    return speaker && speaker->position != TalkData::nobody ? chara(page.speakerId) : nullptr;
}

void TalkBaseScene::shake(int level) {
    // Level 2 gives 15; a level outside the table gives 0 instead of reading past its end.
    const float strength = level >= 0 && level < 4 ? shakeStrengths[level] : 0;
    run(Shake::create(0.4f, {strength, strength}));
}

void TalkBaseScene::end() {
    // The flag is set before `endEvent` runs, so a second call, even from within it, does nothing.
    if (!std::exchange(ended, true)) endEvent();
}

void TalkBaseScene::endEvent() { circleTo(routes::home(), 2.0f); }

}  // namespace dov
