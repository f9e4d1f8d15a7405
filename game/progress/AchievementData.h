#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// An achievement: something the player does that is counted for ever, and rewards at several counts. They
/// wait until the player takes them, one after the other.
class AchievementData : public SQLiteBase {
  public:
    enum RewardType { dia = 1, coin = 2, ticket = 3, recipe = 4 };
    struct RewardData {
        int need = 0;  // the count from which on it can be taken
        int type = 0;
        int num = 0;  // how many; for a recipe, which one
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

    /// How many rewards were taken.
    int getAchievedCount() const { return progress().achievedCount; }
    bool isMax() const { return getAchievedCount() == static_cast<int>(rewards.size()); }
    /// Whether a reward waits.
    bool checkComplete() const;
    /// The next reward; after the last one, that one.
    const RewardData& getCurrentRewardData() const;
    std::string getRewardText() const;
    /// Gives the player the next reward. Null when none waits.
    const RewardData* acquireReward();

    /// A player who has taken all rewards has the phone's achievement, too.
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
