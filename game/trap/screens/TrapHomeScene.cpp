/*
 * Runs the trap screen: it shows the installed trap either waiting or ready to be checked, and
 * plays the check after a tap. setTrapStatus rebuilds the changing nodes and picks one of the two
 * views. The check is a chain in which the end of each section of the trap's animation calls the
 * next step, from startTrapCheckAnimation to showPopup. `phase` only moves forward, from idle
 * through checking to settled, and leaving or rebuilding is possible only while idle. showPopup
 * pays the result, and the scene is then replaced by a new one.
 */
#include "game/trap/screens/TrapHomeScene.h"

#include <utility>

#include "engine/base/Format.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/tables/Layout.h"
#include "game/home/screens/visitors/Sparrow.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"
#include "game/trap/screens/TrapHistoryLayer.h"
#include "game/trap/screens/TrapItem.h"
#include "game/trap/screens/TrapLight.h"
#include "game/trap/screens/TrapOnomatope.h"
#include "game/trap/screens/TrapRareEventPopup.h"
#include "game/trap/screens/TrapSelectScene.h"
#include "game/trap/screens/TrapStatusPanel.h"
#include "game/trap/screens/TrapSuccessPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemClear.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/LeafLayer.h"
#include "game/ui/effects/Smoke.h"

namespace dov {
namespace {

constexpr Vec2 clearingPlace{426, 871};
constexpr Vec2 basePlace{426, 305};
constexpr Vec2 statusPlace{425, 373};
constexpr Vec2 shadowPlace{426, 716};
constexpr Vec2 trapPlace{426, 863};
constexpr Vec2 bubblePlace{428, 954};
constexpr Vec2 bubbleCaption{115, 40};
constexpr Vec2 catchPlace{426, 837};
constexpr Vec2 historyPlace{299, 203};
constexpr Vec2 changePlace{552, 203};
constexpr Vec2 homePlace{177, 47};
constexpr Vec2 homeCaption{63, 37};
constexpr Vec2 notePlace{544, 55};

// The order from back to front. The dimming lies above the status panel and the two list buttons
// but below the home button, which therefore stays bright and usable while a check is due.
enum Depth { ofLand, ofStatus, ofButtons, ofShadow, ofLight, ofTrap, ofWords, ofDim, ofHomeButton, ofLeaves };

constexpr kit::ButtonLook buttonLook =
    kit::green(244, 32).withFile("images/common_btn_green.png").repeating();
constexpr Color dim{0, 0, 0, 100};

/// Puffs of smoke around a catch as it lands; positions are fractions of its size.
constexpr struct {
    Vec2 at;
    float startScale;
} puffs[] = {{{0.5f, 0.5f}, 0.4f}, {{0.3f, 0.3f}, 0.1f}, {{0.35f, 0.1f}, 0.3f}, {{0.6f, 0.15f}, 0.2f}};

// Takes the place of the rare event's target id when the picture and the position of the voice are
// looked up.
constexpr int snakePictureId = 1000;
/// A time limit in seconds, because the player can't leave the scene during a check.
constexpr double longestCheck = 15;

/// Lets something fall onto the trap's place and bounce.
void dropIn(Node& found, std::function<void()> landed) {
    constexpr float height = 50;
    constexpr Vec2 rebound{0, 20};
    // The anchor is at the bottom edge, so the squash to 0.6 of the height presses the node down
    // onto the ground instead of shrinking it around its middle.
    found.setAnchor({0.5f, 0});
    // The node starts 50 above its final place and ends centred on catchPlace. With a height of
    // 200 its bottom edge starts at 837 + 50 - 100 = 787 and lands at 737, so its middle is at
    // 837.
    found.setPosition(catchPlace + Vec2{0, height - found.size().height / 2});
    found.setOpacity(0);
    found.run(sequence(together(moveBy(0.1f, {0, -height}), fadeIn(0.05f)), scaleTo(0.1f, 1, 0.6f),
                       together(scaleTo(0.1f, 1), moveBy(0.1f, rebound)),
                       moveBy(0.3f, -rebound).ease(ease::bounceOut), call(std::move(landed))));
}

std::string getHuntTargetCommentRandomly() {
    const std::string comments[] = {LocalizedString("trap_scene_voice1", "こんなはずじゃ..."),
                                    LocalizedString("trap_scene_voice2", "油断した..."),
                                    LocalizedString("trap_scene_voice3", "やられた...")};
    // The remainder turns the roll into an index from 0 to 2; a roll of 50, for example, picks the
    // last comment.
    return comments[RandManager::getInstance()->generate(0, 100) % std::ssize(comments)];
}

void showVegetables(const Trap& trap, std::function<void()> closed) {
    const auto& [food, num] = trap.getVegetableData();
    // Translations must keep %s before %d, because the food's name is passed before its number.
    const std::string body = LocalizedString("trap_scene_vege_get_body",
                                             "罠には獲物は\nかかっていなかった・・・\n代わりに%sを%d獲得！");
    AlertView::showMessageBox(LocalizedString("trap_scene_vege_get_title", "残念..."),
                              format(body, FoodManager::getInstance()->getFood(food)->getName(), num),
                              [closed = std::move(closed)](int) { closed(); });
}

}  // namespace

ref<Scene> routes::traps() { return Scene::with<TrapHomeScene>(); }

TrapHomeScene::TrapHomeScene() { CrashlyticsUtils::logClassName(this); }

bool TrapHomeScene::init() {
    if (!BaseScene::init()) return false;
    SoundManager::playBGMHome(false);
    kit::picture(this, "images/illust_bg_trap_1.png", clearingPlace);
    base = kit::picture(this, "images/hunt_trap_base.png", basePlace);
    kit::text(this, LocalizedString("trap_scene_check_time", "※罠チェック時間\n【8時・12時・17時・21時】"),
              notePlace, 24);
    showStatusHeader(false);
    // The buttons and the base must exist before setTrapStatus, which switches the buttons on or
    // off and may measure the base for the dimming.
    addButtons();
    addChild(LeafLayer::create(2), ofLeaves);
    setTrapStatus();
    // This event comes when the message about a newly installed trap is closed.
    on(events::alertCallback, [this] {
        // A rebuild after the tap would remove the trap whose sections drive the check, so
        // messages are ignored in the other phases.
        if (phase == Phase::idle) setTrapStatus();
    });
    // A check hour may pass while the scene is open or the game is in the background.
    on(events::secTick, [this] {
        // Without the test of isDue, the view would be rebuilt every second for as long as the
        // trap waits to be checked, and its animations would start over each time.
        if (phase == Phase::idle && !isDue && TrapManager::didPassedTrapTerm()) setTrapStatus();
    });
    return true;
}

void TrapHomeScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    explainOnce(TutorialManager::traps);
}

