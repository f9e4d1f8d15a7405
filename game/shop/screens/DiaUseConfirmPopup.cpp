/*
 * Builds the question about spending dia and carries out the answer "yes". init keeps the question
 * and the work, because useDia needs the price, the analytics names and the work later, when the
 * player confirms.
 */
#include "game/shop/screens/DiaUseConfirmPopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/screens/DiaBalance.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr Size plainSize{540, 484};
constexpr Size sizeWithCaution{540, 514};
// Offsets from the panel's upper left corner
constexpr Vec2 titleAt{270, -41};
constexpr Vec2 priceAt{228, -136};
constexpr Vec2 bodyAt{269, -187};

constexpr Vec2 cautionAt{271, 287};
constexpr Color cautionColor{220, 83, 29};
constexpr Size boxSize{406, 80};
constexpr Vec2 boxAt{270, 201};
constexpr Vec2 captionInBox{121, 40};
constexpr Vec2 balanceInBox{214, 40};

}  // namespace

bool DiaUseConfirmPopup::init(const Question& asked, Work paidFor, Answer answered) {
    if (!YesNoPopup::init(asked.caution.empty() ? plainSize : sizeWithCaution, std::move(answered)))
        return false;
    question = asked;
    work = std::move(paidFor);

    // The panel has two heights, so title, price and body hang from its top: the title is at 484 -
    // 41 = 443, or at 514 - 41 = 473 with a caution. The caution and the balance box are measured
    // from the bottom instead.
    const Vec2 top{0, panel->size().height};
    kit::title(panel, question.title, top + titleAt, 32);
    kit::price(panel, Currency::dia, question.price, top + priceAt, {.size = 38, .gap = 29});
    kit::body(panel, question.body, top + bodyAt);
    if (!question.caution.empty()) kit::text(panel, question.caution, cautionAt, 20, cautionColor);
    addBalance();
    addNo(LocalizedString("dia_use_confirm_popup_cancel", "キャンセル"));
    addYes(LocalizedString("dia_use_confirm_popup_ok", "はい"));
    return true;
}

void DiaUseConfirmPopup::addBalance() {
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/common_alert_bg_item.png"), boxSize, boxAt);
    kit::body(box, LocalizedString("dia_use_confirm_popup_own", "所持数:"), captionInBox);
    kit::add(box, DiaBalance::create(), balanceInBox);
}

// With too few dia it returns without calling answer, since the player can still confirm after a
// visit to the shop. A failed payment or failed work is final and is answered with false.
bool DiaUseConfirmPopup::useDia() {
    if (UserData::getInstance()->getDiamond() < question.price) {
        routes::showDiaShop(*contentLayer);
        return false;
    }
    if (payWithDia(question.price, question.action, question.label, work)) return true;
    answer(false);
    return false;
}

}  // namespace dov
