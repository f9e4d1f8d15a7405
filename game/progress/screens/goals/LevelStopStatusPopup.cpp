/*
 * Shows how far the player is from the next ticket bonus and lets them take it. `init` calls
 * `makeView`, which builds everything from the current values of LevelStopBonusManager. `getBonus`
 * takes the bonus, celebrates, and has `makeView` run again when the message box is answered, so
 * the same popup goes on with the new progress.
 */
#include "game/progress/screens/goals/LevelStopStatusPopup.h"

#include "engine/base/Format.h"
#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/OtherParameter.h"
#include "game/progress/Events.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Vec2 headlineAt{299, 702};
constexpr Vec2 pictureAt{297, 576};
constexpr Vec2 troughAt{296, 402};
constexpr Vec2 gaugeAt{296, 405};
constexpr Vec2 gaugeCaptionAt{102, 68};  // relative to the gauge's background
constexpr Vec2 leftAt{516, 382};
constexpr Vec2 confettiOffset{0, -100};

void addGauge(Node* panel) {
    Sprite* const trough = kit::picture(panel, "images/home_goal_ticket_gauge_bg.png", troughAt);
    // The gauge is optional: if it cannot be created, the trough and the captions still appear.
    if (Gauge* const gauge = kit::add(panel, Gauge::create("images/home_goal_ticket_gauge.png"), gaugeAt))
        gauge->setPercent(LevelStopBonusManager::getPer());
    kit::caption(trough, LocalizedString("level_stop_status_popup_ticket_bonus", "チケットボーナス"),
                 gaugeCaptionAt, {24, kit::brown});
    // The translation serves as the format, so each language has to keep exactly one %d for the
    // number that is left.
    const std::string left = LocalizedString("level_stop_status_popup_left", "あと %d");
    kit::caption(panel, format(left, LevelStopBonusManager::getLeftNum()), leftAt, {26, kit::brown, 3})
        ->setAnchor(kit::rightMiddle);
}

}  // namespace

bool LevelStopStatusPopup::init() {
    if (!GoalPopupBase::init()) return false;
    makeView();
    return true;
}

void LevelStopStatusPopup::makeView() {
    // `makeView` also runs after a bonus, when the old panel is still there and has to go first.
    contentLayer->removeAllChildren();
    NineSlice* const panel = addPanel(LocalizedString("level_stop_status_popup_title", "レストラン目標"));
    kit::text(panel, LocalizedString("level_stop_status_popup_headline", "チケットボーナス"), headlineAt,
              {.size = 28, .spacing = -1.4f});
    kit::picture(panel, "images/home_goal_ticket_img.png", pictureAt);
    addGauge(panel);

    NineSlice* const frame = addRewardFrame(panel);
    const std::string rule =
        LocalizedString("level_stop_status_popup_desc",
                        "ランクが最大になったわん！\n経験値%dごとに\n"
                        "チケットがもらえるわん！\n引き続きハントに料理にがんばるわん！");
    kit::text(frame, format(rule, OtherParameter::getInstance()->getStopLevelBonusNeedExp()),
              frame->size().center(), {.size = 22, .spacing = -0.55f});
    // Each rebuild makes a new button, which matters because a button that takes the bonus works
    // only once. If enough is left for another bonus, it offers that one; otherwise it closes the
    // popup.
    addButton(panel, LevelStopBonusManager::isReached(),
              LocalizedString("level_stop_status_popup_btn_get", "チケットを獲得"), [this] { getBonus(); });
}

void LevelStopStatusPopup::getBonus() {
    // Nothing is celebrated or announced unless the manager really gave the bonus.
    if (!LevelStopBonusManager::getBonus()) return closeAlert();
    SoundManager::playSE("sounds/17_se_bonus.mp3");
    ConfettiLayer::throwOn(*contentLayer, visibleCenter + confettiOffset);  // makeView removes the confetti
    const std::string body =
        LocalizedString("level_stop_status_popup_get_body", "チケット%d枚ゲット！\nハントPが全回復したよ！");
    AlertView::showMessageBox(LocalizedString("level_stop_status_popup_get_title", "達成！"),
                              format(body, OtherParameter::getInstance()->getStopLevelBonusTicket()),
                              whileAlive(this, [this](int) { makeView(); }));
    // Both events go out at once, without waiting for the answer to the message box.
    events::getLevelStopBonus.send();
    events::headerStatusRefreshUnlockIcon.send();
}

}  // namespace dov
