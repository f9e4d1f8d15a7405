#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/progress/AchievementData.h"

namespace dov {

/// All achievements. What it hands out stays valid as long as the game runs.
class AchievementManager : public Instance<AchievementManager> {
  public:
    void initData();
    std::vector<AchievementData*> getAllResources() { return achievements.all(); }
    /// Null when no achievement counts this.
    AchievementData* getAchievementData(const std::string& key);

    /// Counts an operation under its key, within that operation's own transaction.
    static void count(const std::string& key, int num = 1);
    /// When the game starts: counts a day of play, at most once in 24 hours.
    static void checkAndIncreLogin();

    /// How many achievements have a reward that waits, for the badges.
    static int getNewAchievementCount();
    void checkAchievementCountBadgeNum();

    /// Once the player is signed in, the phone's achievements catch up.
    void checkGameCenterAchievement();

  private:
    friend class Instance<AchievementManager>;
    AchievementManager();

    /// Once: earlier versions forgot to count some big catches.
    void checkBigHuntCompCount();

    Catalogue<AchievementData> achievements;
};

}  // namespace dov
