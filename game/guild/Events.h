#pragma once

#include <string>

#include "engine/event/Event.h"
#include "game/guild/GuildUserData.h"

namespace dov::events {

// The pairing service's answers. They are sent after the request function has returned.

inline constinit Event<> registerUser{"NotifRegisterUser"};
inline constinit Event<> registerUserFailed{"NotifRegisterUserFailed"};

/// The player's record, as the service's JSON.
struct GuildUserJson {
    std::string user_data;
};
inline constinit Event<GuildUserJson> getMyUserData{"NotifGetMyUserData"};
inline constinit Event<> getMyUserDataFailed{"NotifGetMyUserDataFailed"};
inline constinit Event<GuildUserJson> updateUserData{"NotifUpdateUserData"};
inline constinit Event<> updateUserDataException{"NotifUpdateUserDataException"};

struct FriendListJson {
    std::string friend_list;
};
inline constinit Event<FriendListJson> friendList{"NotifFriendList"};
/// The friend list could not be fetched or parsed.
inline constinit Event<> friendListFailed{"NotifFriendListFailed"};
inline constinit Event<> didRemoveFriend{"NotifDidRemoveFriend"};
inline constinit Event<> didRemoveFriendFailed{"NotifDidRemoveFriendFailed"};

/// The number that the player shows to a friend, and how many seconds it is valid.
struct PairingId {
    std::string pairId;
    std::string expireSec;
};
inline constinit Event<PairingId> getPairingID{"NotifGetPairingID"};
inline constinit Event<> getPairingIDFailed{"NotifGetPairingIDFailed"};

/// Whether someone has entered the player's number, and that person's name.
struct PairingStatus {
    bool is_used = false;
    std::string name;
};
inline constinit Event<PairingStatus> didCheckPairingStatus{"NotifDidCheckPairingStatus"};

// Answers after the player has entered a friend's number.
struct PairingUser {
    std::string userName;
};
struct PairingError {
    std::string errorId;
    std::string errorMessage;
};
inline constinit Event<PairingUser> findPairingUser{"FindPairingUser"};
inline constinit Event<PairingError> findPairingUserFailed{"FindPairingUserFailed"};
inline constinit Event<> findPairingUserException{"FindPairingUserException"};

// Sent after an answer has been processed, so that the screens show the result

struct GuildOutcome {
    bool did_succeed = false;
    /// Why the service refused a change.
    std::string errorId = {};
    std::string errorMessage = {};
};
inline constinit Event<GuildOutcome> didRefreshMyUserData{"NotifDidRefreshMyUserData"};
inline constinit Event<GuildOutcome> didUpdateMyUserData{"NotifDidUpdateMyUserData"};
inline constinit Event<> didRefreshFriendList{"NotifDidRefreshFriendList"};

// Events between the guild's popups

inline constinit Event<> guildMyDataUpdate{"NotifGuildMyDataUpdate"};
inline constinit Event<GuildUserData> removeFriendButton{"NotifRemoveFriendButton"};
inline constinit Event<> blankFoodDescAlert{"NotifBlankFoodDescAlert"};

}  // namespace dov::events
