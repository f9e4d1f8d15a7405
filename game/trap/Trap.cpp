/*
 * Reads a trap's animals from the master table, sorts them by frequency and draws the next catch
 * from them. The names shown and the main target both rely on that order.
 */
#include "game/trap/Trap.h"

#include <algorithm>

#include "game/core/RandManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/trap/TrapTarget.h"

namespace dov {

void Trap::read(MasterColumns& columns) {
    HuntTool::read(columns);
    std::vector<std::array<int, 2>> animals;
    std::vector<std::array<int, 2>> vegetables;
    columns("target_data", animals)("rare_freq", rareFreq)("dia_num", diaNum)("vegetable_data", vegetables);
    for (const auto& [target, freq] : animals) targets.push_back({target, freq});
    // A stable sort keeps the table's order for animals that are equally frequent.
    std::stable_sort(targets.begin(), targets.end(),
                     [](const Target& a, const Target& b) { return a.freq > b.freq; });
    // Only the first entry is used.
    if (!vegetables.empty()) vegetable = {vegetables[0][0], vegetables[0][1]};
}

std::vector<std::string> Trap::getTargetNames() const {
    constexpr size_t shown = 3;
    std::vector<std::string> names(shown, "-------");
    for (size_t i = 0; i < std::min(shown, targets.size()); ++i) {
        const HuntTarget* animal = HuntTargetManager::getInstance()->getHuntTarget(targets[i].targetId);
        names[i] = animal && animal->didGet() ? animal->getName() : "?????";
    }
    return names;
}

int Trap::getOdds() const {
    const TrapTarget* target = TrapTarget::getTrapTarget(getMainTarget().targetId);
    // An unknown main target counts as 0, which leaves just the bonus.
    return (target ? target->getSuccessProbability() : 0) + getBonusFreq();
}

int Trap::getRandomTargetId() const {
    int sum = rareFreq;
    for (const Target& target : targets) sum += target.freq;
    // Each animal takes a share of the roll as large as its frequency. With 60, 30 and a rare 10,
    // a roll of 75 drops to 15, then to -15, and picks the second animal; 95 ends at 5 and gives
    // the rare catch.
    int roll = RandManager::getInstance()->generate(0, sum);
    for (const Target& target : targets) {
        roll -= target.freq;
        if (roll < 0) return target.targetId;
    }
    return TrapRareTargetId;
}

bool Trap::canBuy() const { return UserData::getInstance()->getRank() >= getUnlockLevel(); }

}  // namespace dov
