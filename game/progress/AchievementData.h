#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// An achievement: a count over the whole game, for example of logins, with a reward at each of several
/// values. The player takes the rewards one after the other.
class AchievementData : public SQLiteBase {
  public:
    enum RewardType { dia = 1, coin = 2, ticket = 3, recipe = 4 };
    struct RewardData {
        int need = 0;  // the count that the reward requires
        int type = 0;
        int num = 0;  // the amount; for a recipe, its id
        int index = 0;
    };

    AchievementData() : SQLiteBase("achievement") {}
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    const std::string& getKey() const { return key; }
    const std::vector<RewardData>& getRewardDataArray() const { return rewards; }

    int getCurrentCount() const { return progress().count; }
    bool increaseCount(int num);

    /// The number of rewards taken.
    int getAchievedCount() const { return progress().achievedCount; }
    bool isMax() const { return getAchievedCount() == static_cast<int>(rewards.size()); }
    /// Whether the next reward can be taken.
    bool checkComplete() const;
    /// The next reward; after all are taken, the last one.
    const RewardData& getCurrentRewardData() const;
    std::string getRewardText() const;
    /// Gives the player the next reward. Null if none could be taken.
    const RewardData* acquireReward();

    /// If all rewards are taken and the player is signed in to the phone's game service, unlocks its matching
    /// achievement, if any.
    void checkAndUnlockGameCenterAchievement() const;

  private:
    struct Progress {
        int count = 0;
        int achievedCount = 0;
        int lastAchieved = -1;  // the index of the reward taken last
    };
    const Progress& progress() const;
    bool store(const Progress& next);

    int id = 0;
    std::string name;
    std::string desc;
    std::string key;
    std::vector<RewardData> rewards;
    mutable CopyOfSave<Progress> copy;
};

}  // namespace dov
