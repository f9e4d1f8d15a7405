#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/progress/AchievementData.h"

namespace dov {

/// All achievements. Pointers stay valid until the game restarts.
class AchievementManager : public Instance<AchievementManager> {
  public:
    void initData();
    std::vector<AchievementData*> getAllResources() { return achievements.all(); }
    AchievementData* getAchievementData(const std::string& key);

    /// Counts an action under its achievement's key. Call it in the action's own transaction.
    static void count(const std::string& key, int num = 1);
    /// Called when the game starts: counts a login, at most once in 24 hours.
    static void checkAndIncreLogin();

    /// The number of achievements whose next reward can be taken, for the badges.
    static int getNewAchievementCount();
    void checkAchievementCountBadgeNum();

    /// Unlocks the phone's achievements that the player earned before signing in.
    void checkGameCenterAchievement();

  private:
    friend class Instance<AchievementManager>;
    AchievementManager();

    /// Runs once: earlier versions forgot to count some big catches.
    void checkBigHuntCompCount();

    Catalogue<AchievementData> achievements;
};

}  // namespace dov
