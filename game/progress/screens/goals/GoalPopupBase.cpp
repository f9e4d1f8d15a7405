/*
 * Supplies the shared parts of the goal popups: panel with title, reward frame and the single
 * button. `addButton` also stores whether the goal is reached, and `backKey` relies on that, so a
 * popup that rebuilds its view has to call `addButton` again.
 */
#include "game/progress/screens/goals/GoalPopupBase.h"

#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 828};
constexpr Vec2 titleAt{297, 786};
constexpr kit::Skin frameSkin{"images/home_goal_bg_item.png", {0, 0, 69, 70}, {33, 34, 2, 2}};
constexpr Size frameSize{470, 186};
constexpr Vec2 frameAt{296, 251};
constexpr Vec2 buttonAt{296, 86};
constexpr kit::ButtonLook takeLook = kit::blue(474, 32);
// Takes over the cut and centre of the blue skin, so the brown picture needs the same layout.
constexpr kit::ButtonLook closeLook =
    takeLook.withSkin({"images/common_alert_btn_brown.png", takeLook.skin.cut, takeLook.skin.center})
        .withCaption({32, kit::brownOutline});

}  // namespace

NineSlice* GoalPopupBase::addPanel(const std::string& title) {
    NineSlice* const panel = kit::panel(contentLayer, panelSize);
    kit::title(panel, title, titleAt, 32);
    return panel;
}

NineSlice* GoalPopupBase::addRewardFrame(Node* panel) {
    return kit::nineSlice(panel, frameSkin, frameSize, frameAt);
}

void GoalPopupBase::addButton(Node* panel, bool reached, const std::string& takeWords,
                              std::function<void()> take) {
    // Follows the newest button.
    isReached = reached;
    if (isReached) {
        kit::button(panel, takeLook, takeWords, buttonAt, std::move(take));
    } else {
        kit::button(panel, closeLook, LocalizedString("common_close", "とじる"), buttonAt,
                    [this] { closeAlert(); });
    }
}

std::string GoalPopupBase::confirmWords() { return LocalizedString("unlock_popup_clear", "目標達成する"); }

void GoalPopupBase::backKey() {
    // The flag starts as false, so the key also closes a popup that has no button yet.
    if (!isReached) closeAlert();
}

}  // namespace dov
