/*
 * Lists the owned costumes of one wearer and stores the one that the player confirms. init copies
 * the list of costumes into a member, which the list's callbacks then read by index. A tap goes
 * through ask, which shows a question, to changeCostume, which stores the choice and reloads the
 * rows. The popup stays open after that, so the player can choose again before closing it.
 */
#include "game/arena/screens/wardrobe/CostumeSelectPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/arena/screens/wardrobe/CostumeSelectCell.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/menu_costume_detail_bg.png", {0, 0, 205, 126}, {104, 79, 2, 2}};
constexpr Size panelSize{512, 618};
constexpr Vec2 titlePlace{254, 577};
constexpr Vec2 descriptionPlace{254, 498};
constexpr Rect listFrame{10, 16, 492, 444};
// A plate is 96 high, so 22 of each row stay free as a gap. The frame shows 444 / 118, or about
// 3.8 rows, and the cut-off row hints that the list scrolls.
constexpr float rowHeight = 118;
constexpr Vec2 cellPlace{246, 48};  // relative to its row

}  // namespace

bool CostumeSelectPopup::init(CostumeManager::CostumeType wearer) {
    if (!PopupBaseLayer::init()) return false;
    const bool isChef = wearer == CostumeManager::chef;
    CostumeManager& wardrobe = *CostumeManager::getInstance();
    // Must be filled before the list is made, because its callbacks use this vector for the count
    // as well as for the contents.
    costumes = isChef ? wardrobe.getOwnedChefCostumes() : wardrobe.getOwnedDogCostumes();

    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::title(panel,
               isChef ? LocalizedString("costume_select_popup_title_chef", "シェフくん")
                      : LocalizedString("costume_select_popup_title_dog", "てんちょー"),
               titlePlace, 34);
    kit::body(panel, LocalizedString("costume_select_popup_desc", "好きな衣装を選ぶわん！"), descriptionPlace,
              28);
    const auto fill = [this](Node& row, int index) {
        kit::add(&row, CostumeSelectCell::create(*costumes[index]), cellPlace);
    };
    list = kit::list(panel, listFrame,
                     {.height = rowHeight,
                      .count = [this] { return static_cast<int>(costumes.size()); },
                      .fill = fill,
                      .tapped = [this](int index) { ask(*costumes[index]); }});
    kit::closeButton(panel, [this] { closeAlert(); });
    return true;
}

void CostumeSelectPopup::ask(const Costume& costume) {
    SoundManager::playSE("sounds/6_se_select.mp3");
    // The current costume needs no question, though the tap still makes its sound.
    if (costume.isCurrentCostume()) return;
    const AlertView::Texts texts{
        LocalizedString("costume_select_popup_confirm_title", "着替え"),
        format(LocalizedString("costume_select_popup_confirm_body", "%sに着替えますか？"), costume.getName()),
        LocalizedString("costume_select_popup_confirm_cancel", "キャンセル"),
        LocalizedString("costume_select_popup_confirm_ok", "着替える")};
    // The reference is to the costume itself and not to the vector's element, so the costume must
    // live until the question is answered. The confirming button is the second one; another answer
    // changes nothing.
    const auto answered = [this, &costume](int index) {
        if (index == AlertView::second) changeCostume(costume);
    };
    AlertView::showAlert(1, texts, answered, contentLayer);
}

void CostumeSelectPopup::changeCostume(const Costume& costume) {
    CostumeManager::getInstance()->setNextCostume(&costume);
    // Comes after the choice is stored, so that the refilled cells move the check mark to it.
    list->reload();
}

}  // namespace dov
