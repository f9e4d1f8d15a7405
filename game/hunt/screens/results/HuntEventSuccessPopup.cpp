/*
 * Adds the bonus lines and the choice about the slaughter to the base card. The base `init`
 * decides the path: if it has created `meatFrame`, the bonuses are written into it at once,
 * otherwise buttons take the place of the OK button. Skipping then turns the open card into the
 * meat page, while watching leaves for the slaughter scene with the same reward.
 */
#include "game/hunt/screens/results/HuntEventSuccessPopup.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr kit::Skin onlyButtonSkin{"images/common_bonuspopup_btn_bg_ok.png", {0, 0, 106, 88}, {49, 0, 2, 88}};
constexpr Vec2 onlyButtonPlace{426, 104};
constexpr Vec2 watchPlace{301, 104};
constexpr Vec2 skipPlace{549, 104};
constexpr float firstBonusY = 110;  // relative to `meatFrame`
constexpr float bonusLineHeight = 30;
constexpr float fadeTime = 0.4f;

}  // namespace

bool HuntEventSuccessPopup::init(const ref<HuntRewardData>& caught, PopupType type) {
    if (!HuntSuccessPopup::init(type, caught->getTargetId(), caught->getAllNum(), caught->getWeight(),
                                caught->getIsBigHunt()))
        return false;
    // `setMeatDetail` and the buttons' callbacks read the reward, so it is stored before either is
    // set up.
    reward = caught;
    if (meatFrame) {
        setMeatDetail();
    } else {
        // Only `SlowHunt` may skip. The types `WithRecipe` get the single button.
        addSlaughterButtons(type == SlowHunt);
    }
    return true;
}

void HuntEventSuccessPopup::addSlaughterButtons(bool maySkip) {
    okButton->setVisible(false);
    const auto watch = [this] { moveToSlaughterScene(); };
    if (!maySkip) {
        kit::button(panel, kit::green(484, 30).withSkin(onlyButtonSkin),
                    LocalizedString("hunt_event_success_popup_goto_slaughter", "さっそく解体へ"),
                    onlyButtonPlace, watch);
        return;
    }
    choices = {kit::button(panel, kit::green(234, 30).withFile("images/common_btn_green.png"),
                           LocalizedString("hunt_event_success_popup_watch_slaughter", "解体をみる"),
                           watchPlace, watch),
               kit::button(panel, kit::blue(234, 30).withFile("images/common_btn_blue.png"),
                           LocalizedString("hunt_event_success_popup_skip_slaughter", "解体をスキップ"),
                           skipPlace, [this] { changeMeatAnimation(); })};
}

// Needs both `reward` and `meatFrame`. A bonus of 0 takes no line and leaves no gap: with two
// bonuses, the lines stand at y = 110 and 80, whichever two they are.
void HuntEventSuccessPopup::setMeatDetail() {
    float y = firstBonusY;
    const auto addLine = [&](int bonus, const std::string& line, bool isDoubled = false) {
        if (bonus == 0) return;
        // A doubled bonus of 3 is first turned into "3x2" and then inserted as text, so the lines
        // that can be doubled need %s where the others have %d.
        const std::string words = isDoubled ? format(line, format("%dx2", bonus)) : format(line, bonus);
        kit::text(meatFrame, words, {meatFrame->size().width / 2, y}, 20, lightBrown);
        y -= bonusLineHeight;
    };
    // The costume bonus for a slow hunt has no line of its own. It shows only as the "x2" on the
    // first two lines.
    const bool isDoubled = reward->getCostumeBonusForSlowHunt() != 0;
    addLine(reward->getSuccessNum(),
            LocalizedString("hunt_event_success_popup_success_bonus", "(じっくりハントボーナス: +%s個)"),
            isDoubled);
    addLine(reward->getCostumeBonusForQuickHunt(),
            LocalizedString("hunt_event_success_popup_costume_bonus_for_quick",
                            "(センパイベストボーナス: +%s個)"),
            isDoubled);
    addLine(reward->getBigBonus(),
            LocalizedString("hunt_event_success_popup_big_bonus", "(大物狩猟ボーナス: +%d個)"));
    addLine(reward->getHuntItemBonus(),
            LocalizedString("hunt_event_success_popup_item_bonus", "(ハントアイテムボーナス: +%d個)"));
}

// Runs two things side by side: the base class turns the picture into meat, while the text fades
// out, is replaced and fades in again. The base class starts `whiteOut` by itself only if the card
// already has its meat when shown, so here it must be called.
void HuntEventSuccessPopup::changeMeatAnimation() {
    whiteOut();
    // Emptying `choices` drops the pointers to buttons that are about to remove themselves.
    // Clearing the callbacks keeps a second tap during the fade from starting all this again.
    for (MenuItem* const button : std::exchange(choices, {})) {
        button->setCallback({});
        button->cascadeOpacityToAll();
        button->run(sequence(fadeOut(fadeTime), removeSelf()));
    }
    titleLabel->run(fadeOut(fadeTime));
    content->cascadeOpacityToAll();
    content->run(sequence(fadeOut(fadeTime), call([this] {
                              // `showMeatPage` creates the `meatFrame` that `setMeatDetail` writes
                              // into, so the order matters.
                              showMeatPage();
                              setMeatDetail();
                              okButton->setVisible(true);
                              for (Node* const part :
                                   std::initializer_list<Node*>{okButton, titleLabel, content}) {
                                  // Repeated for `content`, because its children are new since the
                                  // fade out.
                                  part->cascadeOpacityToAll();
                                  part->setOpacity(0);
                                  part->run(fadeIn(fadeTime));
                              }
                          })));
}

void HuntEventSuccessPopup::moveToSlaughterScene() { circleTo(routes::slaughter(reward), 2.0f); }

}  // namespace dov
