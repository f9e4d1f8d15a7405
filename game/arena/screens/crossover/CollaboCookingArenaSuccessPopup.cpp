/*
 * Shares a screenshot of the certificate with a text that names the exam, and puts the costume
 * ticket between "OK" and closing.
 */
#include "game/arena/screens/crossover/CollaboCookingArenaSuccessPopup.h"

#include "game/arena/CookingArena.h"
#include "game/event/screens/CollaboTicketGetPopup.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"

namespace dov {

void CollaboCookingArenaSuccessPopup::share() const {
    const std::string text =
        ShareTextManager::getInstance()->getCollaboCookingArenaSuccessText(exam->getName());
    SNSManager::getInstance()->postScreenShot(SNSType::Share, text, "collabo_cooking_arena_success");
}

// Passing an exam again, or winning another kind of reward, closes the certificate at once.
void CollaboCookingArenaSuccessPopup::okTapped() {
    if (isFirstClear && exam->getReward() == CookingArena::Reward::costumeTicket) return showGetRewardPopup();
    closeAlert();
}

void CollaboCookingArenaSuccessPopup::showGetRewardPopup() {
    // The certificate stays open under the ticket popup and closes from that popup's callback.
    CollaboTicketGetPopup::create("コラボシェフ試験", exam->getRewardName() + "GET!")
        ->showOn(contentLayer, [this] { closeAlert(); });
}

}  // namespace dov
