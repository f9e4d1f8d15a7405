/*
 * Fills the goal popup with the current order, its picture and the rewards, and lets the player
 * confirm once the goal is reached. UnlockManager supplies the goal's state, and confirming goes
 * through unlock, which stores the result and then changes to the talk.
 */
#include "game/progress/screens/goals/UnlockPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/progress/UnlockManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr Vec2 targetAt{296, 713};
constexpr Vec2 orderAt{296, 671};
constexpr float lineRoom = 540;
constexpr Vec2 pictureAt{296, 505};
constexpr Vec2 stampAt{444, 603};
constexpr Vec2 rewardHeadingAt{296, 341};
constexpr float rewardRoom = 450;

// The line about the restaurant's exterior comes first in any case, followed by one line for each
// feature, so two features make three lines.
std::string rewardLines() {
    std::string lines = LocalizedString("unlock_popup_feature1", "・レストランの外装を改築！\n");
    for (const std::string& feature : UnlockManager::getUnlockFeatures())
        lines += format(LocalizedString("unlock_popup_feature2", "・%sの開放！\n"), feature);
    if (lines.ends_with('\n')) lines.pop_back();  // an empty last line would push the others up
    return lines;
}

}  // namespace

bool UnlockPopup::init() {
    if (!GoalPopupBase::init()) return false;
    NineSlice* const panel = addPanel(LocalizedString("unlock_popup_title", "レストラン目標"));
    const std::string target = LocalizedString("unlock_popup_desc1", "%sのメインオーダー");
    kit::text(panel, format(target, UnlockManager::getCurrentTargetName()), targetAt,
              {.size = 32, .spacing = -2.4f, .maxWidth = lineRoom});
    const std::string order = LocalizedString("unlock_popup_desc2", "「%s」をクリア");
    kit::text(panel, format(order, UnlockManager::getCurrentMissionName()), orderAt,
              {.size = 25, .spacing = -2, .maxWidth = lineRoom});
    kit::picture(panel, format("images/illust_goal_%d.png", UserData::getInstance()->getLastUnlockedId() - 1),
                 pictureAt);
    // Read once, so that the stamp and the button show the same state.
    const bool reached = UnlockManager::isReached();
    if (reached) kit::picture(panel, "images/home_goal_icon_clear.png", stampAt);

    NineSlice* const frame = addRewardFrame(panel);
    kit::picture(panel, "images/home_goal_label_reward.png", rewardHeadingAt);
    kit::text(frame, rewardLines(), frame->size().center(), {.size = 28, .maxWidth = rewardRoom});
    addButton(panel, reached, confirmWords(), [this] { unlock(); });
    return true;
}

void UnlockPopup::unlock() {
    // The goal is checked again at the tap, and unlockFeatures runs only if it is reached. If
    // either check fails, the popup closes without a talk. The unlock has to come before the
    // route, which reads the last unlocked id.
    if (!UnlockManager::isReached() || !UnlockManager::unlockFeatures()) return closeAlert();
    circleTo(routes::unlockEvent(), 2.f);
}

}  // namespace dov
