#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/GuildUserData.h"

namespace dov {

/// Sends requests to the pairing service, the server that connects friends, through the app's Java side. The
/// answers arrive later as events of Events.h. A request that can't be sent causes its failure event.
class AwsBridgeForPairing {
  public:
    /// Has to be called once, before the first request.
    static void initCognito();
    /// The player's id on the server. If there is none yet, creates and stores one; empty if that failed.
    static std::string getUserId();
    static int debugMode() { return 0; }

    // The player's own record on the server
    static void registerUserData();
    static void getMyUserData();
    static void updateUserData(const std::string& name, int meatId, int vegeId);

    // To become friends, one player gets a number with `getPairingId`, shows it, and polls with
    // `checkPairingStatus`, which has no failure event. The other player sends the number with
    // `getPairingUserData`. `deletePairingData` withdraws it and has no answer.
    static void getPairingId();
    static void checkPairingStatus(const std::string& number);
    static void deletePairingData(const std::string& number);
    static void getPairingUserData(const std::string& number);

    static void getFriendList();
    static void removeFriend(const std::string& friendId);

    // The Java side passes the answers to these functions, on any thread. The events are sent on the main
    // thread.
    static void didGetParingId(const std::string& text);
    static void didGetFriendList(const std::string& json);
    static void didGetMyUserdata(const std::string& json);
    static void didUpdateMyUserdata(const std::string& json);
    static void didGetPairingUserData(const std::string& name);
    static void didCheckPairingStatus(bool isUsed, const std::string& name);
    static void parsePairingError(const std::string& text);
    static void parseUpdateUserDataError(const std::string& text);

    /// Null if `json` is invalid; see PairingPayloads.h.
    static std::optional<GuildUserData> parseUserData(const std::string& json);
    static std::optional<std::vector<GuildUserData>> parseFriendList(const std::string& json);
};

}  // namespace dov
