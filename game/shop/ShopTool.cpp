#include "game/shop/ShopTool.h"

#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/HuntTool.h"

namespace dov {

void ShopTool::readRow(MasterColumns& columns, const char* toolColumn) {
    columns("id", id)(toolColumn, contentId)("unlock_price", price)("levelup_prices", levelupPrices);
}

void ShopTool::setTool(HuntTool& sold, int mainTargetId) {
    tool = &sold;
    targetId = mainTargetId;
    name = sold.getName();
    unlockLevel = sold.getUnlockLevel();
    isWorldMode = sold.getIsWorldMode();
}

const std::string& ShopTool::getTargetName() const {
    return HuntTargetManager::getInstance()->getHuntTarget(targetId)->getName();
}

int ShopTool::getLevel() const { return tool->getLevel(); }

}  // namespace dov
