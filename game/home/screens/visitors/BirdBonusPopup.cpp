/*
 * Fills a yes/no popup with the bird's offer: a title, two pictures, a text and the two buttons.
 * The base class is given `answered`; no item is handed out here.
 */
#include "game/home/screens/visitors/BirdBonusPopup.h"

#include "game/app/LocalizedString.h"

namespace dov {

bool BirdBonusPopup::init(Answer answered) {
    // Has to come first, because the calls below build on `panel`. `answered` is moved from and
    // must not be used afterwards.
    if (!YesNoPopup::init({540, 514}, std::move(answered))) return false;
    kit::title(panel, LocalizedString("bird_bonus_popup_title", "バードチャンス"), {271, 473}, 34);
    kit::picture(panel, "images/common_alert_floor.png", {270, 327});
    kit::picture(panel, "images/common_alert_withimage_birdchance.png", {270, 334});
    kit::body(panel,
              LocalizedString("bird_bonus_popup_body",
                              "鳥が光りものを持ってきたよ\n（一緒に広告も持ってるようだ）"),
              {270, 197});
    addNo(LocalizedString("bird_bonus_popup_cancel", "やめとく"), {150, 84}, kit::green(224, 28));
    addYes(LocalizedString("bird_bonus_popup_ok", "光りもの\nGET！"), {388, 84},
           kit::blue(224, 25).withIcon("images/common_alert_btn_icon_movie.png", {44, 46}, {19, 7}, 25));
    return true;
}

}  // namespace dov
