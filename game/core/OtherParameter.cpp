/*
 * Loads the balance values from the first row of a master table and uses one of them, the ticket
 * price, to convert missing tickets to dia.
 */
#include "game/core/OtherParameter.h"

#include "engine/base/Log.h"
#include "game/core/save/SavedValues.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void OtherParameter::initData() {
    const auto& rows = ResourceUtils::getMasterData("other_parameters.json");
    // Without a row the fields keep their values, which are 0 unless something has set them.
    if (rows.empty()) {
        log::error("other_parameters.json has no row");
        return;
    }
    std::vector<std::pair<int, int>> sparrow;
    MasterColumns columns(rows[0], "other_parameters.json");
    columns("ticket_to_dia", valueTicketToDia)("hunt_point_recover_price", valueHuntPointRecoverPrice);
    columns("first_junkitem_bonus_dia", valueFirstJunkItemBonusDiaNum);
    columns("auto_dog_bonus_check_interval", valueAutoBonusCheckInterval);
    columns("auto_dog_bonus_max_save_num", valueAutoBonusMaxSaveNum);
    columns("stop_level", valueStopLevel)("stop_level_ticket_num", valueStopLevelBonusTicket);
    columns("stop_level_need_exp", valueStopLevelBonusNeedExp)("minigame_retry_dia",
                                                               valueHuntGameRetryDiaNum);
    columns("new_recipe_share_dia", valueNewRecipeGetShareDiaNum)("sparrow_video_bonus", sparrow);
    // The resize adds zero pairs for missing entries, so both indexes below exist. "30:5,70" gives
    // dia weight 30, dia amount 5 and fever weight 70.
    sparrow.resize(2);  // format: "dia weight:dia amount,fever weight"
    std::tie(valueSparrowBonusDiaPer, valueSparrowBonusDiaNum) = sparrow[0];
    valueSparrowBonusFeverPer = sparrow[1].first;
}

int OtherParameter::convertTicketToDia(int tickets) const {
    // Widening comes before the multiplication, so the product can't overflow an int.
    return saturated(int64_t{tickets} * valueTicketToDia);
}

}  // namespace dov
