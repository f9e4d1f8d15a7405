#pragma once

#include <string>

#include "engine/event/Event.h"

/// Events of the online room in which two players hunt together.
namespace dov::events {

inline constinit Event<> pairHuntDidConnected{"NotifPairHuntDidConnected"};
inline constinit Event<> pairHuntDidClosed{"NotifPairHuntDidClosed"};
/// Two events for the host: its room is open, and the first guest has joined it.
inline constinit Event<> pairHuntDidReceieveRoomId{"NotifPairHuntDidReceieveRoomId"};
inline constinit Event<> pairHuntMatchingSucceed{"NotifPairHuntMatchingSucceed"};
/// For a guest: the room is full.
inline constinit Event<> pairHuntFailedPairing{"NotifPairHuntFailedPairing"};
inline constinit Event<> pariHuntDidMemberDisconnected{"NotifPariHuntDidMemberDisconnected"};

struct PairHuntMessage {
    std::string key;
    std::string value;
};
inline constinit Event<PairHuntMessage> pairHuntDidReceieveMessage{"NotifPairHuntDidReceieveMessage"};

struct PairHuntError {
    int error_no = 0;
    std::string message;
};
inline constinit Event<PairHuntError> pairHuntError{"NotifPairHuntError"};

}  // namespace dov::events
