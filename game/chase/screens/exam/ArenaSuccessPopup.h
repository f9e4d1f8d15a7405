#pragma once

#include "game/chase/screens/exam/CertificatePopup.h"

namespace dov {

class Arena;

/// The certificate of a hunter exam. Arena::clear has already paid the reward.
class ArenaSuccessPopup final : public Made<ArenaSuccessPopup, CertificatePopup> {
  public:
    bool init(const Arena& exam, bool isFirstClear);

  private:
    void share() const override;

    std::string examName;
};

}  // namespace dov
