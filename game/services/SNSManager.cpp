#include "game/services/SNSManager.h"

#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"

namespace dov {
namespace {

// PENDING(sharing): pictures and posts. Until then the dog says so.
void sayLater() {
    tellPlayer(LocalizedString("pending_share_title", "シェア"),
               LocalizedString("pending_share_body", "ただいま準備中だわん！\nもうすこし待ってほしいわん。"));
}

}  // namespace

void SNSManager::postScreenShot(const std::string&) { sayLater(); }

void SNSManager::postScreenShot(SNSType, const std::string&, const std::string&) { sayLater(); }

void SNSManager::postDishImage(SNSType, const std::string&, int, const std::string&) { sayLater(); }

void SNSManager::postFarmerImage(SNSType, const std::string&, int, const std::string&) { sayLater(); }

}  // namespace dov
