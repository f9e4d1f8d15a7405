#include "game/shop/ShopRest.h"

#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void ShopRest::read(MasterColumns& columns) {
    columns("id", id)("name", name)("price", price)("num", num);
    contentId = id;
}

std::string ShopRest::getDesc() const {
    switch (id) {
        case 2:
            return LocalizedString("shop_rest_desc_2", "さらに10分短縮\n(心地よい休憩モーション)");
        case 3:
            return LocalizedString("shop_rest_desc_3", "さらに10分短縮\n(さらに心地よいモーション)");
        default:
            return LocalizedString("shop_rest_desc_1", "10分短縮\n(休憩モーションを追加)");
    }
}

bool ShopRest::getIsLocked() const { return UserData::getInstance()->getRestLevel() + 1 < id; }

bool ShopRest::isMaxLevel() const { return UserData::getInstance()->getRestLevel() >= id; }

bool ShopRest::handOver() const { return UserData::getInstance()->setRestLevel(id); }

}  // namespace dov
