#pragma once

#include <cstdint>

#include "engine/base/Instance.h"
#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// The items that the dog fetches when the player taps it, and its rest afterwards. Rubbing the dog shortens
/// the rest.
class DogBonusManager : public Instance<DogBonusManager>, public BonusBase {
  public:
    /// What the UFO, a visitor of the home, has promised: first a treasure, later a redcow. `ufoKeptItsWord`
    /// means that the dog has fetched it. Stored in UserData.
    enum UfoPromise { ufoUnseen = 0, ufoTreasure = 1, ufoKeptItsWord = 2, ufoRedcow = 3 };
    /// Who promised the next special item. Stored in UserData.
    enum SpecialItem { noSpecialItem = 0, fromHiddenGame = 1, fromAirplane = 2 };

    void initData();

    bool canGetBonus() const { return getLeftTime() < 1; }
    /// Seconds until the dog has rested enough; 0 or less if it has.
    int64_t getLeftTime() const;
    /// How much of the dog's rest is over, in percent.
    float getLeftTimePer() const;

    /// Called when the dog returns. Puts its find on the home floor and starts its rest. The result's `num`
    /// is 0 if the dog still had to rest or the save failed.
    HomeItemId fetch();
    /// Chooses the find: a promised item that is due, which fulfils the promise, otherwise a random one. The
    /// caller has to store it.
    HomeItemId acquireDogBonus();
    bool setNextTime();
    /// Ends the dog's rest.
    bool enableBonus();

    void increaseTapCount() { ++tapCount; }
    /// Called every second while the resting dog is shown. Ten rubs shorten the rest by a second.
    void applyTapBonus();

  private:
    int tapCount = 0;
};

}  // namespace dov
