#include "game/shop/ShopRedcow.h"

#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void ShopRedcow::read(MasterColumns& columns) {
    columns("id", id)("name", name)("price", price)("num", num);
    contentId = id;
}

bool ShopRedcow::hasRoom() const { return UserData::getInstance()->getRedcow() + num <= UserData::maxRedcow; }

bool ShopRedcow::handOver() const {
    if (!hasRoom()) return false;
    UserData::getInstance()->increaseRedcow(num, false);
    return true;
}

}  // namespace dov
