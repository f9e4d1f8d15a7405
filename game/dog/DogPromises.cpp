/*
 * Records promises as flags in UserData, which DogBonusManager reads and changes at the next
 * fetch.
 */
#include "game/dog/DogPromises.h"

#include "game/core/UserData.h"
#include "game/dog/DogBonusManager.h"

namespace dov {

bool dogPromises::promiseFromUfo() {
    UserData& player = *UserData::getInstance();
    switch (player.getUFOItemFlag()) {
        case DogBonusManager::ufoUnseen:
            return player.setUFOItemFlag(DogBonusManager::ufoTreasure);
        case DogBonusManager::ufoKeptItsWord:
            return player.setUFOItemFlag(DogBonusManager::ufoRedcow);
        // The treasure or the redcow is still to be fetched. Nothing needs storing, so this counts
        // as success.
        default:
            return true;
    }
}

bool dogPromises::promiseFromAirplane() {
    return UserData::getInstance()->setDogSpecialItemFlag(DogBonusManager::fromAirplane);
}

}  // namespace dov
