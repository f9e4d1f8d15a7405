#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

class ExpGageBase;
class HomeHeaderBar;
class Label;
class WalletSprite;

/// The strip across the top of every full scene: rank, experience, coins and dia. What is earned flies in and
/// is counted up to what is stored. In the home it makes room for a bar of buttons and comes back when
/// something is earned.
class StatusHeader : public Made<StatusHeader, Layer> {
  public:
    bool init();
    /// Adds the home's bar. The strip then waits above the screen until the scene has been entered.
    void enableToggle();
    /// Off while a bonus plays: the wallet and the home's buttons don't answer.
    void setIsEnabled(bool on);

    void toggleStatusShown();
    void showStatus();
    void hideStatus();

    void onEnterTransitionDidFinish() override;

  private:
    void listen();
    void refresh();
    void refreshOnlyCoin();
    void refreshGage();
    void letGaugeHideStatus();
    void increaseCoinWithAnimation(int amount, int icons);
    void increaseDiaWithAnimation(int amount);
    void initStatusPositionForToggle();
    void slide(bool toStatus);

    Layer* headerLayer = nullptr;
    Label* rankLabel = nullptr;
    ExpGageBase* expGauge = nullptr;
    WalletSprite* wallet = nullptr;
    int shownCoin = 0;  // while coins or dia are in the air, less than is stored
    int shownDia = 0;

    HomeHeaderBar* homeBar = nullptr;  // only in the home
    bool statusShown = true;
    bool statusAnimating = false;
    bool positionInitialized = false;
};

}  // namespace dov
