#pragma once

#include <array>
#include <string>
#include <vector>

namespace dov {

class HuntItem;
class MasterColumns;

/// A place on the world map: the possible outcomes of a hunt there, their weights, and the tool that unlocks
/// the place.
class MapData {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    int getPageId() const { return pageId; }
    int getDifficulty() const { return difficulty; }

    int getNeedHuntItemId() const { return needHuntItemId; }
    /// The tool that unlocks the place; null when there is none.
    HuntItem* getNeedHuntItem() const;
    /// Whether the player owns the tool that unlocks the place.
    bool isUnlocked() const;

    // The place's events, and their weights in the random choice of a hunt's outcome. The three vegetable
    // events have the numbers 1 to 3.
    int getHuntingEventId() const { return huntingEventId; }
    int getVegetableEventId(int number) const { return vegetableEventIds.at(number - 1); }
    int getRareEventId() const { return rareEventId; }
    int getHuntingEventFreq() const { return huntingEventFreq; }
    int getBigHuntingEventFreq() const { return bigHuntingEventFreq; }
    int getVegetableEventFreq(int number) const { return vegetableEventFreqs.at(number - 1); }
    int getRareEventFreq() const { return rareEventFreq; }
    /// Replaces getRareEventFreq once the player owns the visitor's recipe.
    int getRareEventFreqAfter() const { return rareEventFreqAfter; }
    /// The chance, in percent, that the farmer comes back with a redcow.
    int getRedcowEventFreq() const { return redcowEventFreq; }

    /// Selects the scenery of the hunt and the chase.
    int getStageTypeId() const { return stageTypeId; }
    /// The id of a random stage for a chase; 0 when the place has none.
    int getStageIdRandomly(bool isPairHunt) const;

  private:
    int id = 0;
    std::string name;
    int pageId = 0;
    int difficulty = 0;
    int needHuntItemId = 0;
    int huntingEventId = 0;
    std::array<int, 3> vegetableEventIds{};
    int rareEventId = 0;
    int huntingEventFreq = 0;
    int bigHuntingEventFreq = 0;
    std::array<int, 3> vegetableEventFreqs{};
    int rareEventFreq = 0;
    int rareEventFreqAfter = 0;
    int redcowEventFreq = 0;
    int stageTypeId = 0;
    std::vector<int> stageIds;
    std::vector<int> pairHuntStageIds;
};

}  // namespace dov
