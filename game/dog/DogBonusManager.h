#pragma once

#include <cstdint>

#include "engine/base/Instance.h"
#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// The items that the dog in the home fetches when tapped, and its rest afterwards, which rubbing shortens.
class DogBonusManager : public Instance<DogBonusManager>, public BonusBase {
  public:
    /// What the UFO has promised, as stored by UserData: its own treasure first, later sometimes a redcow. A
    /// tap on the UFO advances an even value to the next one.
    enum UfoPromise { ufoUnseen = 0, ufoTreasure = 1, ufoKeptItsWord = 2, ufoRedcow = 3 };
    /// The treasure that the dog fetches next, also from UserData.
    enum SpecialItem { noSpecialItem = 0, fromHiddenGame = 1, fromAirplane = 2 };

    void initData();

    bool canGetBonus() const { return getLeftTime() < 1; }
    /// Seconds of rest that are left, 0 or less when it is over.
    int64_t getLeftTime() const;
    /// How much of the dog's rest is over, in percent.
    float getLeftTimePer() const;

    /// Called when the dog returns. Puts its find on the home floor and starts its rest. `num` is 0 if the
    /// dog still rests or nothing could be stored.
    HomeItemId fetch();
    /// Only chooses the find: an item promised by a visitor or the hidden game, otherwise a random one.
    HomeItemId acquireDogBonus();
    bool setNextTime();
    /// Ends the dog's rest.
    bool enableBonus();

    void increaseTapCount() { ++tapCount; }
    /// Called every second. Ten rubs shorten the dog's rest by a second.
    void applyTapBonus();

  private:
    int tapCount = 0;
};

}  // namespace dov
