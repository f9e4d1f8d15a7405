#pragma once

#include "game/progress/screens/ExpGageBase.h"

namespace dov {

/// After the final goal, experience earns tickets. At the last rank, this gauge shows the progress towards
/// the next tickets.
class RankStopExpGage : public Made<RankStopExpGage, ExpGageBase> {
  public:
    bool init();

  protected:
    Figures stored() const override;
    int pending() const override;
    void store(int shown) override;
    void finishProgressAnimation() override;
};

}  // namespace dov
