/*
 * Builds a popup that names a newly learned cooking method and shows its icon. Both come from the
 * genre's number, which serves as the id of the cookware and as part of the icon's file name.
 */
#include "game/restaurant/screens/rewards/NewCookingGenrePopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool NewCookingGenrePopup::init(CookingGenre genre) {
    const int id = static_cast<int>(genre);
    const CookingItem* const cookware = CookingItemManager::getInstance()->getCookingItem(id);
    // Refuses boiling and genres without cookware before anything is drawn, so callers must expect
    // that no popup is created.
    if (!cookware || genre == CookingGenre::boil || !PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, {540, 700});
    kit::title(panel, LocalizedString("new_cooking_genre_popup_title", "新しい料理法を習得！"), {279, 660},
               30);
    Sprite* const frame = kit::picture(panel, "images/cooking_unlock_img_bg.png", {270, 480});
    kit::pictureInMiddle(frame, format("images/cooking_unlock_icon_%d.png", id));
    // The translated text must keep its %s, which receives the cookware's cooking name.
    const std::string body =
        LocalizedString("new_cooking_genre_popup_body", "新しい料理方法\n「%s」を覚えた！");
    kit::body(panel, format(body, cookware->getCookingName()), {270, 240}, 25);
    kit::okButton(panel, {270, 80}, [this] { closeAlert(); }, kit::blue());
    return true;
}

}  // namespace dov
