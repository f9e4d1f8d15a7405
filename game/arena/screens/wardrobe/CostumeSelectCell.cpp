/*
 * Draws one costume of the wardrobe's list: plate, small picture, name, and a check mark if the
 * costume is the current one.
 */
#include "game/arena/screens/wardrobe/CostumeSelectCell.h"

#include "engine/base/Format.h"
#include "game/core/CostumeManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin plateSkin{"images/menu_costume_detail_cell.png", {0, 0, 103, 10}, {97, 4, 2, 2}};
constexpr Size plateSize{396, 96};
constexpr Vec2 picturePlace{48, 48};
constexpr Vec2 namePlace{122, 47};
// The name runs from 122 to at most 122 + 204 = 326, which leaves room for the check mark at 358.
constexpr float nameWidth = 204;
constexpr Vec2 checkPlace{358, 48};

}  // namespace

bool CostumeSelectCell::init(const Costume& costume) {
    Node* const plate = kit::nineSlice(this, plateSkin, plateSize, {});
    const char* const file = costume.getCostumeType() == CostumeManager::chef
                                 ? "images/illust_costume_xs_character_%d.png"
                                 : "images/illust_costume_xs_dog_%d.png";
    kit::picture(plate, format(file, costume.getCostumeId()), picturePlace);
    kit::text(plate, costume.getName(), namePlace,
              {.size = 28, .anchor = kit::leftMiddle, .maxWidth = nameWidth});
    // Decided once, when the cell is made. After a new choice the rows must be filled again, as
    // CostumeSelectPopup::changeCostume does by reloading the list.
    if (costume.isCurrentCostume())
        kit::picture(plate, "images/menu_costume_detail_icon_check.png", checkPlace);
    return true;
}

}  // namespace dov
