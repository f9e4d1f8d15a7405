#pragma once

#include "engine/event/Event.h"

namespace dov::events {

inline constinit Event<> mainOrderButtonTapped{"NotifMainOrderButtonTapped"};
inline constinit Event<> extraOrderButtonTapped{"NotifExtraOrderButtonTapped"};
inline constinit Event<> subOrderButtonTapped{"NotifSubOrderButtonTapped"};

/// The player asks how to get the recipes for an order.
struct WhichOrder {
    int mission_type = 0;  // a MissionManager::MissionType
};
inline constinit Event<WhichOrder> missionShowHowToGetCutin{"NotifMissionShowHowToGetCutin"};

/// Serving an order has ended, so the stock may have changed.
inline constinit Event<> missionComplete{"NotifMissionComplete"};

}  // namespace dov::events
