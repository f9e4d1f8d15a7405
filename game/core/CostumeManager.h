#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/Costume.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The wardrobe: the costumes that the player's progress has unlocked, in the order of the master table. The
/// returned pointers stay valid as long as the game runs.
class CostumeManager : public Instance<CostumeManager> {
  public:
    enum CostumeType { chef = 1, dog = 2 };
    /// The bonuses of owned costumes.
    enum CostumeBonusType {
        shorterCooking = 2,  // per cent of the cooking time
        moreVegetables = 3,  // per cent of the farmer's gift
        slowHunt = 4,
        quickHunt = 5,
        secondDish = 6,  // chance per thousand dishes
    };

    /// Clears the cached values of the save, so that they are read again.
    void refresh() { save::invalidateCaches(); }

    std::vector<Costume*> getAllResources();
    std::vector<Costume*> getOwnedChefCostumes() { return getOwned(chef); }
    std::vector<Costume*> getOwnedDogCostumes() { return getOwned(dog); }
    // Null for a costume that is unknown or still locked.
    Costume* getCostume(int id);
    Costume* getCostume(int type, int costumeId);
    /// Also finds costumes that are still locked.
    Costume* getAnyCostume(int id);

    // Current and next costume, by Costume::getCostumeId. `changeCostume` puts the next costumes on.
    int getCurrentCostumeIdForChef() const;
    int getCurrentCostumeIdForDog() const;
    void setNextCostume(const Costume* costume);
    /// 0 if no next costume was chosen.
    int getNextCostumeIdForChef() const { return nextForChef; }
    int getNextCostumeIdForDog() const { return nextForDog; }
    bool isSetNextCostumeIdForChef() const { return nextForChef != 0; }
    bool isSetNextCostumeIdForDog() const { return nextForDog != 0; }
    bool changeCostume();

    int getCurrentBonusNum(int type);
    bool hasBonus(int type);

    bool isCostumeFunctionUnlocked() const;
    /// Puts the "new" mark on the shop's costume shelf and on the button to the special shop.
    static void unlockCostume();

    // Players who owned costume 11 or 12 at an update get the price back, once.
    bool shouldShouRefundPopup() const;
    int getRefundDiaNum();
    bool refund();

  private:
    friend class Instance<CostumeManager>;
    CostumeManager();

    template <class Condition>
    std::vector<Costume*> select(Condition condition);
    std::vector<Costume*> getOwned(int type);
    std::vector<Costume*> getHelping(int bonusType);

    Catalogue<Costume> costumes;
    int nextForChef = 0;
    int nextForDog = 0;
};

}  // namespace dov
