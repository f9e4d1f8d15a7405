/*
 * Composes the message for a paid reward and leaves the layout to PictureMessagePopup. The
 * reward's type picks the picture, the name and the counting word.
 */
#include "game/progress/screens/achievements/AchievementRewardPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"

namespace dov {
namespace {

/// Pictures and names of the rewards, indexed by RewardType.
constexpr struct {
    const char* picture;
    const char* key;
    const char* name;
} rewards[] = {
    {"images/common_alert_withimage_diamond.png", "achievement_reward_popup_dia", "ダイヤ"},
    {"images/common_alert_withimage_coin.png", "achievement_reward_popup_coin", "コイン"},
    {"images/common_alert_withimage_ticket.png", "achievement_reward_popup_ticket", "チケット"},
};

}  // namespace

bool AchievementRewardPopup::init(int amount, RewardType type) {
    // The enum value is the row number, so a new RewardType needs its row at the same position in
    // the table.
    const auto& reward = rewards[type];
    // Japanese counts dia with 個 and flat things such as coins and tickets with 枚, hence two
    // patterns.
    const std::string counted = type == RewardTypeDia
                                    ? LocalizedString("achievement_reward_popup_num_1", "%d個")
                                    : LocalizedString("achievement_reward_popup_num_2", "%d枚");
    // Name, counted amount and ending are joined in this order: 5 dia read "ダイヤ5個", then
    // "をGETしました！" on the next line. A translation can change the three parts but not their order.
    const std::string body = LocalizedString(reward.key, reward.name) + format(counted, amount) +
                             LocalizedString("achievement_reward_popup_body_end", "\nをGETしました！");
    return PictureMessagePopup::init(LocalizedString("achievement_reward_popup_title", "報酬GET！"), body,
                                     reward.picture,
                                     {.sound = "sounds/16_se_bonus.mp3",
                                      .confetti = true,
                                      .warmGround = true,
                                      .titleSize = 32,
                                      .bodySize = 34,
                                      .drop = 10,
                                      .button = kit::blue(),
                                      .buttonY = 84});
}

}  // namespace dov
