#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"
#include "game/progress/NoteManager.h"

namespace dov {

class MasterColumns;

/// Base of hunt items and traps: a tool that is bought once and then levelled up. Higher levels bring more
/// food and attract more animals.
class HuntTool : public SQLiteBase {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The player rank that the purchase requires.
    int getUnlockLevel() const { return unlockLevel; }
    bool getIsWorldMode() const { return isWorldMode; }

    bool isOwn() const { return getLevel() != notOwned; }
    bool isUnlocked() const { return isOwn(); }
    /// -1 before the purchase, and 0 right after it.
    int getLevel() const { return stored().level; }
    /// Buys the tool or raises its level. The shop takes the payment.
    virtual bool levelup();

    // Bonuses at the current, the next or a given level. Level -1 has none.
    /// Extra food for each catch.
    int getBonusNum() const { return getBonusNum(getLevel()); }
    int getNextBonusNum() const { return getBonusNum(getLevel() + 1); }
    int getBonusNum(int level) const { return bonusOf(bonusNums, level); }
    /// The extra chance of an animal, shown to the player as a percentage.
    int getBonusFreq() const { return getBonusFreq(getLevel()); }
    int getNextBonusFreq() const { return getBonusFreq(getLevel() + 1); }
    int getBonusFreq(int level) const { return bonusOf(bonusFreqs, level); }

    int getHuntCount() const { return stored().huntCount; }
    /// Returns the new count.
    int increamentHuntCount();
    bool changeHuntCount(int count);

    /// Whether the collection book marks the tool as new.
    bool isNewForNote() const { return stored().isNew; }
    bool dismissNewFlagForNote();

  protected:
    /// `table` is a table of the save, `note` a section of the collection book.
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
