#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class NineSlice;

/// The form of what the header's goal button opens: a tall panel with one button. A goal that is reached can
/// only be left by taking it; any other closes with its button or the back key.
class GoalPopupBase : public Made<GoalPopupBase, PopupBaseLayer> {
  protected:
    NineSlice* addPanel(const std::string& title);
    /// The box in the lower half, which says what the goal brings.
    static NineSlice* addRewardFrame(Node* panel);
    /// `take` runs once.
    void addButton(Node* panel, bool reached, const std::string& takeWords, std::function<void()> take);
    /// The words on the button that confirms a goal.
    static std::string confirmWords();

    void backKey() override;

  private:
    bool isReached = false;
};

}  // namespace dov
