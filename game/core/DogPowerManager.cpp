#include "game/core/DogPowerManager.h"

#include "game/core/ResourceUtils.h"

namespace dov {

void DogPowerManager::initData() {
    const auto& rows = ResourceUtils::getMasterData("dog_powerup.json");
    powers.reserve(rows.size());
    for (const MasterDataRow& row : rows) powers.emplace_back(row);
}

std::vector<DogPower*> DogPowerManager::getAllResources() {
    std::vector<DogPower*> all;
    for (DogPower& power : powers) all.push_back(&power);
    return all;
}

DogPower* DogPowerManager::getDogPowerData(int type) {
    for (DogPower& power : powers)
        if (power.getId() == type) return &power;
    return nullptr;
}

}  // namespace dov
