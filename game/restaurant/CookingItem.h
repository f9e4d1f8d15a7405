#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// The cookware of one genre. With each level that the player buys, dishes of the genre are done sooner.
class CookingItem : public SQLiteBase {
  public:
    CookingItem() : SQLiteBase("cooking_item_level") {}
    void read(MasterColumns& columns);

    /// The number of its genre, too.
    int getId() const { return id; }
    const std::string& getName() const { return name; }
    /// What one does with it: "焼く".
    const std::string& getCookingName() const { return cookingName; }

    int getMaxLevel() const { return static_cast<int>(shortenings.size()); }
    /// 0 as long as it was never bought.
    int getLevel() const;
    /// Per cent of the cooking time that are saved at a level, together with what costumes save.
    int getShorPer(int level) const;
    /// One level more, for nothing. False at the top.
    bool levelup();
    void leveldownForDebug();

  private:
    bool changeLevel(int level) const;

    int id = 0;
    std::string name;
    std::string cookingName;
    std::vector<int> shortenings;
    mutable CopyOfSave<int> levelNow;
};

}  // namespace dov
