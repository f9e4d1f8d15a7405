/*
 * Loads an animal's trap record and makes its random draws.
 */
#include "game/trap/TrapTarget.h"

#include "game/core/RandManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void TrapTarget::read(MasterColumns& columns) {
    columns("target_id", targetId)("success_probability", successProbability);
    weights.read(columns);
}

const TrapTarget* TrapTarget::getTrapTarget(int id) {
    return findRecord(masterTable<TrapTarget>("trap_target_data.json"), &TrapTarget::targetId, id);
}

// With a probability of 30 and a bonus of 5, a roll below 35 is a catch.
bool TrapTarget::calcSuccess(int bonus) const {
    return RandManager::getInstance()->generate(0, 100) < successProbability + bonus;
}

TrapTarget::Catch TrapTarget::calcTargetData() const {
    // Weight and food are taken from the same band, so they fit together.
    const WeightTable::Band& band = weights.drawBand();
    return {band.drawWeight(), band.foodNum};
}

}  // namespace dov
