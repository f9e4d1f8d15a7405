/*
 * Loads weighted reward lists from a master table, one per row, and draws from the list of a given
 * rank.
 */
#include "game/home/BonusBase.h"

#include "game/core/RandManager.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/core/tables/TextValues.h"

namespace dov {

BonusBase::Bonus BonusBase::createBonus(int rank, const std::string& text) {
    Bonus bonus{rank, {}};
    for (const auto& [item, num, weight] : toGroups<3>(text))
        bonus.bonusDataList.push_back({item, num, weight});
    return bonus;
}

BonusBase::BonusData BonusBase::getBonusDataRandomly(const Bonus& bonus) {
    const BonusData* drawn = RandManager::getInstance()->draw(bonus.bonusDataList, &BonusData::weight);
    // A draw without a result becomes an all-zero reward, so callers need no null check.
    return drawn ? *drawn : BonusData();
}

BonusBase::BonusData BonusBase::getBonusDataRandomly(int rank) const {
    // The first matching row wins, and an unknown rank gives zeros instead of a neighboring rank's
    // list.
    for (const Bonus& bonus : bonuses)
        if (bonus.rank == rank) return getBonusDataRandomly(bonus);
    return {};
}

void BonusBase::load(const std::string& table) {
    for (const MasterDataRow& row : ResourceUtils::getMasterData(table))
        bonuses.push_back(createBonus(row.integer("rank"), row.text("item_data")));
}

}  // namespace dov
