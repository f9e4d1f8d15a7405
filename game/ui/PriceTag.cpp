/*
 * Places an icon and a text around a common origin and repeats the layout whenever the text
 * changes, because the width may decide where both go.
 */
#include "game/ui/PriceTag.h"

#include "game/ui/FontUtils.h"

namespace dov {

const char* iconOf(Currency currency) {
    // Indexed by the enum's value, so the order must match Currency and a new currency needs an
    // entry here.
    constexpr const char* icons[] = {"images/common_icon_coin.png", "images/common_icon_diamond.png",
                                     "images/common_icon_ticket.png", "images/common_icon_exp.png",
                                     "images/common_icon_recipe.png"};
    return icons[static_cast<int>(currency)];
}

bool PriceTag::init(Currency currency, const std::string& words, const PriceTagLook& style) {
    look = style;
    setCascadesOpacity(true);
    icon = kit::picture(this, iconOf(currency), {}, look.iconScale);
    label = kit::text(this, "", {}, {.color = look.color, .anchor = kit::leftMiddle, .align = Align::left});
    setText(words);
    return true;
}

void PriceTag::setText(const std::string& words) {
    // Starts from the full size again before any shrinking for the new words.
    label->setFontSize(look.size);
    label->setText(words);
    if (look.maxWidth > 0) FontUtils::shrinkWidth(label, look.maxWidth);
    // Measured after shrinking. With a gap of 27, a centred text 60 wide starts at -30 and its
    // icon sits at -57; otherwise they are at 27 and 0.
    const float start = look.centered ? -label->size().width / 2 : look.gap;
    label->setPosition(start, -1);  // digits have no descenders and would look too high
    icon->setPosition(start - look.gap, 0);
}

PriceTag* kit::price(Node* parent, Currency currency, const std::string& words, Vec2 at,
                     const PriceTagLook& look) {
    return add(parent, PriceTag::create(currency, words, look), at);
}

}  // namespace dov
