/*
 * Fills in a notice for a player whose rank cannot rise for now, and leaves the layout to
 * StopForUpdatePopupBase. The advice depends on whether everything is unlocked already.
 */
#include "game/progress/screens/goals/LevelStopForUpdatePopup.h"

#include "game/app/LocalizedString.h"
#include "game/progress/UnlockManager.h"

namespace dov {

bool LevelStopForUpdatePopup::init() {
    Notice notice{LocalizedString("level_stop_for_update_popup_title", "アップデートを待ってね"),
                  LocalizedString("level_stop_for_update_popup_body", "ランクがMAXになったよ...！"),
                  "images/common_updatewait_img_rank.png",
                  LocalizedString("level_stop_for_update_popup_desc1",
                                  "アップデートが配信されるまでは、\nランクがこれ以上あがらないワン。\n"
                                  "それまではメインオーダーを達成して、\nレストラン目標をクリアするわん！")};
    // Only picture and advice change here; title and body stay. With nothing left to unlock, the
    // advice points to collecting tickets instead of main orders.
    if (UnlockManager::getIsAllUnlocked()) {
        notice.pictureFile = "images/common_updatewait_img_rank2.png";
        notice.advice = LocalizedString("level_stop_for_update_popup_desc2",
                                        "アップデートが配信されるまでは、\nランクがこれ以上あがらないワン。\n"
                                        "それまでは「レストラン目標」で\nチケットを貯めるわん！");
    }
    return StopForUpdatePopupBase::init(notice);
}

}  // namespace dov
