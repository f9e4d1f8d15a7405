/*
 * Plays a talk over one background and changes the picture as the pages turn. On each page,
 * proceed() reads a state number and two words, and changeState() runs a transition only when the
 * number differs from the stored one. darken() and showMeat() work as a pair on the same sprites:
 * the second undoes or hides what the first tinted. The dark layer, the notice and the close-up
 * can vanish earlier than the scene, so they are held weakly and tested before use. endEvent()
 * then leads through the reward popups to the home.
 */
#include "game/hunt/screens/results/SlaughterScene.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/tables/Layout.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/screens/results/HuntEventSuccessPopup.h"
#include "game/restaurant/screens/rewards/NewHuntBonusPopup.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/characters/SACBase.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

// Depth and positions on the background
constexpr int aboveTheDark = 1;
constexpr Vec2 stringAt{435, 527};
constexpr Vec2 shadowAt{428, 158};
constexpr Vec2 noticeAt{264, 628};
constexpr Vec2 deskAt{426, 236};
constexpr Vec2 meatAt{427, 321};
// The meat starts at meatAt minus this, {427, 371}, and the jump by {0, -50} lands it on meatAt,
// {427, 321}.
constexpr Vec2 meatDrop{0, -50};
constexpr Vec2 firstWordEnd{0, 450};
constexpr Vec2 secondWordEnd{80, 400};

// Positions in the window
constexpr Vec2 skipAt{624, 492};
constexpr Vec2 skipCaptionAt{68, 23};  // on the button
constexpr Vec2 photoAt{563, 1036};
constexpr Vec2 photoInTheDarkAt{677, 1062};
constexpr Vec2 closeUpAt{426, 766};
constexpr Vec2 commentAt{258, 426};  // on the close-up

constexpr Color dark{48, 43, 38};

// The target must exist in the manager, because the result is dereferenced without a test.
const HuntTarget& targetOf(const HuntRewardData& reward) {
    return *HuntTargetManager::getInstance()->getHuntTarget(reward.getTargetId());
}

// Props lie above the dark layer, so it doesn't cover them. That is why darken() has to tint them
// one by one.
Sprite* addProp(Node* background, const std::string& file, Vec2 at, float scale = 1) {
    Sprite* const prop = kit::picture(background, file, at, scale);
    prop->setZ(aboveTheDark);
    return prop;
}

}  // namespace

ref<Scene> routes::slaughter(const ref<HuntRewardData>& reward) {
    return Scene::with<SlaughterScene>(reward);
}

SlaughterScene::SlaughterScene() { CrashlyticsUtils::logClassName(this); }

bool SlaughterScene::init(ref<HuntRewardData> caught) {
    reward = std::move(caught);
    const int targetId = reward->getTargetId();
    // The reward is stored before this call, and a failure ends init() before any prop is made.
    if (!TalkBaseScene::init("slaughter_event_text_data.json", "json/talk/position_slaughter.json", targetId))
        return false;
    background->setPicture("images/illust_bg_talk_mission.png");
    talkManager.loadAsSlaughterData();
    setTitle(format(LocalizedString("slaughter_scene_title", "%sの解体"), targetOf(*reward).getName()));

    string = addProp(background, "images/talk_slaughter_string.png", stringAt);
    shadow = addProp(background, "images/talk_slaughter_shadow.png", shadowAt);
    // One name serves twice: target 3 gives the picture images/illust_hunttarget_hang_3.png and
    // the key illust_hunttarget_hang_3 in the position table.
    const std::string hung = format("illust_hunttarget_hang_%d", targetId);
    animal = addProp(background, "images/" + hung + ".png",
                     layout::point(layout::read("json/talk/position_slaughter_hunttarget.json")[hung]));

    kit::menu(this)->setZ(10);  // in front of the close-up
    MenuItemFile* const skip =
        kit::pictureButton(this, "images/talk_slaughter_btn_skip.png", skipAt, [this] { end(); });
    kit::text(skip, LocalizedString("slaughter_scene_skip", "スキップ>>"), skipCaptionAt,
              {.size = 20, .color = colors::white, .spacing = -1.5f});
    SoundManager::playBGM("sounds/3_bgm_hunt.mp3", 3, false);
    return true;
}

// The base step runs first, so the page read below is the one that is current after it.
void SlaughterScene::proceed() {
    TalkBaseScene::proceed();
    // The cast isn't checked at run time. It relies on init() having loaded the talk with
    // loadAsSlaughterData().
    const auto& page = static_cast<const TalkDataSlaughter&>(*talkManager.getCurrentPageData());
    changeState(page.scene);
    addOnomatope(page.onomatope1, firstWordEnd);
    addOnomatope(page.onomatope2, secondWordEnd);
}

