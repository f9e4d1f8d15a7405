/*
 * Opens the offer wall through a Java class and pays out the dia that players earn there.
 * earnCurrency stores the dia, tells the player and then reports them as spent, in that order, so
 * that dia are not used up at the service before the game has them.
 */
#include "game/services/TapjoyManager.h"

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/services/AdManager.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/Events.h"

namespace dov {
namespace {
constexpr java::Class phone{"jp/velmora/pravutils/TapjoyManager"};
}

void TapjoyManager::initData() {
    // A closed wall is loaded again at once, ready for its next opening.
    listeners.on(events::tapjoyClosed, [this] { loadOfferWall(); });
}

bool TapjoyManager::canShowAd() const {
    return didConnect && AdsFlagManager::getInstance()->getTapjoyFlag() && phone.ask<bool>("canShow");
}

void TapjoyManager::showOfferWall() {
    if (!didConnect) return;
    AdManager::getInstance()->disableBackgroundResumeAdTemp();
    phone.call("showOfferwall");
}

void TapjoyManager::loadOfferWall() { phone.call("loadOfferwall"); }

void TapjoyManager::check() {
    if (didConnect) phone.call("check");
}

void TapjoyManager::earnCurrency(int amount) {
    // Dia that could not be stored stay with the service, which reports them again.
    if (amount <= 0 || !transaction([=] { UserData::getInstance()->increaseDia(amount, true); })) return;
    showEarnedAlert(amount);
    phone.call("spendCurrency", amount);
}

void TapjoyManager::showEarnedAlert(int amount) {
    // Amounts add up until a message appears. If 5 and then 3 dia arrive during a scene change,
    // the first message afterwards reports 8 and resets the sum; a call still waiting then finds 0
    // and returns.
    untold += amount;
    if (untold == 0) return;  // the message for a later reward has included this one
    if (director().isInTransition()) {
        // The retry passes 0, because the amount is already in the sum and would be counted twice.
        timers.once("showEarnedAlert", 1, [this] { showEarnedAlert(0); });
        return;
    }
    showSystemMessage(
        format(LocalizedString("tapjoy_manager_get_body", "Tapjoyでダイヤ%d個を獲得したよ！"), untold),
        LocalizedString("tapjoy_manager_get_title", "ダイヤ獲得"));
    untold = 0;
}

}  // namespace dov
