/*
 * Hands its texts and picture to the base class, which builds the whole view. The braced values
 * fill Notice by position, so they must keep the order title, message, picture, advice.
 */
#include "game/progress/screens/goals/UnlockStopForUpdatePopup.h"

#include "game/app/LocalizedString.h"

namespace dov {

bool UnlockStopForUpdatePopup::init() {
    return StopForUpdatePopupBase::init(
        {LocalizedString("unlock_stop_for_update_popup_title", "アップデートを待ってね"),
         LocalizedString("unlock_stop_for_update_popup_desc", "今の目標を全部達成したよ！"),
         "images/common_updatewait_img_mission.png",
         LocalizedString("unlock_stop_for_update_popup_desc2",
                         "アップデートが配信されるまでは、\n一定の経験値ごとに\n"
                         "チケットがもらえるわん！\n「レストラン目標」をチェックわん！")});
}

}  // namespace dov
