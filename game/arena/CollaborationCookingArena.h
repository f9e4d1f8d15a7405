#pragma once

#include "game/arena/CookingArena.h"

namespace dov {

/// One of the three exams of the crossover campaign. The first and the last pay a ticket that the wardrobe
/// exchanges for a costume, the second pays dia and tickets.
class CollaborationCookingArena final : public CookingArena {
  public:
    enum Id { forChefCostume = 1, forDia = 2, forDogCostume = 3 };

    CollaborationCookingArena() : CookingArena("collabo_cooking_arena") {}

    Reward getReward() const override { return id == forDia ? Reward::diaAndTickets : Reward::costumeTicket; }
    std::string getRewardName() const override;

  private:
    bool payReward() override;
};

}  // namespace dov
