#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// One of the dog's powers: a value that improves with each level. Levels cost tickets. DogPowerManager owns
/// all powers for as long as the game runs.
class DogPower : public SQLiteBase {
  public:
    struct PowerupData {
        int level = 0;
        int price = 0;  // in tickets
        int num = 0;
    };

    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    int getDefaultValue() const { return defaultValue; }
    const std::vector<PowerupData>& getPowerupDataArray() const { return levels; }
    /// All 0 when there is no such level.
    PowerupData getPowerupData(int level) const;

    int getLevel() const;
    bool isMaxLevel() const { return getLevel() >= static_cast<int>(levels.size()); }
    /// The power's value at the current level and at the next.
    int getCurrentPowerupNum() const;
    int getNextPowerupNum() const { return getPowerupData(getLevel() + 1).num; }

    /// The next level's price in tickets; 0 at the highest level.
    int getNextPrice() const { return getPowerupData(getLevel() + 1).price; }
    /// The price in dia of the tickets that the player lacks for the next level.
    int getNextPriceByDia() const;
    bool canLevelupByDia() const;
    /// Raises the level without taking a price. False at the highest level.
    bool levelup();
    /// Raises the level and takes the tickets. False when there are too few.
    bool levelupByTicket();
    /// Raises the level and takes all of the player's tickets. The caller charges dia for the missing ones in
    /// the same transaction.
    bool levelupByAllTickets();
    bool changeLevel(int level);

    /// The effect as text, with "%d" for the value: "最大収穫量 %d個". The next two functions fill in the
    /// value at the current and at the next level.
    std::string getPowerupText() const;
    std::string getBeforeText() const;
    std::string getAfterText() const;
    /// The power's name in analytics.
    std::string getGAActionName() const;

    // The "new" mark of a power that an update has added. It stays until the player opens that power.
    bool getIsNew() const;
    std::string getIsNewKey() const;
    void updateNewFlag(bool isNew);

  private:
    int id = 0;
    std::string name;
    std::string desc;
    int defaultValue = 0;
    std::vector<PowerupData> levels;
    mutable CopyOfSave<int> levelNow;
};

}  // namespace dov
