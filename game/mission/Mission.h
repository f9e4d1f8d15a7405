#pragma once

#include <string>
#include <vector>

#include "game/core/Foods.h"

namespace dov {

class MasterColumns;
class Recipe;

/// An order: somebody asks the restaurant for foods and pays with coins and experience.
class MissionBase {
  public:
    using Stuff = Foods::Stuff;

    void read(MasterColumns& columns);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    int getRewardCoin() const { return rewardCoin; }
    int getRewardExp() const { return rewardExp; }
    const std::vector<Stuff>& getStuffs() const { return stuffs; }
    int getCharaId() const { return charaId; }
    /// The client's thanks; empty for spot orders.
    const std::string& getCompleteMessage() const { return completeMessage; }

    /// Whether all its foods are in stock.
    bool isReady() const;

  private:
    int id = 0;
    std::string name;
    std::string desc;
    int rewardCoin = 0;
    int rewardExp = 0;
    std::vector<Stuff> stuffs;
    int charaId = 0;
    std::string completeMessage;
};

/// A main order: one of the chain that tells the restaurant's story. It also pays a recipe.
class Mission : public MissionBase {
  public:
    void read(MasterColumns& columns);
    int getRewardRecipeId() const { return rewardRecipeId; }
    /// Null when there is no such recipe.
    const Recipe* getRewardRecipe() const;

  private:
    int rewardRecipeId = 0;
};

/// An extra order, for restaurants whose main orders are all served. It also pays tickets.
class MissionExtra : public MissionBase {
  public:
    void read(MasterColumns& columns);
    int getRewardTicketNum() const { return rewardTicketNum; }

  private:
    int rewardTicketNum = 0;
};

/// A spot order: a small one, picked at random from those of the player's rank.
class MissionSpot : public MissionBase {};

}  // namespace dov
