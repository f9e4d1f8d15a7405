/*
 * Draws one row of the achievement list and hands out its reward. The row is built at init and
 * rebuilt from the achievement's current state when achievementGetReward arrives, so nothing shown
 * here is kept in step by hand. A tap on the claim button takes the reward first and then shows a
 * popup for it. When that popup closes, the event goes out and the living cells rebuild
 * themselves, the tapped one included.
 */
#include "game/progress/screens/achievements/AchievementCell.h"

#include "engine/base/Format.h"
#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/progress/AchievementData.h"
#include "game/progress/Events.h"
#include "game/progress/screens/achievements/AchievementRewardPopup.h"
#include "game/restaurant/screens/rewards/RecipeGetPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin skin{"images/menu_achievement_cell.png", {0, 0, 24, 58}, {11, 11, 2, 2}};
constexpr Size cellSize{504, 140};
constexpr Vec2 iconAt{40, 90};
constexpr Vec2 nameAt{80, 100};
constexpr Vec2 gaugeAt{180, 70};
constexpr Vec2 countAt{290, 70};
constexpr kit::TextLook countLook{
    .size = 22, .anchor = kit::leftMiddle, .align = Align::left, .maxWidth = 92};
// Counts the slash too: "100/100" has 7 characters and stays on one line, "100/1000" has 8 and is
// broken before the slash.
constexpr size_t longestCountOnOneLine = 7;
constexpr Vec2 rewardAt{15, 20};
constexpr Vec2 buttonAt{438, 32};
constexpr float lampStep = 20;
// Two steps left of the button puts the middle one of five lamps right above it: x runs 398, 418,
// 438, 458, 478. Another number of lamps needs another factor than 2.
constexpr Vec2 firstLampAt{buttonAt.x - 2 * lampStep, countAt.y};
constexpr int lamps = 5;

// Unlike detailLook this one is not repeating, so a failed claim has to rebuild the cell to give
// the player a working button again.
constexpr kit::ButtonLook getLook =
    kit::plain("images/menu_achievement_btn_get_bg.png").withCaption({20, kit::blueOutline});
constexpr kit::ButtonLook detailLook =
    kit::plain("images/menu_achievement_btn_detail_bg.png").withCaption({20, kit::greenOutline}).repeating();

// For a recipe, num goes to RecipeGetPopup; for the other types it is the amount shown. A type
// without a case of its own is announced as dia. The result may be null, which showComplete
// handles.
ref<PopupBaseLayer> makeRewardPopup(const AchievementData::RewardData& reward) {
    using Popup = AchievementRewardPopup;
    switch (reward.type) {
        case AchievementData::recipe:
            return RecipeGetPopup::create(reward.num);
        case AchievementData::coin:
            return Popup::create(reward.num, Popup::RewardTypeCoin);
        case AchievementData::ticket:
            return Popup::create(reward.num, Popup::RewardTypeTicket);
        default:
            return Popup::create(reward.num, Popup::RewardTypeDia);
    }
}

}  // namespace

// Keeps a pointer and no copy, so the achievement must outlive the cell; rebuilding relies on it
// to read the new state.
bool AchievementCell::init(AchievementData& shown) {
    if (!NineSlice::init(skin.file, skin.cut, skin.center, cellSize)) return false;
    achievement = &shown;
    on(events::achievementGetReward, [this] { makeAchievementCell(); });
    makeAchievementCell();
    return true;
}

// Clears the cell first, so it can run any number of times without stacking children. Once the
// achievement is at its maximum, the reward line and the button are left out.
void AchievementCell::makeAchievementCell() {
    removeAllChildren();
    kit::picture(this, format("images/illust_achievement_s_%d.png", achievement->getId()), iconAt);
    kit::text(this, achievement->getName(), nameAt, {.size = 25, .anchor = kit::leftMiddle, .maxWidth = 300});
    addProgress();
    if (achievement->isMax()) return;
    kit::text(
        this,
        format(LocalizedString("achievement_cell_alert_reward", "報酬: %s"), achievement->getRewardText()),
        rewardAt, {.size = 20, .anchor = kit::leftMiddle, .maxWidth = 340, .opacity = 200});
    addButton();
}

void AchievementCell::addProgress() {
    const int count = achievement->getCurrentCount();
    const int need = achievement->getCurrentRewardData().need;
    kit::picture(this, "images/menu_achievement_gauge_bg.png", gaugeAt);
    if (Gauge* const gauge = kit::add(this, Gauge::create("images/menu_achievement_gauge.png"), gaugeAt)) {
        // Testing for full first caps the gauge at 100 when the count has passed the goal, and
        // keeps a goal of 0 out of the division. Otherwise 30 of 40 gives 75; without the casts
        // the integer division would give 0.
        const bool isFull = achievement->isMax() || count >= need;
        gauge->setPercent(isFull ? 100 : static_cast<float>(count) / static_cast<float>(need) * 100);
    }
    const std::string line = format("%d/%d", count, need);
    const bool isLong = line.size() > longestCountOnOneLine;
    kit::TextLook look = countLook;
    if (isLong) look.lineHeight = countLook.size;
    kit::text(this, isLong ? format("%d\n/%d", count, need) : line, countAt, look);

    // With two rewards taken, lamps 0 and 1 are lit and the other three stay dark. More than five
    // rewards would light no further lamp.
    for (int lamp = 0; lamp < lamps; ++lamp) {
        const char* const file = lamp < achievement->getAchievedCount()
                                     ? "images/menu_achievement_icon_level_on.png"
                                     : "images/menu_achievement_icon_level_off.png";
        kit::picture(this, file, firstLampAt + Vec2{lampStep * static_cast<float>(lamp), 0});
    }
}

void AchievementCell::addButton() {
    if (achievement->checkComplete()) {
        kit::button(this, getLook, LocalizedString("achievemnt_cell_label_get", "報酬GET"), buttonAt,
                    [this] { showComplete(); });
        return;
    }
    kit::button(this, detailLook, LocalizedString("achievemnt_cell_label_detail", "詳細"), buttonAt, [this] {
        AlertView::showMessageBox(LocalizedString("achievement_cell_alert_desc", "詳細"),
                                  achievement->getDesc());
    });
}

void AchievementCell::showComplete() {
    // The reward is taken before its popup exists, so the popup merely reports it. Null means that
    // nothing was taken.
    const AchievementData::RewardData* const reward = achievement->acquireReward();
    if (!reward) return makeAchievementCell();  // rebuilt, so that the button can be tapped again
    // Captures nothing, so it can still run if this cell is gone by the time the popup closes.
    const auto announce = [] { events::achievementGetReward.send(); };
    const ref<PopupBaseLayer> popup = makeRewardPopup(*reward);
    if (popup) {
        popup->show(announce);
    } else {
        // With no popup there is no closing to wait for. Without this call the cells would go on
        // showing the state from before the claim.
        announce();
    }
}

}  // namespace dov