void TrapHomeScene::addButtons() {
    Node* const buttons = kit::add(this, Node::create(), {}, ofButtons);
    historyButton = kit::button(buttons, buttonLook, LocalizedString("trap_scene_history", "履歴"),
                                historyPlace, [] { TrapHistoryLayer::create()->show(); });
    changeButton = kit::button(buttons, buttonLook, LocalizedString("trap_scene_change", "罠を変更"),
                               changePlace, [] { TrapSelectScene::create()->show(); });
    homeButton =
        kit::button(kit::add(this, Node::create(), {}, ofHomeButton),
                    kit::plain("images/common_btn_back.png").closing(), "", homePlace, [this] { backKey(); });
    kit::text(homeButton, LocalizedString("trap_scene_back", "ホーム"), homeCaption,
              {.size = 22, .spacing = -1.1f});
}

// The trap and its state

template <class Piece>
Piece* TrapHomeScene::addPassing(const ref<Piece>& piece, Vec2 at, int z) {
    // The piece is remembered so that the next setTrapStatus can remove it. A null piece is not
    // stored, so the loop there needs no test.
    if (piece) passing.emplace_back(piece);
    return kit::add(this, piece, at, z);
}

// Throws away the pieces of the previous state and builds those of the current one. Without an
// installed trap only the status panel is shown.
void TrapHomeScene::setTrapStatus() {
    for (const ref<Node>& piece : std::exchange(passing, {})) piece->removeFromParent();
    const Trap* const trap = TrapManager::getInstance()->getCurrentTrap();
    isDue = trap && TrapManager::didPassedTrapTerm();
    // While a result is due, the trap can't be exchanged, because installing another one would
    // discard the catch.
    historyButton->setEnabled(!isDue);
    changeButton->setEnabled(!isDue);
    addPassing(TrapStatusPanel::create(trap), statusPlace, ofStatus);
    if (!trap) return;
    shadow = addPassing(Sprite::create("images/hunt_trap_shadow.png"), shadowPlace, ofShadow);
    trapItem = addPassing(TrapItem::create(trap->getId()), trapPlace, ofTrap);
    if (!trapItem) return;
    if (isDue) {
        makeTrapCheckView();
    } else {
        makeWaitingView();
    }
}

