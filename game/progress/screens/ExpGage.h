#pragma once

#include "game/progress/screens/ExpGageBase.h"

namespace dov {

/// The gauge of experience towards the next rank. When it fills up, it raises the rank and stops until
/// the player closes the rank-up popup.
class ExpGage : public Made<ExpGage, ExpGageBase> {
  public:
    bool init();

  protected:
    Figures stored() const override;
    int pending() const override;
    void store(int shown) override;
    void startProgressAndLabelAnimation() override;
    void finishProgressAnimation() override;

  private:
    void rankupClosed();

    bool rankupTriggered = false;
};

}  // namespace dov
