#include "game/event/VegeBonusManager.h"

#include "game/core/RandManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"

namespace dov {

bool VegeBonusManager::canShowVegeBonus() {
    return TimeData::getInstance()->getNextVegeBonusTime() < TimeManager::getInstance()->getCurrentTime();
}

void VegeBonusManager::setNextVegeTime() {
    constexpr int interval = 6 * 3600;
    constexpr int noise = 20;
    TimeData::getInstance()->setNextVegeBonusTime(TimeManager::getInstance()->getCurrentTime() + interval +
                                                  RandManager::getInstance()->generate(-noise, noise));
}

}  // namespace dov
