/*
 * Composes a dish's card on a base image: the large illustration is chosen by id alone, while the
 * name and description come from FoodManager. The sprite needs no scene, as its caller draws it
 * into a render target.
 */
#include "game/services/screens/FoodShareImg.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 dishPlace{266, 271};
constexpr Vec2 commentPlace{343, 48};
constexpr Vec2 namePlace{481, 424};
constexpr Vec2 descriptionPlace{703, 235};
constexpr Size descriptionBox{450, 258};
constexpr Vec2 logoPlace{879, 65};

}  // namespace

bool FoodShareImg::init(int dishId) {
    if (!Sprite::init("images/share_food_base.png")) return false;
    kit::picture(this, format("images/illust_food_l_%d.png", dishId), dishPlace);
    kit::text(this, LocalizedString("food_share_img_comment", "出来ました〜！"), commentPlace, 24);
    // An id that FoodManager doesn't know leaves out both texts, but init still succeeds and the
    // card is made without them.
    if (const Foods* const dish = FoodManager::getInstance()->getFood(dishId)) {
        kit::text(this, dish->getName(), namePlace,
                  {.size = 50, .anchor = kit::leftMiddle, .maxWidth = descriptionBox.width});
        kit::text(this, dish->getDesc(), descriptionPlace,
                  {.size = 30, .align = Align::left, .box = descriptionBox, .spacing = -1.5f});
    }
    kit::picture(this, "images/share_food_logo.png", logoPlace);
    return true;
}

}  // namespace dov
