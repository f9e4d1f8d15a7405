#pragma once

#include <string>
#include <vector>

#include "game/chase/ExamRecord.h"

namespace dov {

class MasterColumns;

/// One hunter exam: a chase on one of the exam's stages. The first win pays dia and tickets.
class Arena final : public ExamRecord {
  public:
    Arena() : ExamRecord("arena") {}
    void read(MasterColumns& columns);

    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The id of the restaurant goal that opens this exam.
    int getUnlockLevel() const { return unlockLevel; }
    int getRewardDia() const { return rewardDia; }
    int getRewardTicket() const { return rewardTicket; }
    const std::vector<int>& getStageIds() const { return stageIds; }

    /// Marks the exam as passed, and pays the reward on the first pass. Returns whether it was paid.
    bool clear();

  private:
    std::string name;
    std::string desc;
    int unlockLevel = 0;
    int rewardDia = 0;
    int rewardTicket = 0;
    std::vector<int> stageIds;
};

}  // namespace dov
