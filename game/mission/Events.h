#pragma once

#include "engine/event/Event.h"

/// What the restaurant's order pages tell each other.
namespace dov::events {

inline constinit Event<> mainOrderButtonTapped{"NotifMainOrderButtonTapped"};
inline constinit Event<> extraOrderButtonTapped{"NotifExtraOrderButtonTapped"};
inline constinit Event<> subOrderButtonTapped{"NotifSubOrderButtonTapped"};

/// The player asks where the recipes for an order come from.
struct WhichOrder {
    int mission_type = 0;  // a MissionManager::MissionType
};
inline constinit Event<WhichOrder> missionShowHowToGetCutin{"NotifMissionShowHowToGetCutin"};

/// An order was served, so the stock has changed.
inline constinit Event<> missionComplete{"NotifMissionComplete"};

}  // namespace dov::events
