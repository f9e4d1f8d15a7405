/*
 * Lists the five targets of the final goal and leads from there to the ending. `init` builds the
 * cells and a button that either closes the popup or runs `unlock`, depending on whether all
 * targets are done. `unlock` hands the celebration two callbacks: the first takes the reward at
 * the tap on "OK", the second runs after the fade and checks the result. Progress is read only
 * while the popup is built.
 */
#include "game/progress/screens/goals/FinalGoalPopup.h"

#include "engine/base/Format.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/screens/goals/FinalGoalFinishPopup.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr Vec2 instructionAt{291, 708};
constexpr Vec2 firstCellAt{296, 621};
constexpr float cellStep = 104;

// Layout of a cell
constexpr Vec2 iconAt{44, 42};
constexpr Vec2 wordsAt{86, 42};
// The words are set in a fixed box, to the left and centred in height, so one line or several stay
// level with the icon.
constexpr kit::TextLook wordsLook{.size = 23,
                                  .anchor = kit::leftMiddle,
                                  .align = Align::left,
                                  .valign = VAlign::center,
                                  .box = {298, 100},
                                  .spacing = -0.5f,  // so that no line ends inside a word
                                  .lineHeight = 28};
constexpr Vec2 checkAt{442, 47};

// `target` decides row, icon and check together: target 2 stands at y 621 - 208 = 413 and uses
// icon 3. The rows fit the panel only if the targets count up from 0.
void addCell(Node* panel, int target, const std::string& words) {
    Sprite* const cell = kit::picture(panel, "images/home_goal_last_cell.png",
                                      firstCellAt - Vec2{0, cellStep * static_cast<float>(target)});
    kit::picture(cell, format("images/home_goal_last_icon_%d.png", target + 1), iconAt);
    kit::text(cell, words, wordsAt, wordsLook);
    if (FinalGoalManager::didFinish(target)) kit::picture(cell, "images/home_goal_last_check.png", checkAt);
}

}  // namespace

bool FinalGoalPopup::init() {
    if (!GoalPopupBase::init()) return false;
    NineSlice* const panel = addPanel(LocalizedString("final_goal_popup_title", "最終目標"));
    kit::body(panel, LocalizedString("final_goal_popup_desc", "すべての項目を達成しよう!"), instructionAt,
              28);
    addCell(panel, FinalGoalManager::TargetAllDishes,
            LocalizedString("final_goal_popup_cell_desc_1", "すべての料理を作る"));
    addCell(panel, FinalGoalManager::TargetAllBigTargets,
            LocalizedString("final_goal_popup_cell_desc_2", "すべての大物をハント"));
    addCell(panel, FinalGoalManager::TargetAllCookingItems,
            LocalizedString("final_goal_popup_cell_desc_3", "すべての調理器具のランクをMAX"));
    addCell(panel, FinalGoalManager::TargetAllCostumes,
            LocalizedString("final_goal_popup_cell_desc_4", "すべての着せ替えをGET"));
    addCell(panel, FinalGoalManager::TargetAllExtraOrders,
            LocalizedString("final_goal_popup_cell_desc_5", "すべてのエクストラオーダーをクリア"));
    addButton(panel, FinalGoalManager::didFinishAllTarget(), confirmWords(), [this] { unlock(); });
    return true;
}

void FinalGoalPopup::unlock() {
    const ref<FinalGoalFinishPopup> celebration = FinalGoalFinishPopup::create();
    // Without a celebration the reward is not taken, and the popup just closes.
    if (!celebration) return closeAlert();
    // The home opens this popup until the reward is taken. So a player whose game ends during the celebration
    // sees it again.
    celebration->onConfirmed = [] { FinalGoalManager::unlockReward(); };
    // This popup may be gone by the time the celebration has faded out; `whileAlive` ties the
    // callback to it.
    celebration->setCallback(whileAlive(this, [this] {
        // `onConfirmed` has run before this, so a reward that is still locked means that taking it
        // did not work. The home is then left as it is.
        if (!FinalGoalManager::didUnlockReward()) return closeAlert();
        // Rebuilds the home, because its header can show the ticket gauge from now on.
        fadeTo(routes::home(), 1.f);
    }));
    events::addChildToPopupLayer.send(celebration);
}

}  // namespace dov
