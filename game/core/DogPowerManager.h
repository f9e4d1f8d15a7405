#pragma once

#include "engine/base/Instance.h"
#include "game/core/DogPower.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

class DogPowerManager : public Instance<DogPowerManager> {
  public:
    enum DOG_POWER_TYPE {
        autoBonus = 1,  // the most finds while the player is away
        moveSpeed = 2,  // per cent less time for fetching something
        sleepTime = 3,  // seconds of rest between two bonuses
        feverNum = 4,   // items that fly in during a fever
        rockBreak = 5,  // rocks that the dog can break in a chase
        holeJump = 6,
        knockDown = 7,  // per cent less time on the ground
    };

    std::vector<DogPower*> getAllResources() { return powers.all(); }
    /// Null when there is no such power.
    DogPower* getDogPowerData(int type) { return powers.find(type); }
    /// The value of a power at its current level.
    static int getCurrentPowerupNum(DOG_POWER_TYPE type) {
        return getInstance()->getDogPowerData(type)->getCurrentPowerupNum();
    }

  private:
    friend class Instance<DogPowerManager>;
    DogPowerManager();

    Catalogue<DogPower> powers;
};

}  // namespace dov
