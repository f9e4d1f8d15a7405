#pragma once

#include <string>
#include <vector>

#include "game/chase/ExamRecord.h"

namespace dov {

class MasterColumns;

/// One hunter exam: a chase on one of its stages, which pays dia and tickets when it is first won.
class Arena final : public ExamRecord {
  public:
    Arena() : ExamRecord("arena") {}
    void read(MasterColumns& columns);

    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    /// The restaurant goal that opens it.
    int getUnlockLevel() const { return unlockLevel; }
    int getRewardDia() const { return rewardDia; }
    int getRewardTicket() const { return rewardTicket; }
    const std::vector<int>& getStageIds() const { return stageIds; }

    /// Marks the exam as passed. Returns whether that paid the reward, as on the first pass.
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
