#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;

/// Base of the popups that the header's goal button opens: a tall panel with one button. While the button
/// takes a reward, the back key is ignored; otherwise both close the popup.
class GoalPopupBase : public Made<GoalPopupBase, PopupBaseLayer> {
  protected:
    NineSlice* addPanel(const std::string& title);
    /// The box in the lower half that lists the goal's rewards.
    static NineSlice* addRewardFrame(Node* panel);
    /// `take` runs once, when the player confirms the goal.
    void addButton(Node* panel, bool reached, const std::string& takeWords, std::function<void()> take);
    /// The words on the button that confirms a goal.
    static std::string confirmWords();

    void backKey() override;

  private:
    bool isReached = false;
};

}  // namespace dov
