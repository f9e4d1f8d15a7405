#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"
#include "game/progress/NoteManager.h"

namespace dov {

class MasterColumns;

/// What hunt items and traps have in common: a tool that is bought once and then grows level by level. With
/// its levels it brings more food, and meets animals more often.
class HuntTool : public SQLiteBase {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The rank of the player from which on the shop has it.
    int getUnlockLevel() const { return unlockLevel; }
    bool getIsWorldMode() const { return isWorldMode; }

    bool isOwn() const { return getLevel() != notOwned; }
    bool isUnlocked() const { return isOwn(); }
    /// 0 when it was bought, and -1 before.
    int getLevel() const { return stored().level; }
    /// Buys it, or raises it by a level. The price is the shop's matter.
    virtual bool levelup();

    // At the present level, the next one and any other; above the last one the last one's. Nothing before it
    // is bought.
    /// Foods more for each catch.
    int getBonusNum() const { return getBonusNum(getLevel()); }
    int getNextBonusNum() const { return getBonusNum(getLevel() + 1); }
    int getBonusNum(int level) const { return bonusOf(bonusNums, level); }
    /// Per cent more animals.
    int getBonusFreq() const { return getBonusFreq(getLevel()); }
    int getNextBonusFreq() const { return getBonusFreq(getLevel() + 1); }
    int getBonusFreq(int level) const { return bonusOf(bonusFreqs, level); }

    int getHuntCount() const { return stored().huntCount; }
    /// Returns the new count.
    int increamentHuntCount();
    bool changeHuntCount(int count);

    /// Not yet looked at in the collection book.
    bool isNewForNote() const { return stored().isNew; }
    bool dismissNewFlagForNote();

  protected:
    /// Its table in the save, and its kind in the collection book.
    HuntTool(const std::string& table, NoteType note) : SQLiteBase(table), noteType(note) {}
    HuntTool(const HuntTool&) = default;
    ~HuntTool() = default;

  private:
    static constexpr int notOwned = -1;
    struct Stored {
        int level = notOwned;
        bool isNew = false;
        int huntCount = 0;
    };
    const Stored& stored() const;
    template <class... Values>
    bool change(const std::string& assignment, const Values&... values);
    static int bonusOf(const std::vector<int>& bonuses, int level);

    NoteType noteType;
    int id = 0;
    std::string name;
    std::string desc;
    int unlockLevel = 0;
    bool isWorldMode = false;
    std::vector<int> bonusNums;
    std::vector<int> bonusFreqs;
    mutable CopyOfSave<Stored> copy;
};

}  // namespace dov
