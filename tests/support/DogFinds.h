#pragma once

#include "game/dog/DogAutoBonusManager.h"

namespace dov {

/// From now on each find of the dog at this rank is so many things; in the game's own table it is always one.
inline void makeEachFind(int things, int rank) {
    using Bonuses = std::vector<BonusBase::Bonus>;
    for (BonusBase::Bonus& bonus : const_cast<Bonuses&>(DogAutoBonusManager::getInstance()->getBonuses()))
        for (BonusBase::BonusData& find : bonus.bonusDataList) find.num = bonus.rank == rank ? things : 1;
}

}  // namespace dov
