#pragma once

#include "game/progress/screens/ExpGageBase.h"

namespace dov {

/// The experience on the way to the next rank. It is this gauge that raises the rank: when it is full. The
/// rest waits until the player has closed the rank-up popup.
class ExpGage : public Made<ExpGage, ExpGageBase> {
  public:
    bool init();

  protected:
    Figures stored() const override;
    int waiting() const override;
    void store(int shown) override;
    void startProgressAndLabelAnimation() override;
    void finishProgressAnimation() override;

  private:
    void rankupClosed();

    bool rankupTriggered = false;
};

}  // namespace dov
