#pragma once

#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// The bonus of a costume. It applies once the player owns the costume, worn or not.
struct CostumeBonus {
    int type = 0;
    std::string name;
    int num = 0;
};

/// One costume of the chef or the dog, and whether the player owns it. CostumeManager owns all costumes for
/// as long as the game runs.
class Costume : public SQLiteBase {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    /// The number in the names of this costume's files, 1 to 7 for chef and dog each.
    int getCostumeId() const { return costumeId; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The restaurant goal that adds this costume to the wardrobe.
    int getUnlockLevel() const { return unlockLevel; }
    /// The wearer, chef or dog: a CostumeManager::CostumeType.
    int getCostumeType() const { return costumeType; }
    const CostumeBonus& getCostumeBonus() const { return bonus; }

    bool isOwn() const;
    /// Marks this costume as owned. The caller takes the payment.
    bool buy();
    void removeForDebug();
    /// Whether this is the costume chosen to be worn next or, if none is chosen, the one worn now.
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
