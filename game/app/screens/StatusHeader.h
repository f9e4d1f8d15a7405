#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

class ExpGageBase;
class HomeHeaderBar;
class Label;
class WalletSprite;

/// The header of the home, the shop and other scenes: rank, experience, coins and dia. Earned coins and dia
/// fly in while the numbers count up. In the home, the header takes turns with a bar of buttons.
class StatusHeader : public Made<StatusHeader, Layer> {
  public:
    bool init();
    /// Adds the home's bar of buttons. The header then stays hidden until the scene's transition has
    /// finished.
    void enableToggle();
    /// Enables or disables the wallet and the buttons of the home's bar.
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
    int shownCoin = 0;  // the number on the screen; the stored balance can be ahead of it
    int shownDia = 0;

    HomeHeaderBar* homeBar = nullptr;  // only in the home
    bool statusShown = true;
    bool statusAnimating = false;
    bool positionInitialized = false;
};

}  // namespace dov
