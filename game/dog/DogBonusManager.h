#pragma once

#include <cstdint>

#include "engine/base/Instance.h"
#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// What the dog on the home screen fetches when it is tapped. Then it rests; rubbing it makes the rest
/// shorter.
class DogBonusManager : public Instance<DogBonusManager>, public BonusBase {
  public:
    /// What the UFO promised, as UserData keeps it: its own treasure first, later a redcow now and then. A
    /// tap on it leads from the even numbers to the next.
    enum UfoPromise { ufoUnseen = 0, ufoTreasure = 1, ufoKeptItsWord = 2, ufoRedcow = 3 };
    /// Treasures that wait for the dog, likewise.
    enum SpecialItem { noSpecialItem = 0, fromHiddenGame = 1, fromAirplane = 2 };

    void initData();

    bool canGetBonus() const { return getLeftTime() < 1; }
    /// Seconds of rest that are left, 0 or less when it is over.
    int64_t getLeftTime() const;
    /// Per cent of the rest that are over.
    float getLeftTimePer() const;

    /// The dog is back: what it brought lies on the home floor, and its rest begins. It brings 0 things while
    /// it rests, and when that could not be stored.
    HomeItemId fetch();
    /// The thing alone. What visitors and the hidden game promised comes before what chance brings.
    HomeItemId acquireDogBonus();
    bool setNextTime();
    /// The rest is over.
    bool enableBonus();

    void increaseTapCount() { ++tapCount; }
    /// Every second of the rest: ten rubs save another one.
    void applyTapBonus();

  private:
    int tapCount = 0;
};

}  // namespace dov
