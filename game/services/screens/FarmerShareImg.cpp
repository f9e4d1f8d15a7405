/*
 * Builds a picture to post by laying a label plate, an illustration, a speech text and a logo over
 * a base image, with the animal's id choosing the first two.
 */
#include "game/services/screens/FarmerShareImg.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 plateCorner{37, 468};
constexpr Vec2 commentPlace{315, 155};
constexpr Vec2 logoPlace{892, 63};

}  // namespace

bool FarmerShareImg::init(int huntTargetId) {
    if (!Sprite::init("images/share_farmer_base.png")) return false;
    const std::string name = format("images/illust_food_share_farmer_%d", huntTargetId);
    // With y pointing up, anchor {0, 1} pins the plate's top left corner, so labels of different
    // sizes line up there.
    kit::picture(this, name + "_label.png", plateCorner)->setAnchor({0, 1});
    kit::picture(this, name + ".png", {size().width, 0})->setAnchor({1, 0});
    kit::text(this, LocalizedString("farmer_share_img_comment", "こうじゃ！"), commentPlace, 28);
    kit::picture(this, "images/share_farmer_logo.png", logoPlace);
    return true;
}

}  // namespace dov
