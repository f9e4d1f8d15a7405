/*
 * Declares the list cell that gives or takes one recipe when touched.
 */
#pragma once

#include "game/debug/frame/DebugCell.h"

namespace dov {

class Recipe;

class RecipeDebugCell final : public Made<RecipeDebugCell, DebugCell> {
  public:
    bool init(const Recipe& recipe);
    void touched() override { toggleOwned(); }

  private:
    static const char* createIsOwnString(bool isOwned) { return isOwned ? "取得済み" : "未取得"; }
    void toggleOwned();

    // Only the id is kept, so the cell needs no recipe object after init.
    int recipeId = 0;
    Label* hasOwn = nullptr;
};

}  // namespace dov
