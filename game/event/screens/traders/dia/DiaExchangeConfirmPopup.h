#pragma once

#include "game/event/DiaExchangeManager.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The last question before coins or tickets are traded for dia. Its callback gets true when they have been.
class DiaExchangeConfirmPopup final : public Made<DiaExchangeConfirmPopup, YesNoPopup> {
  public:
    bool init(DiaExchangeManager::Type paidWith, Answer answered = {});

  private:
    bool confirm() override { return DiaExchangeManager::getInstance()->exchange(type); }
    void addQuestion();
    std::string amountText(int amount) const;

    DiaExchangeManager::Type type{};
};

}  // namespace dov