void TrapHomeScene::makeWaitingView() {
    bubble = addPassing(Sprite::create("images/hunt_trap_bg_popup.png"), bubblePlace, ofLand);
    kit::text(bubble,
              LocalizedString("trap_scene_check_next", "次回チェック: ") + TrapManager::getNextTrapTimeStr(),
              bubbleCaption, 20, colors::white);
}

// Builds the view for a due trap: a hopping bubble, a dimmed lower part, the rustling word and an
// area to tap. The player's tap on that area starts the check.
void TrapHomeScene::makeTrapCheckView() {
    bubble = addPassing(Sprite::create("images/hunt_trap_popup_check.png"), bubblePlace, ofLand);
    bubble->run(sequence(jumpBy(0.25f, {}, 30, 1), delay(1)).forever());
    // The layer is placed by its corner and the base by its centre, so half the base's size is
    // subtracted to make them cover the same area.
    addPassing(ColorLayer::create(dim, base->size()), basePlace - base->size().center(), ofDim);
    trapItem->playSection("check_wait", true);
    TrapOnomatope* const rustling = addPassing(TrapOnomatope::create(), {}, ofWords);
    rustling->startAnimation();
    onomatope = rustling;
    // The tap area has the size of the trap and hangs on a passing node, so it disappears with the
    // next rebuild. A waiting trap has no such area and can't be tapped.
    kit::addItem(addPassing(Node::create(), {}, ofWords),
                 MenuItemClear::create(trapItem->size(), [this](MenuItem&) { startTrapCheckAnimation(); }),
                 trapPlace);
}

// Checking the trap

TrapHomeScene::Outcome TrapHomeScene::checkTrapResult() {
    // The target id is looked at only when there is a catch; without one, the outcome is `nothing`
    // whatever id is stored.
    if (!TrapManager::checkTrapResult()) return Outcome::nothing;
    return TrapResultData::getInstance()->getTargetId() == TrapRareTargetId ? Outcome::rareEvent
                                                                            : Outcome::caught;
}

int TrapHomeScene::shownTargetId() const {
    return outcome == Outcome::rareEvent ? snakePictureId : TrapResultData::getInstance()->getTargetId();
}

void TrapHomeScene::startTrapCheckAnimation() {
    // Further taps during the check end here, so the animation and its timers start only once.
    if (phase != Phase::idle) return;
    phase = Phase::checking;
    // This outcome only selects what the animation shows. showPopup determines it again before it
    // pays.
    outcome = checkTrapResult();
    SoundManager::pauseBGM();
    SoundManager::playSE("sounds/6_se_select.mp3");
    onomatope->removeFromParent();
    bubble->setVisible(false);
    homeButton->setEnabled(false);
    timers().every("seBushKey", 0.3, [] {
        for (int i = 0; i < 2; ++i) SoundManager::playSE("sounds/8_se_bush.mp3");  // twice is louder
    });
    // If a section's end is never reported, this timer still leads to the payment. Whichever of
    // the timer and the last section comes second is turned away in showPopup.
    timers().once("longestCheck", longestCheck, [this] { showPopup(); });
    trapItem->playSection("check_start", [this] { showLight(); });
}

void TrapHomeScene::showLight() {
    timers().cancel("seBushKey");
    // The light is only decoration: if it can't be created, the trap's own section still carries
    // the check on.
    if (TrapLight* const light = kit::add(this, TrapLight::create(), clearingPlace, ofLight))
        light->playSection("start", false);
    trapItem->playSection("check_light", [this] { showItemAnimation(); });
}

void TrapHomeScene::showItemAnimation() {
    if (outcome == Outcome::nothing) {
        dropSparrow();
    } else {
        dropCatch();
    }
    // The next step waits for the trap's section, not for the fall, so it also follows when the
    // sparrow could not be created.
    trapItem->playSection("check_hunttarget", [this] { showVoice(); });
}

