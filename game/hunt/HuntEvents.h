#pragma once

#include <string>

namespace dov {

class Foods;
class MasterColumns;

// What can happen at a place of the world map.

/// The catch at a place: which animal, and how much meat.
class HuntingEvent {
  public:
    void read(MasterColumns& columns);
    int getId() const { return id; }
    int getHuntTargetId() const { return huntTargetId; }
    Foods* getFood() const { return food; }
    int getNormalNum() const { return normalNum; }

  private:
    int id = 0;
    int huntTargetId = 0;
    Foods* food = nullptr;
    int normalNum = 0;
};

/// The catch of a big animal, which gives more meat.
class BigHuntingEvent final : public HuntingEvent {
  public:
    void read(MasterColumns& columns);
    int getBonusNum() const { return bonusNum; }

  private:
    int bonusNum = 0;
};

/// A meeting with the old farmer, who gives away one kind of food.
class VegetableEvent {
  public:
    void read(MasterColumns& columns);
    int getId() const { return id; }
    Foods* getFood() const { return food; }
    int getFoodNum() const { return foodNum; }
    /// What the farmer says at first, and when he comes back with a redcow.
    const std::string& getText() const { return text; }
    const std::string& getRedcowText() const { return redcowText; }

  private:
    int id = 0;
    Foods* food = nullptr;
    int foodNum = 0;
    std::string text;
    std::string redcowText;
};

/// A meeting with the rare visitor, who brings a recipe the first time, and food from then on.
class RareHuntEvent {
  public:
    void read(MasterColumns& columns);
    int getId() const { return id; }
    int getRecipeId() const { return recipeId; }
    Foods* getFood() const { return food; }
    int getFoodNum() const { return foodNum; }
    /// The id of the talk at the first visit, and at all later ones.
    int getTextDataIdFirst() const { return firstTextDataId; }
    int getTextDataId() const { return textDataId; }

  private:
    int id = 0;
    int recipeId = 0;
    Foods* food = nullptr;
    int foodNum = 0;
    int firstTextDataId = 0;
    int textDataId = 0;
};

}  // namespace dov
