#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// The cookware of one genre. Each level that the player buys shortens the time of dishes started afterwards.
class CookingItem : public SQLiteBase {
  public:
    CookingItem() : SQLiteBase("cooking_item_level") {}
    void read(MasterColumns& columns);

    /// The id, which is also the number of the genre.
    int getId() const { return id; }
    const std::string& getName() const { return name; }
    /// The name of this way of cooking, such as "焼く".
    const std::string& getCookingName() const { return cookingName; }

    int getMaxLevel() const { return static_cast<int>(shortenings.size()); }
    /// 0 before the first purchase.
    int getLevel() const;
    /// The percentage of cooking time saved at a level, including the bonus of costumes.
    int getShorPer(int level) const;
    /// Raises the level without payment. False at the highest level.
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
