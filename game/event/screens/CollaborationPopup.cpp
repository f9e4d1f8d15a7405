/*
 * Builds the campaign news on one panel and reports its opening and taps on its link to the
 * tracker. The banner path and the link come from CollaborationManager, which also stores the
 * player's wish not to see the news for a while. The tick lives only in this popup until close
 * passes it on.
 */
#include "game/event/screens/CollaborationPopup.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "game/app/GATracker.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemClear.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/common_news_bg.png", {0, 0, 286, 125}, {142, 94, 2, 2}};
constexpr Size panelSize{592, 860};
constexpr Vec2 headingAt{296, 818};
constexpr Vec2 bannerAt{296, 467};
constexpr Size bannerRoom{560, 580};
constexpr Vec2 checkboxAt{183, 149};
constexpr Vec2 captionAt{216, 146};
// Runs from x = 94 to 428 and from y = 126 to 166, which takes in the box at 183 as well as the
// caption that starts at 216.
constexpr Rect checkboxTapArea{94, 126, 334, 40};  // reaches to the end of the caption
constexpr Vec2 closeAt{162, 72};
constexpr Vec2 detailsAt{428, 72};

constexpr const char* emptyBox = "images/common_news_checkbox_off.png";
constexpr const char* tickedBox = "images/common_news_checkbox_on.png";

constexpr kit::ButtonLook newsButton(const char* file, float fontSize, Color outline) {
    // The stretchable strip, 2 wide at x = 44, covers the full height of 78, so the button grows
    // only in width, from 101 to 244.
    return {{file, {0, 0, 101, 78}, {44, 0, 2, 78}}, {244, 78}, {fontSize, outline}};
}

void track(const char* label) {
    GATracker::trackEvent(GATracker::Category::collaboration, "popup", label, 1);
}

/// Scales the banner down if needed: it is downloaded and may have any size.
void addBanner(Node* panel, const std::string& path) {
    if (path.empty()) return;
    Sprite* const banner = kit::picture(panel, path, bannerAt);
    const Size size = banner->size();
    // The larger excess sets the scale for both directions, which keeps the proportions: 1120 x
    // 580 gives a factor of 2 and is halved. The 1 in the list keeps small banners from being
    // enlarged.
    banner->setScale(1 / std::max({1.f, size.width / bannerRoom.width, size.height / bannerRoom.height}));
}

void openLink() {
    track("tap_link");
    openUrl(CollaborationManager::getInstance()->getLinkURL());
}

}  // namespace

bool CollaborationPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    track("open");
    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::picture(panel, "images/common_news_label_title.png", headingAt);
    addBanner(panel, CollaborationManager::getInstance()->getImagePath());

    checkbox = kit::picture(panel, emptyBox, checkboxAt);
    kit::text(panel, "3日間表示しない", captionAt, {.anchor = kit::leftMiddle});
    // One item lies over both box and caption, so a tap on the words toggles the tick too.
    kit::addItem(panel, MenuItemClear::create(checkboxTapArea.size(), [this](MenuItem&) { toggleStatus(); }),
                 checkboxTapArea.center());
    kit::button(panel, newsButton("images/common_news_btn_green.png", 26, kit::greenOutline), "とじる",
                closeAt, [this] { close(); });
    kit::button(panel, newsButton("images/common_news_btn_blue.png", 25, kit::blueOutline).repeating(),
                "詳細を見る", detailsAt, openLink);
    return true;
}

void CollaborationPopup::toggleStatus() {
    isPutOff = !isPutOff;
    checkbox->setPicture(isPutOff ? tickedBox : emptyBox);
}

void CollaborationPopup::close() {
    // Acting on the tick here and not in toggleStatus means that ticking and unticking again
    // stores nothing.
    if (isPutOff) CollaborationManager::getInstance()->dismissForAWhile();
    closeAlert();
}

}  // namespace dov
