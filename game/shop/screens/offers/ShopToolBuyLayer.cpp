/*
 * Builds the popup shared by traps and hunt items from texts that the derived class supplies.
 * Ownership of the tool picks the question and the details.
 */
#include "game/shop/screens/offers/ShopToolBuyLayer.h"

#include "engine/base/Format.h"
#include "game/hunt/HuntTool.h"
#include "game/shop/ShopTool.h"

namespace dov {

bool ShopToolBuyLayer::init(const ShopTool& goods, const Words& words) {
    if (!ShopBuyLayer::init(goods)) return false;
    const HuntTool& tool = goods.getTool();
    addPriceQuestion(tool.isOwn() ? words.levelUp : words.buy);
    if (tool.isOwn()) {
        addChange(format(words.before, tool.getBonusNum(), tool.getBonusFreq()),
                  format(words.after, tool.getNextBonusNum(), tool.getNextBonusFreq()));
    } else {
        // The target's name and the line below it read as one sentence.
        addLine(goods.getTargetName(), 30, 20);
        addLine(words.catches, 25, -30);
    }
    return true;
}

}  // namespace dov
