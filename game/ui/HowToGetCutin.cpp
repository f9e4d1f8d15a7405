#include "game/ui/HowToGetCutin.h"

#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr float rowHeight = 120;
constexpr kit::Skin buttonSkin{
    "images/cooking_select_detail_howtoget_btn_green.png", {0, 0, 109, 88}, {48, 0, 2, 88}};
constexpr Color descriptionColor{177, 151, 126};

}  // namespace

bool HowToGetCutin::init() {
    if (!DogAlertBase::init()) return false;
    if (const ref<MenuItemFile> ok =
            kit::makeButton({buttonSkin, {462, 88}, {}}, "OK", [this](MenuItem&) { hide(); })) {
        menu->add(ok);
    }
    return true;
}

void HowToGetCutin::setCellData(const std::vector<CellData>& rows) {
    refreshPosition(rowHeight * static_cast<float>(rows.size()));
    float top = background->size().height - 100;
    for (const CellData& row : rows) {
        addRow(row, top);
        top -= rowHeight;
    }
}

void HowToGetCutin::addRow(const CellData& row, float top) {
    Sprite* const frame = kit::picture(background, "images/cooking_select_detail_howtoget_bg_food.png", {});
    if (!frame) return;
    const Vec2 at{101, top - frame->size().height / 2};
    frame->setPosition(at);
    if (row.icon) {
        row.icon->setPosition(frame->size().center());
        frame->addChild(row.icon);
    }
    kit::text(background, row.name, at + Vec2{74, 34}, 25)->setAnchor({0, 0.5f});
    const Sprite* const line =
        kit::picture(background, "images/cooking_select_detail_howtoget_line_dot.png", at + Vec2{241, 11});
    Label* const text = kit::text(background, row.text, at + Vec2{73, 1}, 20, descriptionColor);
    text->setAnchor({0, 1});
    text->setAlign(Align::left);
    text->setLineHeight(20);
    if (line) text->setBox({line->size().width, 80});
    if (row.status == missingRecipe || row.status == ownedRecipe) {
        const char* const file = row.status == ownedRecipe
                                     ? "images/cooking_select_detail_howtoget_label_recipe_get.png"
                                     : "images/cooking_select_detail_howtoget_label_recipe_none.png";
        kit::picture(frame, file, {frame->size().width / 2, 0});
    }
}

}  // namespace dov
