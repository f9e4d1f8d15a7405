/*
 * Declares the list cell that edits the stock of one food.
 */
#pragma once

#include "game/debug/frame/DebugCell.h"

namespace dov {

class Foods;

class FoodDebugCell final : public Made<FoodDebugCell, DebugCell> {
  public:
    bool init(Foods& shown);
    void touched() override;

  private:
    void changedValue(int count);

    // Set by init, which must run before the other methods use it.
    Foods* food = nullptr;
    Label* ownNum = nullptr;
};

}  // namespace dov
