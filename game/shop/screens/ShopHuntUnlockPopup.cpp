/*
 * Builds the popup that announces a new hunting place, with a picture chosen by the hunt item's
 * id. It also reports the opening to analytics.
 */
#include "game/shop/screens/ShopHuntUnlockPopup.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/shop_unlock_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
constexpr Size panelSize{512, 646};
constexpr Vec2 titleAt{253, 604};
constexpr Vec2 pictureAt{256, 416};
constexpr Size boxSize{386, 110};
constexpr Vec2 boxAt{255, 214};
constexpr Vec2 wordsInBox{189, 56};
constexpr Vec2 okAt{255, 84};

}  // namespace

bool ShopHuntUnlockPopup::init(int huntItemId) {
    if (!PopupBaseLayer::init()) return false;
    const std::string place = format("hunt_map_%d", huntItemId);
    // Sent while the popup is being built, so a popup counts once it is created, whether or not it
    // is shown. Item 3 is reported as "hunt_map_3", both as action and as label.
    GATracker::trackEvent(GATracker::Category::huntMap, place, place, 1);

    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::text(panel, LocalizedString("shop_hunt_unlock_popup_title", "新しいハントを開放！"), titleAt,
              {.size = 30, .spacing = -1.5f});
    // The file name is made from the id, so each hunt item that is announced here needs its own
    // picture, such as illust_hunt_unlock_3.png for item 3.
    kit::picture(panel, format("images/illust_hunt_unlock_%d.png", huntItemId), pictureAt);
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/shop_unlock_bg_item.png"), boxSize, boxAt);
    kit::text(box,
              LocalizedString("shop_hunt_unlock_popup_desc", "新しいハント場所に\nいけるようになったわん！"),
              wordsInBox, {.size = 28, .spacing = -0.8f});
    kit::okButton(panel, okAt, [this] { closeAlert(); }, kit::green(422, 32));
    return true;
}

}  // namespace dov
