#pragma once

#include <string>

#include "game/hunt/WeightTable.h"

namespace dov {

class HuntItem;
class Recipe;

/// An animal that can be caught: its meat, its weights and its texts.
class HuntTarget {
  public:
    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    /// The name for the place popup.
    const std::string& getNameWithBreakline() const { return name; }
    const std::string& getDesc() const { return desc; }
    const std::string& getShortDesc() const { return shortDesc; }
    /// What the dog says in the hunt, and the animal when it appears, is caught and is butchered.
    const std::string& getHuntEventComment() const { return huntEventComment; }
    const std::string& getAppearComment() const { return appearComment; }
    const std::string& getDeathComment() const { return deathComment; }
    const std::string& getSlaughterComment() const { return slaughterComment; }

    int getFoodId() const { return foodId; }
    /// The recipe that comes with the first catch in a hunt.
    int getRewardRecipeId() const { return rewardRecipeId; }
    const Recipe* getRewardRecipe() const;
    /// The tool for this animal; null when there is none.
    HuntItem* getHuntItem() const;

    int getNormalWeightRandomly() const { return weights.drawBand().drawWeight(); }
    int getBigWeightRandomly() const { return bigWeights.drawWeight(); }
    bool didGet() const;
    /// Whether the collection book marks the animal as new.
    bool isNewForNote() const;

  private:
    int id = 0;
    std::string name;
    std::string desc;
    std::string shortDesc;
    std::string huntEventComment;
    std::string appearComment;
    std::string deathComment;
    std::string slaughterComment;
    int foodId = 0;
    int rewardRecipeId = 0;
    WeightTable weights;
    WeightTable::Band bigWeights;
};

}  // namespace dov
