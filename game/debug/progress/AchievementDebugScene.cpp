/*
 * Lists all achievements twice: first the rows that complete the current reward, then the rows
 * that add one to the count. Both kinds confirm with a message box.
 */
#include "game/debug/progress/AchievementDebugScene.h"

#include "game/progress/AchievementManager.h"
#include "game/ui/AlertView.h"

namespace dov {

bool AchievementDebugScene::init() {
    const std::vector<AchievementData*> all = AchievementManager::getInstance()->getAllResources();
    DebugRows list = rowsOf(all, [](AchievementData* achievement) {
        const auto complete = [achievement] {
            // The difference is taken at the tap, not when the list is built. With a need of 10
            // and a count of 7, it adds 3.
            achievement->increaseCount(achievement->getCurrentRewardData().need -
                                       achievement->getCurrentCount());
            AlertView::showMessageBox(debug::messageTitle, achievement->getKey() + "を達成しました");
        };
        return DebugRow{achievement->getKey() + "を達成", complete};
    });
    for (AchievementData* const achievement : all) {
        const auto countUp = [achievement] {
            achievement->increaseCount(1);
            AlertView::showMessageBox(debug::messageTitle, achievement->getKey() + "をカウントアップ");
        };
        list.push_back({achievement->getKey() + "を1カウントアップ", countUp});
    }
    return DebugListScene::init(std::move(list));
}

}  // namespace dov
