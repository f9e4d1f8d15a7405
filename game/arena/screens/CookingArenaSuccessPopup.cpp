/*
 * Shows the certificate for an exam that was just passed. A first pass adds the reward, while a
 * repeated one, which pays nothing, adds an invitation to share instead. The popup only displays
 * the reward; ChefExams::pass() has already paid it. share() posts a screenshot with a text that
 * names the exam.
 */
#include "game/arena/screens/CookingArenaSuccessPopup.h"

#include "game/app/LocalizedString.h"
#include "game/arena/CookingArena.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

// Positions in the reward box; `nameFromIcon` starts at the icon
constexpr Vec2 recipePlace{40, 45};
constexpr Vec2 letterPlace{30, 45};
constexpr Vec2 nameFromIcon{20, -2};
constexpr kit::TextLook nameLook{
    .size = 43, .anchor = kit::leftMiddle, .align = Align::left, .maxWidth = 180};

}  // namespace

bool CookingArenaSuccessPopup::init(const CookingArena& passed, bool isFirst) {
    // Only the address is kept, so the record must outlive the popup; addReward() and share() read
    // it later.
    exam = &passed;
    isFirstClear = isFirst;
    const Look look{
        "images/cookingtest_detail_clear_", LocalizedString("cooking_arena_success_popup_title", "試験結果"),
        format(LocalizedString("cooking_arena_success_popup_title2", "%s 認定証"), exam->getName()),
        "Certificate of Chef",
        LocalizedString("cooking_arena_success_popup_desc",
                        "シェフ試験機構が定める\n認定基準を達成していることを\nここに証します")};
    if (!CertificatePopup::init(look)) return false;
    if (isFirstClear) {
        addReward();
    } else {
        addBoast(LocalizedString("cooking_arena_success_popup_share_title", "みんなに自慢しよう！"));
    }
    return true;
}

void CookingArenaSuccessPopup::addReward() {
    // Shared by the two rewards that have a name. The text is placed relative to the icon: a
    // recipe icon at {40, 45} puts it at {60, 43}.
    const auto addNamed = [this](const char* icon, Vec2 at) {
        Node* const box = addRewardBox();
        kit::picture(box, icon, at);
        kit::text(box, exam->getRewardName(), at + nameFromIcon, nameLook);
    };
    // There is no default case, so a compiler can warn when a new Reward is not handled here.
    switch (exam->getReward()) {
        case CookingArena::Reward::diaAndTickets:
            return addRewards(exam->getRewardTicket(), exam->getRewardDia());
        case CookingArena::Reward::recipe:
            return addNamed(iconOf(Currency::recipe), recipePlace);
        case CookingArena::Reward::costumeTicket:
            return addNamed("images/common_icon_letter.png", letterPlace);
    }
}

void CookingArenaSuccessPopup::share() const {
    const std::string text = ShareTextManager::getInstance()->getCookingArenaSuccessText(exam->getName());
    SNSManager::getInstance()->postScreenShot(SNSType::Share, text, "hunter_test_success");
}

}  // namespace dov
