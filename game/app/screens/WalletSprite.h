#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

class BitmapLabel;

/// The purse in the status header: coins above, dia below. A tap leads to the dia shop.
class WalletSprite : public Made<WalletSprite, TouchableSprite>, public HomeObject {
  public:
    bool init();

    /// Shows the stored balances.
    void refresh();
    void refreshOnlyCoin();
    // These show a temporary number while coins or dia are flying in.
    void updateCoin(int count);
    void updateDia(int count);

    void onTouchEnded(const Touch& touch) override;

  private:
    BitmapLabel* addNumber(Vec2 rightEnd);

    BitmapLabel* coinLabel = nullptr;
    BitmapLabel* diaLabel = nullptr;
};

}  // namespace dov
