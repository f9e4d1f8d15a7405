#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Foods;
class NineSlice;
class Stove;

/// All about a dish before it is cooked: price, time, and the stock of what it needs. With everything at hand
/// it asks the cooking tab to start (events::startCooking); otherwise dia can make up for what is missing,
/// and the dish goes onto the stove in the same transaction.
class RecipeDetailPopup final : public Made<RecipeDetailPopup, PopupBaseLayer> {
  public:
    bool init(Foods& shown, Stove& freeStove);
    /// "2分05秒". Beyond an hour it is rounded up to whole minutes.
    static std::string getCookingTimeStr(int seconds);

  private:
    void addCookingTime();
    void addIngredients();
    void addButtons();
    void showShortcutCutin();

    Foods* dish = nullptr;
    Stove* stove = nullptr;
    NineSlice* panel = nullptr;
};

}  // namespace dov
