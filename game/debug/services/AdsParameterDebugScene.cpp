/*
 * Shows each listed ad parameter with its current integer value. The rows have no action; the cell
 * callback reads the value when it builds the cell.
 */
#include "game/debug/services/AdsParameterDebugScene.h"

#include "game/services/AdManager.h"

namespace dov {

namespace {

constexpr const char* adParameters[] = {
    "launch_freq",
    "background_resume_freq",
    "huntpoint_used_freq",
    "huntpoint_recover_term_sec",
    "cooking_shortcut_enable_sec",
    "cooking_shortcut_enable_freq",
    "home_bird_next_sec",
    "home_bird_max_count",
    "home_bird_noise_sec",
    "hunt_game_retry_interval_sec",
    "diashop_reward_ad_dia_num",
    "arena_finish_freq",
    "diashop_reward_ad_next_sec",
    "arena_retry_freq",
};

ref<Node> adParameterCell(const char* key) {
    constexpr float margin = 50;
    const float right = director().visibleSize().width - margin;
    ref<Node> cell = Node::create();
    // The value is placed first because its width decides how much room the key gets.
    const Label* const value =
        debug::text(*cell, format("%d", AdManager::getInstance()->getValueForKeyDebug(key)),
                    {right, DebugCell::middle}, {.anchor = debug::fromRight});
    // The key may reach to 10 before the value. On a screen 640 wide the value ends at 590; if it
    // is 60 wide it starts at 530, which leaves the key 530 - 50 - 10 = 470.
    debug::text(*cell, format("%s:", key), {margin, DebugCell::middle},
                {.anchor = debug::fromLeft, .maxWidth = value->bounds().x - margin - 10});
    return cell;
}

}  // namespace

bool AdsParameterDebugScene::init() {
    return DebugListScene::init(rowsOf(adParameters, [](const char* key) {
        return DebugRow{.cell = [key] { return adParameterCell(key); }};
    }));
}

}  // namespace dov
