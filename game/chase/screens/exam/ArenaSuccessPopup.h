#pragma once

#include "game/chase/screens/exam/CertificatePopup.h"

namespace dov {

class Arena;

/// The certificate of a hunter exam. It only shows; Arena::clear has paid.
class ArenaSuccessPopup final : public Made<ArenaSuccessPopup, CertificatePopup> {
  public:
    bool init(const Arena& exam, bool isFirstClear);

  private:
    void share() const override;

    std::string examName;
};

}  // namespace dov
