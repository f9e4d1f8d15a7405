/*
 * Fills the catalogue of the dog's powers from its master table.
 */
#include "game/core/DogPowerManager.h"

namespace dov {

DogPowerManager::DogPowerManager() : powers("dog_powerup.json") {}

}  // namespace dov
