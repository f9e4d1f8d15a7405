/*
 * Lays out a panel with a title, a prompt and a list, and leaves the choices to the subclass. The
 * list asks for the number of choices and fills each row from the choice at its index; a tap hands
 * the index back to the subclass. A row shows the values read when it was filled, so later changes
 * need a reload.
 */
#include "game/ui/PickerPopup.h"

#include <algorithm>

#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr float panelWidth = 512;
constexpr float titleDrop = 41;  // from the panel's upper edge
constexpr float promptDrop = 120;
constexpr float listDrop = 158;
constexpr Vec2 listAt{10, 16};
constexpr float listWidth = 492;

constexpr Size plateSize{396, 96};
constexpr Vec2 pictureAt{48, 48};
constexpr float pictureWidth = 84;
constexpr Vec2 nameAt{122, 47};
constexpr float nameWidth = 265;
// A checked name must end before the mark: it reaches 122 + 204 = 326, with the mark's position at
// 358. An unchecked one may reach 387.
constexpr float checkedNameWidth = 204;
constexpr Vec2 checkAt{358, 48};

}  // namespace

bool PickerPopup::init(const Look& style, const std::string& title, const std::string& prompt) {
    if (!PopupBaseLayer::init()) return false;
    look = style;
    panel = kit::panel(contentLayer, {panelWidth, look.height},
                       {look.panelFile, {0, 0, 205, 126}, {104, 79, 2, 2}});
    kit::title(panel, title, {panelWidth / 2, look.height - titleDrop}, 34);
    kit::body(panel, prompt, {panelWidth / 2, look.height - promptDrop}, 28);
    // The list takes the height left under the prompt: with the default 718, that is 718 - 158 -
    // 16 = 544.
    list = kit::list(panel, {listAt, {listWidth, look.height - listDrop - listAt.y}},
                     {.height = look.rowHeight,
                      .count = [this] { return choiceCount(); },
                      .fill = [this](Node& row, int index) { fillRow(row, choiceAt(index)); },
                      .tapped = [this](int index) { pick(index); }});
    return true;
}

void PickerPopup::reload() { list->reload(); }

void PickerPopup::fillRow(Node& row, const Choice& choice) const {
    NineSlice* const plate = kit::nineSlice(&row, {look.plateFile, {0, 0, 103, 10}, {97, 4, 2, 2}}, plateSize,
                                            row.size().center());
    Sprite* const picture = kit::picture(plate, choice.picture, pictureAt);
    // Only shrinks: a picture 168 wide is scaled by 0.5, while one of 60 keeps scale 1.
    picture->setScale(pictureWidth / std::max(pictureWidth, picture->size().width));
    kit::text(plate, choice.name, nameAt,
              {.size = 28,
               .color = choice.color,
               .anchor = kit::leftMiddle,
               .spacing = -1.4f,
               .maxWidth = choice.checked ? checkedNameWidth : nameWidth});
    if (choice.checked) kit::picture(plate, look.checkFile, checkAt);
}

}  // namespace dov
