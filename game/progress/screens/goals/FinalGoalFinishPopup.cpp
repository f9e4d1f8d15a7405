/*
 * Plays the ending as a chain of steps, each started by an action or timer of the one before. Chef
 * and dog walk in, title and desk drop, the first dish appears in smoke, and then the main dishes
 * flicker by on the desk. After the last of them the confetti, the two DishRows and the subtitle
 * start, followed by the reward panel and the "OK" button. `close` reports the tap at once and the
 * end of the popup only after the fade. The steps share `chef`, `dog`, `desk`, `titlePlate` and
 * `dish`, so they work only in this order.
 */
#include "game/progress/screens/goals/FinalGoalFinishPopup.h"

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/progress/screens/goals/DishRow.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/BackKeyBlocker.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Kit.h"
#include "game/ui/ModalLayer.h"
#include "game/ui/Share.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/Smoke.h"

namespace dov {
namespace {

// The order is the order of appearance. `showDishOnDesk` shows the first entry, and `changeDish`
// goes through the other 31.
constexpr int mainDishIds[] = {1001, 1006, 1007, 1035, 1041, 1048, 1050, 1058, 1047, 1053, 1033,
                               1042, 1029, 1030, 1046, 1055, 1061, 1069, 1070, 1071, 1079, 1081,
                               1082, 1084, 1088, 1089, 1095, 1096, 1097, 1099, 1101, 1100};

constexpr Color groundColor{255, 222, 126, 216};
constexpr kit::Skin baseSkin{"images/home_goal_clear_base.png", {0, 0, 5, 21}, {1, 17, 2, 2}};
constexpr Size baseSize{852, 332};
constexpr Vec2 chefAt{247, 545};
constexpr Vec2 dogAt{620, 534};
constexpr float walkSeconds = 1.5f;

// Title, desk, dish, reward and button move by this distance while they appear.
constexpr Vec2 settling{0, -20};
constexpr kit::Skin titleSkin{"images/home_goal_clear_title.png", {0, 0, 164, 88}, {81, 0, 2, 88}};
constexpr Size titleSize{442, 88};
constexpr Vec2 titleAt{422, 895};
constexpr Vec2 titleWordsAt{229, 54};
constexpr Vec2 titleRise{0, 30};
constexpr Vec2 deskAt{431, 616};
// The dish is a child of the desk and moves with it.
constexpr Vec2 dishAt{95, 153};  // relative to the desk

constexpr struct {
    Vec2 share;  // the position, as a fraction of the desk's size
    float endScale;
} puffs[] = {{{0.6f, 1.1f}, 2}, {{0.75f, 0.7f}, 2.3f}, {{0.45f, 0.55f}, 2.2f}, {{0.2f, 0.9f}, 2.2f}};
constexpr Vec2 subtitleAt{430, 816};
constexpr Vec2 shinesAt[] = {{231, 977}, {652, 977}, {175, 856}, {702, 856}, {375, 737}, {510, 707}};
constexpr Vec2 upperRowAt{0, 1056};
constexpr Vec2 lowerRowAt{0, 419};
constexpr float rowSpeed = 150;

constexpr Vec2 rewardBoxAt{339, 216};
constexpr Vec2 rewardHeadingAt{152, 108};
constexpr Vec2 rewardWordsAt{151, 51};
constexpr Vec2 shareAt{594, 214};
constexpr kit::Skin okSkin{"images/common_bonuspopup_btn_bg_ok.png", {0, 0, 106, 88}, {49, 0, 2, 88}};
constexpr Vec2 okAt{426, 84};

enum Depth { onStage = 1, front = 2 };

/// Hides a node, and returns the action that fades it in while it moves by `settling`.
Act prepareDropIn(Node& node, Easing easing) {
    // The hiding takes effect during this call, not when the returned action runs. The opacity has
    // to cascade so that pictures and words on the node fade with it.
    node.cascadeOpacityToAll();
    node.setOpacity(0);
    return together(fadeIn(0.5f), moveBy(0.5f, settling).ease(std::move(easing)));
}

void share() {
    SNSManager::getInstance()->postScreenShot(
        SNSType::Share, ShareTextManager::getInstance()->getFinalGoalAllFinish(), "final_goal_clear");
}

}  // namespace

bool FinalGoalFinishPopup::init() {
    if (!ColorLayer::init(groundColor)) return false;
    swallowTouches(*this);
    addChild(BackKeyBlocker::create());
    // Centring the base on half its own size puts its lower left corner at the popup's origin.
    kit::nineSlice(this, baseSkin, baseSize, baseSize.center());

    chef = kit::add(this, Character::create(false), chefAt, onStage);
    dog = kit::add(this, Dog::create(false), dogAt, onStage);
    // The later steps use both without a check, so the popup must not start with either of them
    // missing.
    if (!chef || !dog) return false;
    const Rect screen{director().visibleOrigin(), director().visibleSize()};
    chef->setFlippedX(true);
    // With the anchor at the bottom middle, a position says where a character stands. Half a width
    // beyond the edge of the screen is then just out of sight.
    chef->setAnchor({0.5f, 0});
    chef->setPosition(screen.x - chef->size().width / 2, chefAt.y);
    dog->setAnchor({0.5f, 0});
    dog->setPosition(screen.right() + dog->size().width / 2, dogAt.y);

    SoundManager::playBGMMeatGet(false);
    run(sequence(delay(0.2f), call([this] { enterCharacters(); })));
    return true;
}

void FinalGoalFinishPopup::enterCharacters() {
    // The dog gets a distance and not a target: `dogAt.x` minus its place beyond the right edge is
    // negative, so it walks left. Its height was already set in `init`.
    dog->runAnimation([this] { dog->playSection("wait", true); }, walkSeconds, dogAt.x - dog->position().x);
    chef->playSection("walk", true);
    // Only the chef's arrival starts the next step; the dog walks for the same 1.5 seconds.
    chef->run(sequence(moveTo(walkSeconds, chefAt), call([this] {
                           chef->playSection("wait", true);
                           putDeskAndTitle();
                       })));
}

void FinalGoalFinishPopup::putDeskAndTitle() {
    titlePlate = kit::nineSlice(this, titleSkin, titleSize, titleAt);
    titlePlate->setZ(front);
    kit::picture(titlePlate, "images/home_goal_clear_title_label.png", titleWordsAt);
    // The title starts at y 895, settles at 875 and is later raised by 30 to 905.
    titlePlate->run(prepareDropIn(*titlePlate, ease::quintOut));

    desk = kit::picture(this, "images/home_goal_clear_desk.png", deskAt);
    desk->setZ(onStage);
    desk->run(sequence(prepareDropIn(*desk, ease::bounceOut), call([this] { showDishOnDesk(); })));
}

void FinalGoalFinishPopup::showDishOnDesk() {
    chef->playSection("serve", false);
    playDogTrick("bark");
    // Leaves 1.8 seconds for the serving and the bark before the dish appears.
    timers().once("show_smoke", 1.8, [this] {
        SoundManager::playSE("sounds/16_se_bonus.mp3");
        dish = kit::food(desk, mainDishIds[dishIndex], dishAt);
        addSmoke();
        dish->run(sequence(prepareDropIn(*dish, ease::bounceOut), delay(0.5f),
                           call([this] { startChangeDish(); })));
    });
}

void FinalGoalFinishPopup::startChangeDish() {
    chef->playSection("wait", true);
    titlePlate->run(moveBy(1.2f, titleRise));
    // One dish is already on the desk, so the timer gets a count of 31, which takes about 1.55
    // seconds at 0.05 each. `changeDish` advances `dishIndex` without a check of its own, and one
    // more call would read past the array.
    timers().every(
        "changeDish", 0.05, [this] { changeDish(); }, static_cast<int>(std::size(mainDishIds)) - 1);
}

void FinalGoalFinishPopup::changeDish() {
    SoundManager::playSE("sounds/6_se_select.mp3");
    dish->setPicture(kit::foodFile(mainDishIds[++dishIndex]));
    // True when `dishIndex` is 31, the last of the 32 entries.
    if (dishIndex + 1 == std::size(mainDishIds)) showAllClearEffect();
}

void FinalGoalFinishPopup::showAllClearEffect() {
    SoundManager::playSENewFood(false);
    chef->playSection("jump", true);
    playDogTrick("drill");
    addSmoke();

    // The subtitle starts at scale 0 and without opacity, and grows while it fades in.
    Sprite* const subtitle = kit::picture(this, "images/home_goal_clear_subtitle_label.png", subtitleAt, 0);
    subtitle->setOpacity(0);
    subtitle->run(together(fadeIn(0.5f), scaleTo(0.5f, 1).ease(ease::bounceOut)));
    ConfettiLayer::throwOn(*this, desk->position(), front);
    startMoveDishes();
    for (const Vec2 at : shinesAt) {
        Sprite* const shine = kit::picture(this, "images/home_goal_clear_flash.png", at, 0);
        shine->setZ(front);
        shine->run(scaleTo(0.5f, 1).ease(ease::backOut));
    }
    timers().once("show_button", 2.3, [this] { showRewardAndButton(); });
}

void FinalGoalFinishPopup::addSmoke() {
    for (const auto& [share, endScale] : puffs) {
        // A share above 1 lies outside the desk: 1.1 puts the puff a tenth of the desk's height
        // above its top.
        const Vec2 at{desk->size().width * share.x, desk->size().height * share.y};
        Smoke::puff(*desk, at, 0, endScale, 0.5f, {0.5f, 0.1f});
    }
}

void FinalGoalFinishPopup::playDogTrick(const char* section) {
    dog->playSection(section, [this] { dog->playSection("wait", true); });
}

/// Splits the dishes at random into two rows. Once one has more than half, the other gets the rest.
void FinalGoalFinishPopup::startMoveDishes() {
    const std::vector<Foods*> dishes = FoodManager::getInstance()->getAllDishes();
    // With 5 dishes `half` is 2, so a row can get 3 at most and the other gets at least 2. From
    // three dishes on, neither row stays empty, which `DishRow::init` would refuse.
    const size_t half = dishes.size() / 2;
    std::vector<int> upper;
    std::vector<int> lower;
    for (const Foods* const food : dishes) {
        const bool goesBelow = upper.size() > half || (lower.size() <= half &&
                                                       RandManager::getInstance()->generate(0, 100) % 2 == 1);
        (goesBelow ? lower : upper).push_back(food->getId());
    }
    // The rows run in opposite directions, the upper one to the left.
    kit::add(this, DishRow::create(std::move(upper), -rowSpeed), upperRowAt);
    kit::add(this, DishRow::create(std::move(lower), rowSpeed), lowerRowAt);
}

void FinalGoalFinishPopup::showRewardAndButton() {
    // Starting 20 points too high cancels the settling, so the positions of box and buttons are
    // where they end up. For title, desk and dish the constants are the start instead: the desk
    // goes from 616 to 596.
    const Vec2 raised = Vec2{} - settling;
    Layer* const reward = kit::add(this, Layer::create(), raised);
    Sprite* const box = kit::picture(reward, "images/home_goal_clear_items_bg.png", rewardBoxAt);
    kit::picture(box, "images/home_goal_clear_items_label.png", rewardHeadingAt);
    kit::text(box, LocalizedString("final_goal_finish_popup_reward", "図鑑にサウンドが\n追加されたよ"),
              rewardWordsAt, {.size = 24, .lineHeight = 26});
    kit::shareButton(reward, shareAt, share);
    reward->run(prepareDropIn(*reward, ease::cubicOut));

    Layer* const button = kit::add(this, Layer::create(), raised);
    kit::okButton(button, okAt, [this] { close(); }, kit::green(484).withSkin(okSkin));
    // `prepareDropIn` runs while the sequence is being put together, so the button is already
    // hidden during the half second of delay.
    button->run(sequence(delay(0.5f), prepareDropIn(*button, ease::cubicOut)));
}

void FinalGoalFinishPopup::close() {
    // The modal layer on top takes the touches during the fade, so that a second tap on "OK"
    // cannot run `close` again.
    addChild(ModalLayer::create(), topmost);
    // Runs before the fade, so what it does is not lost if the game ends during the animation.
    // Both callbacks are optional.
    if (onConfirmed) onConfirmed();
    cascadeOpacityToAll();
    run(sequence(together(fadeOut(0.25f), scaleTo(0.25f, 0.75f)), call([this] {
                     if (callback) callback();
                 }),
                 removeSelf()));
}

}  // namespace dov
