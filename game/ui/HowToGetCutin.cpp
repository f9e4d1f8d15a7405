/*
 * Lists rows on a popup panel that grows with their number, above an OK button that hides the
 * popup. setCellData sizes the panel first, then walks down from its top and hands each row to
 * addRow. Rows are added to what the panel already holds, so the list is meant to be set once.
 */
#include "game/ui/HowToGetCutin.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float rowHeight = 120;
constexpr auto okLook = kit::green(462).withFile("images/cooking_select_detail_howtoget_btn_green.png");
constexpr Color descriptionColor{177, 151, 126};

}  // namespace

bool HowToGetCutin::init() {
    if (!DogAlertBase::init()) return false;
    menu->add(kit::makeButton(okLook, "OK", [this](MenuItem&) { hide(); }));
    return true;
}

void HowToGetCutin::setCellData(const std::vector<CellData>& rows) {
    refreshPosition(rowHeight * static_cast<float>(rows.size()));
    // Read after refreshPosition, which changes the height. Two rows make a panel of 480, so they
    // start at 380 and 260, and the second ends at 140, above the menu at 80.
    float top = background->size().height - 100;
    for (const CellData& row : rows) {
        addRow(row, top);
        top -= rowHeight;
    }
}

void HowToGetCutin::addRow(const CellData& row, float top) {
    Sprite* const frame = kit::picture(background, "images/cooking_select_detail_howtoget_bg_food.png", {});
    // The frame is made without a position because its height is needed to bring its upper edge to
    // top.
    const Vec2 at{101, top - frame->size().height / 2};
    frame->setPosition(at);
    if (row.icon) {
        row.icon->setPosition(frame->size().center());
        frame->addChild(row.icon);
    }
    // The dotted line sets the width for the whole row: a longer name shrinks to it, and the text
    // wraps at it.
    const float width =
        kit::picture(background, "images/cooking_select_detail_howtoget_line_dot.png", at + Vec2{241, 11})
            ->size()
            .width;
    kit::text(background, row.name, at + Vec2{74, 34},
              {.size = 25, .anchor = kit::leftMiddle, .maxWidth = width});
    kit::text(background, row.text, at + Vec2{73, 1},
              {.size = 20,
               .color = descriptionColor,
               .anchor = {0, 1},
               .align = Align::left,
               .box = {width, 80},
               .lineHeight = 20});
    // Rows with another status, such as plain foods, get no label.
    if (row.status == missingRecipe || row.status == ownedRecipe) {
        const char* const file = row.status == ownedRecipe
                                     ? "images/cooking_select_detail_howtoget_label_recipe_get.png"
                                     : "images/cooking_select_detail_howtoget_label_recipe_none.png";
        kit::picture(frame, file, {frame->size().width / 2, 0});
    }
}

}  // namespace dov
