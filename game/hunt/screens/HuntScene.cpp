/*
 * Runs a hunt from the search to the reward, for an outcome that the caller has already chosen.
 * The scene is a chain of steps: a step shows something and leaves its successor in onTap or in
 * the callback of a timer, animation or popup. Taps go to the text box, and proceed() runs the
 * step in onTap. Separate groups of steps serve an animal, the farmer and the rare visitor. They
 * fetch the reward before they show it, and the scene leaves for home or for a chase.
 */
#include "game/hunt/screens/HuntScene.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/chase/StageManager.h"
#include "game/core/UserData.h"
#include "game/event/screens/VegetableGetPopup.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/FarmerWorld.h"
#include "game/hunt/screens/HuntCutinLayer.h"
#include "game/hunt/screens/HuntHeader.h"
#include "game/hunt/screens/HuntStaging.h"
#include "game/hunt/screens/HuntTextBox.h"
#include "game/hunt/screens/VidazoWorld.h"
#include "game/hunt/screens/results/HuntEventSuccessPopup.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/screens/rewards/RecipeGetPopup.h"
#include "game/shop/screens/RedcowGetPopup.h"
#include "game/ui/Events.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"
#include "game/ui/characters/CharaDataManager.h"
#include "game/ui/effects/Shake.h"

namespace dov {
namespace {

// The header starts 300 above its place and slides down when the search begins.
constexpr Vec2 headerOutOfSight{0, 300};
constexpr Vec2 textBoxFromCenter{0, 20};  // from the middle of the plate at the bottom
constexpr int waitingDots = 45;
// The intro is started and cancelled under this name, so both must use the same one.
const char* const introTimer = "showText";

HuntEventManager& hunts() { return *HuntEventManager::getInstance(); }

// The body must contain %s for the name and then %d for the total number, in this order.
void showFood(const HuntRewardData& reward, const std::string& body, const std::string& note,
              std::function<void()> closed) {
    VegetableGetPopup::create(reward.getItemId(), LocalizedString("vegetable_get_popup_title", "食材GET！"),
                              format(body, reward.getName(), reward.getAllNum()), note)
        ->show(std::move(closed));
}

}  // namespace

HuntScene::HuntScene() { CrashlyticsUtils::logClassName(this); }

bool HuntScene::init(int mapId, HuntEventType outcome, HuntMemberType member) {
    if (!BaseScene::init()) return false;
    placeId = mapId;
    eventType = outcome;
    memberType = member;
    playMusic();

    staging = kit::add(this, HuntStaging::create(mapId), {});
    Sprite* const base = kit::picture(this, "images/hunt_event_base.png", {});
    // Half the height puts the lower edge of the plate at the bottom of the screen.
    base->setPosition(visibleCenter.x, base->size().height / 2);
    textBox = kit::add(base, HuntTextBox::create(), base->size().center() + textBoxFromCenter);
    header = kit::add(this, HuntHeader::create(mapId), headerOutOfSight);

    // The scene must claim the touch here, or it would not be told when the touch ends.
    touch().began = [](const Touch&) { return true; };
    touch().ended = [this](const Touch&) { textBox->touchEvent(); };
    on(events::huntTextBoxProc, [this] { onProcBtnPressed(); });
    // Later steps use all three without asking, so the scene is not created if one is missing.
    return staging && textBox && header;
}

void HuntScene::playMusic() const {
    const int landscape = MapManager::getInstance()->getMapData(placeId)->getStageTypeId();
    // Types up to 2 share one piece of music. A type above 4 starts none here.
    if (landscape <= 2) SoundManager::playBGM("sounds/3_bgm_hunt.mp3", 3, false);
    if (landscape == 3) SoundManager::playBGMHuntWorld2(false);
    if (landscape == 4) SoundManager::playBGMHuntWorld(false);
}

void HuntScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    // The scene can be entered again, for example after another scene on top of it closes. The
    // search must not start over then.
    if (!std::exchange(hasBegun, true)) beginingAnimation();
}

void HuntScene::proceed() {
    // The step is taken out before it runs. A second tap then cannot repeat it, and the successor
    // that the step itself stores is not wiped out. With no step stored, a tap does nothing.
    if (const Step step = std::exchange(onTap, nullptr)) (this->*step)();
}

void HuntScene::backToHome() { fadeTo(routes::home(), 0.3f); }

// Steps of the search

void HuntScene::beginingAnimation() {
    // This is set at once, so the player can skip the intro before the dog's text appears.
    onTap = &HuntScene::procToHide;
    header->run(sequence(delay(0.1f), moveTo(0.25f, {})));
    staging->dog().showTextBalloon();
    timers().once(introTimer, 0.4, [this] {
        textBox->showText(LocalizedString("hunt_scene_dog_name", "てんちょー"),
                          hunts().getHuntTarget(placeId)->getHuntEventComment());
    });
}

