#pragma once

#include "game/chase/screens/exam/CertificatePopup.h"

namespace dov {

class CookingArena;

/// The certificate of a chef exam. ChefExams::pass has already paid the reward.
class CookingArenaSuccessPopup : public Made<CookingArenaSuccessPopup, CertificatePopup> {
  public:
    bool init(const CookingArena& passed, bool isFirst);

  protected:
    void share() const override;

    const CookingArena* exam = nullptr;
    bool isFirstClear = false;

  private:
    void addReward();
};

}  // namespace dov
