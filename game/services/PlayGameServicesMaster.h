#pragma once

#include <array>

namespace dov {

/// The ids of a small test project with the game services. The game's own ids are in GameSharing; nothing
/// uses these today.
class PlayGameServicesMaster {
  public:
    static constexpr const char* leaderboardId = "dovrelin-trial-000";
    static constexpr std::array<const char*, 5> achievementIds{"dovrelin-trial-001", "dovrelin-trial-002",
                                                               "dovrelin-trial-003", "dovrelin-trial-004",
                                                               "dovrelin-trial-005"};
};

}  // namespace dov