void TrapHomeScene::dropCatch() {
    SoundManager::playSETrapTargetFall(false);
    Sprite* const animal =
        kit::picture(this, format("images/illust_hunttarget_catch_%d.png", shownTargetId()), {});
    animal->setZ(ofTrap);
    dropIn(*animal, [animal] {
        const Size size = animal->size();
        // The puffs are placed on landing from the animal's own size: on a picture of 200 by 100,
        // the one at {0.3, 0.3} appears at {60, 30}.
        for (const auto& [at, startScale] : puffs)
            Smoke::puff(*animal, {at.x * size.width, at.y * size.height}, startScale, 2, 0.3f);
    });
}

void TrapHomeScene::dropSparrow() {
    shadow->setVisible(false);
    Sparrow* const sparrow = kit::add(this, Sparrow::create(), {}, ofTrap);
    if (!sparrow) return;
    // The distance from catchPlace to one sparrow's width beyond the right edge, covered in two
    // equal hops. With a visible width of 852 from 0 and a sparrow 100 wide it is 852 + 100 - 426
    // = 526, or 263 a hop, and the bird ends fully outside the screen.
    const float way = visibleOrigin.x + visibleSize.width + sparrow->size().width - catchPlace.x;
    dropIn(*sparrow, [sparrow, way] {
        SoundManager::playSESparrow(false);
        sparrow->playSection("doubleJump", true);
        const Act hop = jumpBy(0.35f, {way / 2, 0}, 20, 1).ease(ease::expoInOut);
        sparrow->run(sequence(hop, delay(0.2f), hop));
    });
}

void TrapHomeScene::showVoice() {
    // The section is started before the outcome is tested, because its end leads to showConfetti
    // even when there is no animal to speak.
    trapItem->playSection("check_voice", [this] { showConfetti(); });
    if (outcome == Outcome::nothing) return;
    const Vec2 at =
        layout::point(layout::read("json/trap_voice.json")[format("hunttarget_%d", shownTargetId())]);
    kit::bitmapText(this, getHuntTargetCommentRandomly(), at, "fonts/animalVoice.fnt")->setZ(ofWords);
}

void TrapHomeScene::showConfetti() {
    // As in showVoice, this comes before the test: without a catch there is no confetti, but the
    // popup must still follow.
    trapItem->playSection("check_confetti", [this] { showPopup(); });
    if (outcome == Outcome::nothing) return;
    SoundManager::playSETrapTargetGet(false);
    ConfettiLayer::throwOn(*this, visibleCenter, ofButtons);
}

void TrapHomeScene::showPopup() {
    // Both the last section and the time limit call this method. The first call settles the check
    // and later ones return, so the result is paid only once.
    if (std::exchange(phase, Phase::settled) == Phase::settled) return;
    // The time limit can strike before showLight has stopped the rustling.
    timers().cancel("seBushKey");
    // All values are read before the payment, which decides the next result. The outcome is determined again,
    // because a check hour may have passed since the tap.
    const Outcome found = checkTrapResult();
    // A trap is surely installed here, since only a tap on one starts the check.
    const Trap& trap = *TrapManager::getInstance()->getCurrentTrap();
    const TrapResultData& result = *TrapResultData::getInstance();
    const int targetId = result.getTargetId();
    // The stored number excludes the trap's bonus: a stored 3 with a bonus of 2 is shown as 5.
    const int count = result.getResultFoodNumWOBonus() + trap.getBonusNum();
    const int weight = result.getResultWeight();
    const bool isBig = result.isBigTarget();
    // When saving fails, no result is announced and the scene just starts afresh.
    if (!TrapManager::getInstance()->saveTrapResult()) return reloadScene();

    // Each popup gets reloadScene as its closing action, because `phase` stays settled and only a
    // new scene accepts another check.
    if (found == Outcome::nothing) return showVegetables(trap, reloadScene);
    if (found == Outcome::rareEvent) return TrapRareEventPopup::create(trap.getDiaNum())->show(reloadScene);
    const ref<TrapSuccessPopup> card = TrapSuccessPopup::create(targetId, count, weight, isBig, trap.getId());
    if (card) {
        card->showOn(getBonusPopupLayer(), reloadScene);
    } else {
        // The result is already saved at this point, so without a card the scene only has to be
        // reloaded.
        reloadScene();
    }
}

// Being static, it can be passed to the popups as a plain function that doesn't refer to this
// scene.
void TrapHomeScene::reloadScene() { fadeTo(routes::traps(), 0.8f); }

void TrapHomeScene::backKey() {
    if (phase == Phase::idle) fadeTo(routes::home(), 0.5f);
}

}  // namespace dov
