#pragma once

#include "game/ui/HowToGetCutin.h"

namespace dov {

class MissionBase;

/// Lists the recipes that an order's dishes need: how to get each, and whether the player has it.
class MissionHowToGetRecipeCutin final : public Made<MissionHowToGetRecipeCutin, HowToGetCutin> {
  public:
    bool init(const MissionBase& order);
    /// Opens the list for the waiting order of a MissionManager::MissionType, if there is one.
    static void showFor(int type);
};

}  // namespace dov
