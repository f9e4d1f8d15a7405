/*
 * Draws one row of the list of the dog's powers, with picture, texts, level and either the price
 * of the next level or a note that there is none. Everything is read from the DogPower in init()
 * and no reference is kept, so the cell has to be built again after a level-up. Places are fixed,
 * except where they depend on the size of a picture or a text.
 */
#include "game/dog/screens/DogPowerupCell.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/DogPower.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr Size cellSize{500, 176};
constexpr Vec2 namePlace{140, 140};
constexpr Vec2 descriptionPlace{140, 88};
constexpr Vec2 levelPlace{350, 140};
constexpr float footY = 18;
constexpr int mostPipsInCell = 5;

}  // namespace

bool DogPowerupCell::init(const DogPower& power) {
    // The background differs at the highest level, and without it the cell isn't created.
    if (!NineSlice::init(power.isMaxLevel() ? "images/home_dog_cell_max.png" : "images/home_dog_cell.png",
                         Rect{0, 0, 186, 63}, Rect{167, 17, 2, 2}, cellSize))
        return false;
    kit::text(this, power.getName(), namePlace, {.size = 30, .anchor = kit::leftMiddle, .maxWidth = 180});
    kit::text(this, power.getDesc(), descriptionPlace,
              {.size = 20, .anchor = kit::leftMiddle, .align = Align::left, .maxWidth = 350});
    Sprite* const picture = kit::picture(this, format("images/illust_dog_s_%d.png", power.getId()), {});
    // The picture's width is known only after loading, so it is placed afterwards. Its left edge
    // is always 15 from the cell's: a width of 100 puts the centre at 65.
    picture->setPosition(picture->size().width / 2 + 15, cellSize.height / 2);
    addLevel(power.getLevel());

    if (power.isMaxLevel()) {
        kit::text(this, LocalizedString("dog_powerup_cell_level_max", "レベルMAX"), {320, footY}, 25);
        // A child of the picture, with its upper right corner on the picture's, so it follows the
        // picture's size.
        kit::picture(picture, "images/home_dog_icon_max.png", {picture->size().width, picture->size().height})
            ->setAnchor({1, 1});
    } else {
        // Only below the highest level, as there is no next price otherwise.
        addPrice(power.getNextPrice());
    }
    if (power.getIsNew()) {
        // The mark may be null, in which case the cell is shown without it.
        if (NewSprite* const mark = kit::add(this, NewSprite::create(), {50, cellSize.height})) {
            mark->setScale(0.7f);
            // Lets the mark be found among the cell's children later.
            mark->setName("newIcon");
        }
    }
    return true;
}

void DogPowerupCell::addPrice(int tickets) {
    const Label* const offer = kit::text(this, LocalizedString("dog_powerup_cell_powerup", "パワーアップ"),
                                         {300, footY}, 25, colors::white);
    // Starts from the label's right edge, because the length of the text depends on the language.
    kit::price(this, Currency::ticket, tickets, {offer->bounds().right() + 28, footY},
               {.size = 25, .iconScale = 0.9f, .gap = 23, .color = colors::white});
}

/// Shows the power's level: a mark for each level or, if that would be too many, one mark with the number.
void DogPowerupCell::addLevel(int level) {
    constexpr char pip[] = "images/home_dog_icon_level_on.png";
    const Vec2 first = levelPlace + Vec2{25, 0};
    kit::picture(this,
                 level > 0 ? "images/home_dog_label_level_on.png" : "images/home_dog_label_level_off.png",
                 levelPlace);
    // An empty mark stands in the place where the first level will appear.
    if (level == 0) {
        kit::picture(this, "images/home_dog_icon_level_off.png", first);
    } else if (level <= mostPipsInCell) {
        // The marks are 22 apart: level 3 puts them at x 375, 397 and 419, and the fifth would be
        // at 463, still inside the cell's width of 500.
        for (int i = 0; i < level; ++i) kit::picture(this, pip, first + Vec2{22.f * i, 0});
    } else {
        // From level 6 on, one mark at 377 and the number at 398 take the place of the row.
        kit::picture(this, pip, first + Vec2{2, 0});
        kit::bitmapText(this, std::to_string(level), first + Vec2{23, -3}, "fonts/shopLevelNumber.fnt");
    }
}

}  // namespace dov
