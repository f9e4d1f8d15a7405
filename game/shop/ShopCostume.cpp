/*
 * Sells costumes, each of them once. Only the table row is stored; ownership, bonus and wearer are
 * read from CostumeManager's costume at every call, so they follow the player's current state.
 */
#include "game/shop/ShopCostume.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/CostumeManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void ShopCostume::read(MasterColumns& columns) {
    columns("id", id)("costume_id", contentId)("name", name)("price", price);
    if (!CostumeManager::getInstance()->getAnyCostume(contentId)) leaveOut(table);
}

Costume* ShopCostume::getCostume() const { return CostumeManager::getInstance()->getCostume(contentId); }

std::string ShopCostume::getDesc() const {
    // The texts for cooking time and vegetables are returned as format strings: their %d is still
    // open, so the caller has to fill in the percentage.
    switch (getCostume()->getCostumeBonus().type) {
        case CostumeManager::shorterCooking:
            return LocalizedString("shop_costume_desc_cooking_time", "全ての料理時間・%d%%短縮");
        case CostumeManager::moreVegetables:
            return LocalizedString("shop_costume_desc_vege_event_up", "べジじぃがくれる食材・%d%%増量");
        case CostumeManager::slowHunt:
            return LocalizedString("shop_costume_desc_slow_hunt_bonus_up", "じっくりハントボーナスが2倍");
        case CostumeManager::quickHunt:
            return LocalizedString("shop_costume_desc_quick_hunt_num_up",
                                   "すばやくハントでも\nじっくりと同じ肉の量GET");
        case CostumeManager::secondDish:
            return LocalizedString("shop_costume_desc_critical_cooking_up", "クリティカルクッキング率アップ");
        default:
            return LocalizedString("shop_costume_desc_none", "特に無し");
    }
}

// An owned costume counts as fully levelled, which makes isForSale refuse a second purchase before
// anything is paid.
bool ShopCostume::isMaxLevel() const { return getCostume()->isOwn(); }

bool ShopCostume::handOver() const { return getCostume()->buy(); }

// The path also depends on the wearer: size "s" and costume 3 of the chef give
// images/illust_costume_s_character_3.png, and any other type gives "dog".
std::string ShopCostume::getPicture(const char* size) const {
    const Costume& costume = *getCostume();
    const char* wearer = costume.getCostumeType() == CostumeManager::chef ? "character" : "dog";
    return format("images/illust_costume_%s_%s_%d.png", size, wearer, costume.getCostumeId());
}

}  // namespace dov
