#pragma once

#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// What a costume does for whoever owns it; wearing it is not needed.
struct CostumeBonus {
    int type = 0;
    std::string name;
    int num = 0;
};

/// One costume of the chef or the dog, and whether the player owns it. CostumeManager keeps them all, for as
/// long as the game runs.
class Costume : public SQLiteBase {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    /// The number of its pictures and animations, 1 to 7 for each wearer.
    int getCostumeId() const { return costumeId; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The restaurant goal from which on it hangs in the wardrobe.
    int getUnlockLevel() const { return unlockLevel; }
    /// Who wears it: a CostumeManager::CostumeType.
    int getCostumeType() const { return costumeType; }
    const CostumeBonus& getCostumeBonus() const { return bonus; }

    bool isOwn() const;
    /// Marks it as owned. Taking the price is up to the shop.
    bool buy();
    void removeForDebug();
    /// Whether it is worn, or chosen to be worn next.
    bool isCurrentCostume() const;

  private:
    int id = 0;
    int costumeId = 0;
    std::string name;
    std::string desc;
    int unlockLevel = 0;
    int costumeType = 0;
    CostumeBonus bonus;
    mutable CopyOfSave<bool> owned;
};

}  // namespace dov
