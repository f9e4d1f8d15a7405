/*
 * Runs the base's counting on a separate pair of amounts in the save, the experience collected for
 * ticket bonuses. A full gauge stays full and asks the header to refresh its unlock icon. When the
 * event for the bonus arrives, it reads the save again.
 */
#include "game/progress/screens/RankStopExpGage.h"

#include "game/app/LocalizedString.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"
#include "game/progress/Events.h"
#include "game/ui/Kit.h"

namespace dov {

bool RankStopExpGage::init() {
    if (!ExpGageBase::init("images/common_header_ticket_gauge_bg.png",
                           "images/common_header_ticket_gauge.png"))
        return false;
    kit::caption(this, LocalizedString("rank_stop_exp_gage_label", "チケットボーナス"),
                 {size().width / 2, size().height + 8}, {18, kit::brown, 3});
    on(events::getLevelStopBonus, [this] { refresh(); });
    return true;
}

ExpGageBase::Figures RankStopExpGage::stored() const {
    return {UserData::getInstance()->getExpForLevelStop(),
            OtherParameter::getInstance()->getStopLevelBonusNeedExp()};
}

int RankStopExpGage::pending() const { return UserData::getInstance()->getExpForLevelStopTmp(); }

void RankStopExpGage::store(int shown) {
    // Both amounts change in one transaction, so their sum stays the same.
    transaction([shown] {
        UserData::getInstance()->addExpForLevelStop(shown);
        UserData::getInstance()->addExpForLevelStopTmp(-shown);
    });
}

void RankStopExpGage::finishProgressAnimation() {
    // Must come first, because isFull() goes by the figures that this call reads anew.
    ExpGageBase::finishProgressAnimation();
    if (isFull()) events::headerStatusRefreshUnlockIcon.send();
}

}  // namespace dov
