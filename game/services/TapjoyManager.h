#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The offer wall, an outside service that pays players in dia for what they do there. What they earned is
/// paid out when the phone reports it.
class TapjoyManager : public Instance<TapjoyManager> {
  public:
    void initData();

    bool canShowAd() const;
    void showOfferWall();
    void loadOfferWall();
    /// Asks for what was earned since the last time.
    void check();

    void earnCurrency(int amount);
    /// Waits for the end of a scene change.
    void showEarnedAlert(int amount);

    bool getDidConnected() const { return didConnect; }
    void setDidConnected(bool did) { didConnect = did; }

  private:
    bool didConnect = false;
    int untold = 0;  // dia that the player has but has not heard of
    Timers timers;
    Listeners listeners;
};

}  // namespace dov
