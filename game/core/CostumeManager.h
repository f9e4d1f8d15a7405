#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/Costume.h"
#include "game/core/tables/Catalogue.h"

namespace dov {

/// The wardrobe: the costumes that the player's progress has reached, in the order of the table. What it
/// hands out stays valid as long as the game runs.
class CostumeManager : public Instance<CostumeManager> {
  public:
    enum CostumeType { chef = 1, dog = 2 };
    /// What owned costumes are good for; the numbers of one kind add up.
    enum CostumeBonusType {
        shorterCooking = 2,  // per cent
        moreVegetables = 3,  // per cent
        slowHunt = 4,
        quickHunt = 5,
        secondDish = 6,  // thousandths
    };

    /// Drops the cached copies of the save, so that what is owned is read again.
    void refresh() { save::invalidateCaches(); }

    std::vector<Costume*> getAllResources();
    std::vector<Costume*> getOwnedChefCostumes() { return getOwned(chef); }
    std::vector<Costume*> getOwnedDogCostumes() { return getOwned(dog); }
    // Null when it doesn't hang in the wardrobe (yet).
    Costume* getCostume(int id);
    Costume* getCostume(int type, int costumeId);
    /// Also one that the player's progress has not reached.
    Costume* getAnyCostume(int id);

    // Here a costume is named by the number of its pictures (Costume::getCostumeId). One that is chosen is
    // put on by `changeCostume`.
    int getCurrentCostumeIdForChef() const;
    int getCurrentCostumeIdForDog() const;
    void setNextCostume(const Costume* costume);
    /// 0 when none is chosen.
    int getNextCostumeIdForChef() const { return nextForChef; }
    int getNextCostumeIdForDog() const { return nextForDog; }
    bool isSetNextCostumeIdForChef() const { return nextForChef != 0; }
    bool isSetNextCostumeIdForDog() const { return nextForDog != 0; }
    bool changeCostume();

    int getCurrentBonusNum(int type);
    bool hasBonus(int type);

    bool isCostumeFunctionUnlocked() const;
    /// The shop shows that there are costumes now.
    static void unlockCostume();

    // Whoever bought costume 11 or 12 early gets its price back, once.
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
