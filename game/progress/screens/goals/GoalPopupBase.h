#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;

/// Base of the popups that the header's goal button opens: a tall panel with one button. While the button
/// confirms a goal or takes tickets, the back key is ignored; otherwise both close the popup.
class GoalPopupBase : public Made<GoalPopupBase, PopupBaseLayer> {
  protected:
    NineSlice* addPanel(const std::string& title);
    /// A box in the lower half for text about the rewards.
    static NineSlice* addRewardFrame(Node* panel);
    /// If `reached`, the button runs `take`, once. Otherwise it closes the popup.
    void addButton(Node* panel, bool reached, const std::string& takeWords, std::function<void()> take);
    /// The words on the button that confirms a goal.
    static std::string confirmWords();

    void backKey() override;

  private:
    bool isReached = false;
};

}  // namespace dov
