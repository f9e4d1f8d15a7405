#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The offer wall, an external service that pays players in dia for its tasks. The dia are paid when the
/// phone reports them.
class TapjoyManager : public Instance<TapjoyManager> {
  public:
    void initData();

    bool canShowAd() const;
    void showOfferWall();
    void loadOfferWall();
    /// Asks the service for dia earned since the last time.
    void check();

    void earnCurrency(int amount);
    /// Tells the player about the dia. During a scene change the message waits.
    void showEarnedAlert(int amount);

    bool getDidConnected() const { return didConnect; }
    void setDidConnected(bool did) { didConnect = did; }

  private:
    bool didConnect = false;
    int untold = 0;  // dia paid, but not shown to the player yet
    Timers timers;
    Listeners listeners;
};

}  // namespace dov
