/*
 * Fills the shared certificate with a hunter exam's texts, then adds either the reward or the
 * invitation to share, depending on whether this was the first pass.
 */
#include "game/chase/screens/exam/ArenaSuccessPopup.h"

#include "game/app/LocalizedString.h"
#include "game/chase/Arena.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"

namespace dov {

bool ArenaSuccessPopup::init(const Arena& exam, bool isFirstClear) {
    // Copied because `share` needs the name later, when a button is tapped, and the exam itself
    // isn't kept.
    examName = exam.getName();
    const Look look{
        "images/hunttest_clear_", LocalizedString("arena_success_popup_title", "試験結果"),
        format(LocalizedString("arena_success_popup_title2", "%s 認定証"), examName), "Certificate of Hunter",
        LocalizedString("arena_success_popup_desc",
                        "ハンター試験機構が定める\n認定基準を達成していることを\nここに証します")};
    if (!CertificatePopup::init(look)) return false;
    if (isFirstClear) {
        // This only displays the amounts; nothing is credited here.
        addRewards(exam.getRewardTicket(), exam.getRewardDia());
    } else {
        addBoast(LocalizedString("arena_success_popup_share_title", "みんなに自慢しよう！"));
    }
    return true;
}

void ArenaSuccessPopup::share() const {
    const std::string text = ShareTextManager::getInstance()->getArenaSuccessText(examName);
    SNSManager::getInstance()->postScreenShot(SNSType::Share, text, "hunter_test_success");
}

}  // namespace dov
