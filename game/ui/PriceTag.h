#pragma once

#include <string>

#include "game/ui/Kit.h"

namespace dov {

enum class Currency { coin, dia, ticket, exp, recipe };
const char* iconOf(Currency currency);

struct PriceTagLook {
    float size = 30;
    float iconScale = 1;
    float gap = 27;  // from the icon's middle to the beginning of the number
    Color color = kit::brown;
    float maxWidth = 0;     // of the number
    bool centered = false;  // positioned by the middle of the number, not of the icon
};

/// An icon followed by a number: `kit::price(panel, Currency::dia, 5, {228, 348})`.
class PriceTag : public Made<PriceTag, Node> {
  public:
    bool init(Currency currency, const std::string& words, const PriceTagLook& style);
    void setAmount(int amount) { setText(std::to_string(amount)); }
    void setText(const std::string& words);

  private:
    PriceTagLook look;
    Sprite* icon = nullptr;
    Label* label = nullptr;
};

namespace kit {
/// Shows a text instead of a number, such as "x3" or the name of a recipe.
PriceTag* price(Node* parent, Currency currency, const std::string& words, Vec2 at,
                const PriceTagLook& look = {});
inline PriceTag* price(Node* parent, Currency currency, int amount, Vec2 at, const PriceTagLook& look = {}) {
    return price(parent, currency, std::to_string(amount), at, look);
}
}  // namespace kit

}  // namespace dov
