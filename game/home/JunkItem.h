#pragma once

#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// One kind of junk item, a treasure of the dog, and how many the player has of it.
class JunkItem : public SQLiteBase {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The weights for random finds: when the dog is sent out, and when it gathers by itself or in a fever.
    int getFreq() const { return freq; }
    int getFreqAuto() const { return freqAuto; }

    int getCurrentNum() const { return stored().num; }
    bool isOwn() const { return getCurrentNum() != 0; }
    /// Returns the new count. The first item of a kind also pays a dia bonus.
    int increaseNum(int count);
    bool updateNum(int num);

    /// The key under which AchievementManager counts this kind.
    std::string getKeyname() const;

    /// Whether this kind is still marked as new in the collection book.
    bool isNewForNote() const { return stored().isNew; }
    bool dismissNewFlagForNote();

  private:
    struct Stored {
        bool wasOwned = false;
        int num = 0;
        bool isNew = false;
    };
    const Stored& stored() const;

    int id = 0;
    std::string name;
    std::string desc;
    int freq = 0;
    int freqAuto = 0;
    mutable CopyOfSave<Stored> copy;
};

}  // namespace dov
