#include "game/shop/screens/offers/ShopToolBuyLayer.h"

#include "engine/base/Format.h"
#include "game/hunt/HuntTool.h"

namespace dov {

bool ShopToolBuyLayer::init(const ShopContent& goods, const HuntTool& tool, const std::string& animal,
                            const Words& words) {
    if (!ShopBuyLayer::init(goods)) return false;
    addPriceQuestion(tool.isOwn() ? words.levelUp : words.buy);
    if (tool.isOwn()) {
        addChange(format(words.before, tool.getBonusNum(), tool.getBonusFreq()),
                  format(words.after, tool.getNextBonusNum(), tool.getNextBonusFreq()));
    } else {
        addLine(animal, 30, 20);
        addLine(words.catches, 25, -30);
    }
    return true;
}

}  // namespace dov
