/*
 * Builds a notice on one panel of fixed size: title, message and picture, then a framed box with
 * the advice, and one button that closes the popup. The contents come from the Notice that a
 * derived class hands to init, so such classes share the layout. The advice is added after the
 * frame that surrounds it.
 */
#include "game/progress/screens/goals/StopForUpdatePopupBase.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 808};
constexpr Vec2 titleAt{297, 766};
constexpr Vec2 messageAt{296, 685};
constexpr Vec2 pictureAt{296, 534};
constexpr kit::Skin frameSkin{"images/common_updatewait_bg_item.png", {0, 0, 69, 70}, {33, 34, 2, 2}};
constexpr Size frameSize{470, 226};
constexpr Vec2 frameAt{296, 276};
constexpr Vec2 adviceAt{300, 278};
constexpr Vec2 okAt{296, 86};

}  // namespace

bool StopForUpdatePopupBase::init(const Notice& notice) {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize);
    kit::title(panel, notice.title, titleAt, 30);
    kit::body(panel, notice.message, messageAt, 28);
    kit::picture(panel, notice.pictureFile, pictureAt);
    kit::nineSlice(panel, frameSkin, frameSize, frameAt);
    kit::text(panel, notice.advice, adviceAt, {.size = 24, .spacing = -0.6f});
    kit::okButton(
        panel, okAt, [this] { closeAlert(); }, kit::green(474).withFile("images/common_alert_btn_green.png"));
    return true;
}

}  // namespace dov
