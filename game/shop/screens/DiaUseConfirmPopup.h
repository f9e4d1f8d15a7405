#pragma once

#include <functional>
#include <string>

#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks before dia are spent. The popup gets the work that is paid for and does work and payment in one
/// transaction, so neither `Work` nor the callback may change the balance. With too few dia, "はい" opens the
/// dia shop above the popup, which stays open.
///
///     DiaUseConfirmPopup::create({price, title, "でコンロを拡張するワン？", "stove", "stove_2"},
///                                [] { return expandStove(); }, [this](bool) { refresh(); })->show();
class DiaUseConfirmPopup final : public Made<DiaUseConfirmPopup, YesNoPopup> {
  public:
    struct Question {
        int price = 0;
        std::string title;
        std::string body;  // continues the sentence that begins with the price above
        // `action` and `label` are for analytics.
        std::string action;
        std::string label;
        std::string caution = {};
    };
    /// Does what the dia pay for. If it returns false, nothing is paid.
    using Work = std::function<bool()>;

    /// `answered` gets true after the payment, and false when the player declines or the work fails.
    static ref<DiaUseConfirmPopup> create(const Question& asked, Work paidFor, Answer answered = {}) {
        return Made::create(asked, std::move(paidFor), std::move(answered));
    }
    bool init(const Question& asked, Work paidFor, Answer answered);

  private:
    bool confirm() override { return useDia(); }
    bool useDia();
    void addBalance();

    Question question;
    Work work;
};

}  // namespace dov