void HuntScene::procToHide() {
    timers().cancel(introTimer);  // the player may tap before the dog has spoken
    textBox->clear();
    staging->hideParty();
    // No step is stored during these 0.8 seconds, so taps have no effect until the small figures
    // are there.
    timers().once("showSmallCharas", 0.8, [this] {
        staging->showSmallCharas();
        std::string dots;
        for (int i = 0; i < waitingDots; ++i) dots += "・";
        textBox->showText("", dots + "！");
        onTap = &HuntScene::showGasaGasaForResult;
    });
}

void HuntScene::showGasaGasaForResult() {
    textBox->showText("", "");
    staging->showGasaGasaForResult([this] { decideHuntResult(); });
}

// Steps when an animal appears

void HuntScene::successAnimation() {
    const bool isKingSize = eventType == HuntEventManager::bigHunting;
    // The badge and the shake wait until the animal is in view. The next step does not wait for
    // the shake to end.
    staging->showHuntTarget(*hunts().getHuntTarget(placeId), isKingSize, [this, isKingSize] {
        if (isKingSize) {
            staging->showKingSizeBadge();
            run(Shake::create(0.4f, {30, 30}));
        }
        afterShowedTarget();
    });
}

void HuntScene::showSelectText() {
    onTap = &HuntScene::showSelectBox;
    textBox->showText(
        LocalizedString("hunt_scene_hunt_select_title", "ハントの方法"),
        LocalizedString(
            "hunt_scene_hunt_select_body",
            "じっくり狙ってイチかバチか大量の肉のGETを狙うか、すばやく仕留めて確実に狙うか。どうする？"));
}

void HuntScene::showSelectBox() {
    if (TutorialManager::shouldShowTutorial(TutorialManager::kindsOfHunt))
        TutorialPopup::create(TutorialPopup::kindsOfHunt)->show();
    // The choice does not wait for the tutorial to close; both are put up in the same call.
    textBox->showSelection(LocalizedString("hunt_scene_hunt_select_quick", "すばやく"),
                           LocalizedString("hunt_scene_hunt_select_slow", "じっくり"),
                           HuntTextBox::Style::plain, [this](HuntTextBox::BTN_SELECTION answer) {
                               // The first text belongs to the left button, so left means the
                               // quick hunt. The order of the texts and this test must change
                               // together.
                               if (answer == HuntTextBox::left) {
                                   getNormalReward();
                               } else {
                                   showHuntMiniGameAnim();
                               }
                           });
}

void HuntScene::getNormalReward() {
    // Kept in a member, because the result popup reads it only after the animation.
    reward = hunts().getRewardHunting(placeId, eventType, false, memberType);
    if (!reward) return backToHome();
    const auto caught = [this] {
        // The recipe id is 0 except at a first catch, so it decides whether the popup also
        // presents a recipe.
        const auto type = reward->getRewardRecipeId() != 0 ? HuntSuccessPopup::QuickHuntWithRecipe
                                                           : HuntSuccessPopup::QuickHunt;
        HuntEventSuccessPopup::create(reward, type)->showOn(getBonusPopupLayer(), [] {
            director().replaceScene(routes::home());
        });
    };
    // The animation and the result share one layer. The result is added later and so appears over
    // the last picture of the catch.
    HuntCutinLayer* const cutin =
        kit::add(getBonusPopupLayer(), HuntCutinLayer::create(reward->getTargetId(), caught), {});
    if (cutin) {
        cutin->startAnimation();
    } else {
        // Without an animation the result follows at once, so the player still sees the reward.
        caught();
    }
}

void HuntScene::showHuntMiniGameAnim() {
    const ref<Stage> stage = StageManager::getStageFromMapId(placeId, false);
    if (!stage) return getNormalReward();  // the player must get something for the hunt point
    // Counted only once a stage is found; a hunt that falls back to the quick way does not count
    // as a chase.
    AchievementManager::getInstance()->getAchievementData("hunt_minigame_count")->increaseCount(1);
    // The callback holds its own reference, which keeps the stage alive until the animation ends.
    staging->showHuntMiniGameAnim(
        [this, stage] { circleTo(routes::chase(placeId, eventType, stage), 2.5f); });
}

// Steps when the farmer appears

const VegetableEvent& HuntScene::vegetableEvent() const {
    return *hunts().getVegetableEvent(placeId, eventType);
}

void HuntScene::failedAnimation() {
    staging->hideBalloon();
    reward = HuntEventManager::getRewardVegetable(vegetableEvent());
    if (!reward) return backToHome();
    const ref<Farmer> figure =
        HuntEventManager::isWorldArea(placeId) ? ref<Farmer>(FarmerWorld::create()) : Farmer::create();
    // Without a figure the food is still presented. The farmer stays null, which also rules out
    // the redcow later.
    if (!figure) return getVegetable();
    farmer = figure;
    staging->walkIn(figure, [this] { farmerSays(vegetableEvent().getText(), &HuntScene::getVegetable); });
}

// Needs a farmer on the stage: it is called only after he has walked in or turned back.
void HuntScene::farmerSays(const std::string& text, Step next) {
    farmer->showTextBalloon();
    textBox->showText(CharaDataManager::getInstance()->getVegeCharaData().name, text);
    onTap = next;
}

