#pragma once

#include <string>
#include <vector>

#include "game/chase/ExamRecord.h"

namespace dov {

class MasterColumns;

/// One chef exam: the dishes of one of its stages have to be served before its time is up. The first pass
/// pays a reward.
class CookingArena : public ExamRecord {
  public:
    enum class Reward { diaAndTickets, recipe, costumeTicket };

    explicit CookingArena(const std::string& table = "cooking_arena") : ExamRecord(table) {}
    CookingArena(const CookingArena&) = default;
    virtual ~CookingArena() = default;
    void read(MasterColumns& columns);

    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    int getLimitSec() const { return limitSec; }
    /// The restaurant goal that opens this exam.
    int getUnlockLevel() const { return unlockLevel; }
    const std::vector<int>& getStageIds() const { return stageIds; }

    virtual Reward getReward() const { return isRecipeReward() ? Reward::recipe : Reward::diaAndTickets; }
    /// Empty if the reward is dia and tickets.
    virtual std::string getRewardName() const;
    int getRewardDia() const { return rewardDia; }
    int getRewardTicket() const { return rewardTicket; }
    int getRewardRecipeId() const { return rewardRecipeId; }
    bool isRecipeReward() const { return rewardRecipeId != 0; }

    /// Marks the exam as passed and pays its reward, only once; returns whether it did. ChefExams::pass calls
    /// it in the transaction that also takes the dishes.
    bool clear();

  protected:
    virtual bool payReward();
    bool payDiaAndTickets() const;

  private:
    std::string name;
    std::string desc;
    int limitSec = 0;
    int unlockLevel = 0;
    int rewardDia = 0;
    int rewardTicket = 0;
    int rewardRecipeId = 0;
    std::vector<int> stageIds;
};

}  // namespace dov
