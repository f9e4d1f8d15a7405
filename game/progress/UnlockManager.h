#pragma once

#include <string>
#include <vector>

namespace dov {

class MasterColumns;

/// The restaurant goals: a chain of steps that carries the player through the game. A goal is reached when
/// its main order was served; confirming it rebuilds the home and may open features.
class UnlockManager {
  public:
    struct UnlockData {
        int id = 0;
        int needMissionId = 0;
        int huntTargetId = 0;
        std::vector<int> unlockFeatureIds;
        void read(MasterColumns& columns);
    };
    enum UnlockFeatureList {
        FeatureTrap = 1,
        FeatureArena = 2,
        FeatureDogPowerup = 3,
        FeatureCookingStuff = 6,
        FeatureTrapPowerUp = 10,
        FeatureFoodShop = 11,
        FeatureHuntItemPowerUp = 12,
        FeaturePowerupLimitUp = 13,
        FeatureCookingArena = 14,
    };

    static const std::vector<UnlockData>& getAllResources();
    static bool getIsAllUnlocked();

    // The next goal. Strings are empty if there is none.
    /// Whether the goal can be confirmed; after the last goal, whether a ticket bonus can be taken.
    static bool isReached();
    static std::string getCurrentMissionName();
    static std::string getCurrentTargetName();
    static std::vector<std::string> getUnlockFeatures();
    /// Confirms the next goal; false if there is none. Callers check isReached first.
    static bool unlockFeatures();

    /// The names of the features that a goal opens.
    static std::vector<std::string> getUnlockFeatures(int goalId);
    /// The id of the goal that opens a feature; 0 if the feature is open from the start.
    static int getFeatureUnlockLevel(int feature);
    static bool isFeatureUnlocked(UnlockFeatureList feature);
    static bool isTrapUnlocked() { return isFeatureUnlocked(FeatureTrap); }
    static bool isArenaUnlocked() { return isFeatureUnlocked(FeatureArena); }
    static bool isDogPowerupUnlocked() { return isFeatureUnlocked(FeatureDogPowerup); }
    static bool isCookingStuffUnlocked() { return isFeatureUnlocked(FeatureCookingStuff); }
    static bool isTrapPowerUpUnlocked() { return isFeatureUnlocked(FeatureTrapPowerUp); }
    static bool isFoodShopUnlocked() { return isFeatureUnlocked(FeatureFoodShop); }
    static bool isHuntItemPowerUpUnlocked() { return isFeatureUnlocked(FeatureHuntItemPowerUp); }
    static bool isPowerupLimitUpUnlocked() { return isFeatureUnlocked(FeaturePowerupLimitUp); }
    static bool isCookingArenaUnlocked() { return isFeatureUnlocked(FeatureCookingArena); }
    static bool isHunterGuildUnlocked();

    // Whether the home still has to play the effect for a confirmed goal. Until then the home looks as
    // before.
    static bool shouldShowUnlockEffect();
    static void finishUnlockEffect();
};

}  // namespace dov
