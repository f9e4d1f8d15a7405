#pragma once

#include "game/dog/DogAutoBonusManager.h"

namespace dov {

/// Sets how many things each find of DogAutoBonusManager contains at this rank; in the game's own table it is
/// always one.
inline void makeEachFind(int things, int rank) {
    using Bonuses = std::vector<BonusBase::Bonus>;
    for (BonusBase::Bonus& bonus : const_cast<Bonuses&>(DogAutoBonusManager::getInstance()->getBonuses()))
        for (BonusBase::BonusData& find : bonus.bonusDataList) find.num = bonus.rank == rank ? things : 1;
}

}  // namespace dov
