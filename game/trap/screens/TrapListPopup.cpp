/*
 * Builds the common frame of the trap lists on a panel, while the caller supplies the background,
 * the texts and the functions that fill the rows.
 */
#include "game/trap/screens/TrapListPopup.h"

#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Size panelSize{600, 798};
constexpr Vec2 titlePlace{300, 756};
constexpr Vec2 explanationPlace{300, 684};
constexpr Rect listFrame{0, 15, 600, 634};
constexpr float closeButtonTop = -10;

}  // namespace

bool TrapListPopup::init(const char* panelFile, const std::string& title, const std::string& explanation,
                         ListRows rows) {
    if (!PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, panelSize, {panelFile, {0, 0, 293, 126}, {149, 79, 2, 2}});
    kit::title(panel, title, titlePlace, 36);
    kit::body(panel, explanation, explanationPlace, 24);
    kit::list(panel, listFrame, std::move(rows));
    // With its anchor at the top edge and its place at -10, the button hangs just below the panel
    // instead of covering the rows.
    kit::closeButton(panel, [this] { closeAlert(); }, closeButtonTop)->setAnchor({0.5f, 1});
    return true;
}

}  // namespace dov