void HuntScene::getVegetable() {
    textBox->hideArrow();
    const int bonus = reward->getCostumeBonusForVege();
    // With a base of 3 and a costume bonus of 2, the body names the total of 5 and this note
    // splits it into 3 and 2. Without a bonus the note is empty.
    const std::string note =
        bonus > 0 ? format(LocalizedString("hunt_scene_vege_get_body_bonus", "\n（基本%d個+%d個ボーナス）"),
                           reward->getBaseNum(), bonus)
                  : "";
    showFood(*reward,
             LocalizedString("hunt_scene_vege_get_body", "ベジじぃに食材をもらった！\n%sを%d個GETした!"),
             note, [this] {
                 // The farmer is checked first, so no redcow is requested when nobody is there to
                 // bring it.
                 if (farmer && HuntEventManager::getRewardRedcow(placeId)) {
                     startRedcowEvent();
                 } else {
                     backToHome();
                 }
             });
}

void HuntScene::startRedcowEvent() {
    // He speaks his second text only after turning back, and the next tap then opens the redcow
    // popup.
    HuntStaging::turnBack(*farmer,
                          [this] { farmerSays(vegetableEvent().getRedcowText(), &HuntScene::getRedcow); });
}

void HuntScene::getRedcow() {
    textBox->hideArrow();
    SoundManager::playSE("sounds/17_se_bonus.mp3");
    RedcowGetPopup::create(
        LocalizedString("hunt_scene_redcow_get_title", "レッドカウ"),
        LocalizedString("hunt_scene_redcow_get_body", "レッドカウをGET！\n飲んでまたハントにいこう！"))
        ->show(backToHome);
}

// Steps when the rare visitor appears

void HuntScene::rareEventAnimation() {
    staging->hideBalloon();
    // Both depend on whether the player has the visitor's recipe, so they are decided before the payment.
    talk.emplace(hunts().getRareEventTextDataId(placeId));
    bringsRecipe = !hunts().didGetRareEventItem(placeId);
    reward = hunts().getRewardRareEvent(placeId);
    if (!reward) return backToHome();
    SoundManager::pauseBGM();
    SoundManager::playSEVidazoEnter(false);
    // The old music is already paused, so the entrance sound has 2 seconds to itself before the
    // visitor's music starts.
    timers().once("ShowVidazo", 2, [this] {
        SoundManager::playBGMVidazo(false);
        showRareEventParson();
    });
}

void HuntScene::showRareEventParson() {
    const ref<Vidazo> figure =
        HuntEventManager::isWorldArea(placeId) ? ref<Vidazo>(VidazoWorld::create()) : Vidazo::create();
    // Without a figure the talk is skipped, and the gift is shown directly.
    if (!figure) return getVisitorsGift();
    visitor = figure;
    staging->walkIn(figure, [this] {
        staging->chef().playSection("hurry", true);
        proceedRareEvent();
    });
}

// Shows one page of the talk and chooses what the next tap does: open a choice, present the gift
// or show the following page. A missing page ends the talk with the gift.
void HuntScene::proceedRareEvent() {
    const EventTextData* const page = talk->getCurrentPageData();
    if (!page) return getVisitorsGift();
    visitor->showTextBalloon();
    textBox->showText(page->speakerName, page->text);
    if (page->hasSelection) {
        // The talk stays on this page, because the selection step reads the answers from it.
        onTap = &HuntScene::showRareEventSelection;
    } else if (page->isEnd) {
        onTap = &HuntScene::getVisitorsGift;
    } else {
        // The talk moves ahead now, so the next tap finds the following page as the current one.
        talk->proceedPage();
        onTap = &HuntScene::proceedRareEvent;
    }
}

void HuntScene::showRareEventSelection() {
    const EventTextData* const page = talk->getCurrentPageData();
    visitor->hideTextBalloon();
    textBox->showSelection(page->selections[0].text, page->selections[1].text, HuntTextBox::Style::green,
                           [this, page](HuntTextBox::BTN_SELECTION answer) {
                               // Answers count from 1 and selections from 0: answer 2 continues at
                               // the page of selections[1].
                               talk->setPage(page->selections[answer - 1].nextPage);
                               // A wrong answer costs nothing but an angry gesture: the reward was
                               // fetched before the talk began.
                               if (answer != page->selectionCorrectId) visitor->angryMotion();
                               proceedRareEvent();
                           });
}

void HuntScene::getVisitorsGift() {
    textBox->hideArrow();
    // The flag also tells what the item id means: a recipe here, a food in the other case.
    if (bringsRecipe) {
        RecipeGetPopup::create(reward->getItemId())->show(backToHome);
    } else {
        showFood(*reward,
                 LocalizedString("hunt_scene_vidazo_vege_get_body",
                                 "カタギさんに食材をもらった！\n%sを%d個GETした!"),
                 "", backToHome);
    }
}

}  // namespace dov