void SlaughterScene::changeState(int next) {
    // Stores the new state and stops if it equals the old one. With pages 1, 1, 2, 2, 3 the scene
    // darkens once, on the third page, and the first page changes nothing because the state starts
    // as hanging.
    if (std::exchange(state, next) == next) return;
    if (next == darkened) darken();
    if (next == closeUp) showCloseUp();
    // The picture is missing if no page has shown the close-up. After the fade it removes itself.
    if (next == closeUpFading && closeUpPicture) closeUpPicture->run(sequence(fadeOut(0.5f), removeSelf()));
    if (next == finished) showMeat();
}

void SlaughterScene::darken() {
    titlePlate->setVisible(false);
    photoButton->setPosition(photoInTheDarkAt);
    // The layer starts with alpha 0 so that it can fade in. The tints below take effect at once.
    darkLayer = kit::add(background, ColorLayer::create(Color{dark.r, dark.g, dark.b, 0}), {});
    darkLayer->run(fadeIn(0.3f));
    animal->setColor(colors::black);
    string->setColor(dark);
    shadow->setColor(dark);
    tintCharas(colors::black);
    notice = kit::text(background, LocalizedString("slaughter_scene_annotation", "※自主規制中..."), noticeAt,
                       30, colors::white);
    notice->setZ(aboveTheDark);
}

void SlaughterScene::showCloseUp() {
    SoundManager::playSESlaughterZoom(false);
    // The close-up belongs to the scene, not to the background, so it covers the background with
    // all its props.
    Sprite* const picture = kit::picture(
        this, format("images/illust_hunttarget_slaughter_%d.png", reward->getTargetId()), closeUpAt);
    kit::bitmapText(picture, targetOf(*reward).getSlaughterComment(), commentAt, "fonts/slaughterVoice.fnt")
        ->setSpacing(-7.6f);
    // Called once the comment is attached, so that the text fades in together with the picture.
    picture->cascadeOpacityToAll();
    picture->setOpacity(0);
    picture->run(fadeIn(0.3f));
    closeUpPicture = picture;
}

void SlaughterScene::showMeat() {
    SoundManager::playSESlaughterFinish(false);
    titlePlate->setVisible(true);
    photoButton->setPosition(photoAt);
    // Both are empty if the talk reached this state without darkening first.
    for (const weak<Node>& part : {notice, darkLayer}) {
        if (part) part->removeFromParent();
    }
    string->setVisible(false);
    animal->setVisible(false);
    // White is the neutral tint and brings back the picture's own colours. The string and the
    // animal stay dark, since they are hidden.
    shadow->setColor(colors::white);
    tintCharas(colors::white);
    if (SACBase* const butcher = chara(1)) butcher->playSection("happy", false);

    addProp(background, "images/talk_slaughter_desk.png", deskAt);
    // Four hops of height 10 in 0.7 seconds, while the meat sinks to its place on the desk.
    addProp(background, kit::foodFile(targetOf(*reward).getFoodId()), meatAt - meatDrop, 0.9f)
        ->run(jumpBy(0.7f, meatDrop, 10, 4));
    ConfettiLayer::throwOn(*this, visibleCenter, size());
}

void SlaughterScene::tintCharas(Color color) {
    for (const int place : {1, 2, 3}) {
        // A place without a character gives null and is skipped.
        SACBase* const figure = chara(place);
        if (!figure) continue;
        figure->setColorChangeEnabled(true);
        figure->setColor(color);
    }
}

// Lets a word slide in from the right for two seconds and then removes it. The start is the end
// moved right by the window's width: in a window 640 wide with its origin at 0, the first word
// goes from {640, 450} to {0, 450}.
void SlaughterScene::addOnomatope(const std::string& word, Vec2 end) {
    // The talk data writes "0" for no word.
    if (word == "0") return;
    const Vec2 start = end + Vec2{visibleOrigin.x + visibleSize.width, 0};
    Label* const label =
        kit::text(background, word, start, {.size = 40, .color = colors::white, .opacity = 100});
    label->setZ(aboveTheDark);
    label->run(sequence(moveTo(2, end), removeSelf()));
}

// Only levels 2 and 3 add a cutting sound to the base class's shake.
void SlaughterScene::shake(int level) {
    TalkBaseScene::shake(level);
    if (level == 2) SoundManager::playSESlaughterCut1(false);
    if (level == 3) SoundManager::playSESlaughterCut2(false);
}

void SlaughterScene::endEvent() {
    HuntEventSuccessPopup::create(reward, HuntSuccessPopup::SlaughterMeat)
        ->showOn(getBonusPopupLayer(), [this] {
            // A recipe id of 0 means that there is no bonus recipe, so the bonus popup is left
            // out.
            if (reward->getRewardRecipeId() == 0) return moveToHome();
            NewHuntBonusPopup::create(*reward)->show(moveToHome);
        });
}

// Static, so it can be handed to the bonus popup as a plain callback that doesn't need the scene.
// The change of scene is itself a callback of the alert.
void SlaughterScene::moveToHome() {
    HuntEventManager::getInstance()->showPickedItemGetAlert([] { fadeTo(routes::home(), 0.3f); });
}

}  // namespace dov
