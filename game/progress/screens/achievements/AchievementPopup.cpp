/*
 * Shows the achievements as a scrolling list in the menu panel. The achievements are fetched once,
 * at init, and the list asks back for the number of rows and for the content of a row by its
 * index.
 */
#include "game/progress/screens/achievements/AchievementPopup.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/screens/achievements/AchievementCell.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Vec2 bodyAt{296, 683};
constexpr Rect listFrame{26, 10, 540, 658};
constexpr float rowHeight = 170;

}  // namespace

bool AchievementPopup::init() {
    if (!MenuBasePopup::init(LocalizedString("achievement_popup_title", "アチーブメント"))) return false;
    kit::body(menuPanel, LocalizedString("achievement_popup_body", "目標を達成して報酬をGET！"), bodyAt, 30);
    const std::vector<AchievementData*> all = AchievementManager::getInstance()->getAllResources();
    // Holds its own copy of the vector, because the list keeps this callback after init has
    // returned. The copied pointers still refer to the manager's achievements.
    const auto fill = [all](Node& row, int index) {
        kit::add(&row, AchievementCell::create(*all[index]), row.size().center());
    };
    kit::list(menuPanel, listFrame,
              {.height = rowHeight,
               .count = [count = static_cast<int>(all.size())] { return count; },
               .fill = fill,
               .tapped = [](int) { SoundManager::playSE("sounds/6_se_select.mp3"); },
               .scrollBar = true});
    return true;
}

}  // namespace dov
