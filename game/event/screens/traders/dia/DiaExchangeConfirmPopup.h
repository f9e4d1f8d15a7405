#pragma once

#include "game/event/DiaExchangeManager.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks for confirmation before coins or tickets are traded for dia. The callback gets true after the trade.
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
