#pragma once

#include <functional>
#include <string>

#include "game/ui/YesNoPopup.h"

namespace dov {

/// The question before dia are spent. It is handed the work that they pay for and does both in one
/// transaction, so neither the work nor the callback touches the balance. With too few dia, "はい" opens the
/// dia shop above it, and the question stays.
///
///     DiaUseConfirmPopup::create({price, title, "でコンロを拡張するワン？", "stove", "stove_2"},
///                                [] { return expandStove(); }, [this](bool) { refresh(); })->show();
class DiaUseConfirmPopup final : public Made<DiaUseConfirmPopup, YesNoPopup> {
  public:
    struct Question {
        int price = 0;
        std::string title;
        std::string body;  // reads on from the price, which stands above it
        // What the reports hear with the price
        std::string action;
        std::string label;
        std::string caution = {};
    };
    /// Returns whether it was done; if not, nothing is paid.
    using Work = std::function<bool()>;

    /// `answered` hears true after the payment, and false when the player declines or the work is refused.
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
