#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/GuildUserData.h"

namespace dov {

/// Sends requests to the pairing service, through the app's Java side. They return at once; the answers are
/// the events of Events.h. For a request that can't be sent, the failure event is sent.
class AwsBridgeForPairing {
  public:
    /// Called once, before any request.
    static void initCognito();
    /// The player's id in the service, created and stored at the first call. Empty when that failed.
    static std::string getUserId();
    static int debugMode() { return 0; }

    // The player's own record
    static void registerUserData();
    static void getMyUserData();
    static void updateUserData(const std::string& name, int meatId, int vegeId);

    // One player requests a number, shows it, and polls whether it was used, or withdraws it. The other
    // player sends it with `getPairingUserData`. `checkPairingStatus` has no failure event, and
    // `deletePairingData` no answer.
    static void getPairingId();
    static void checkPairingStatus(const std::string& number);
    static void deletePairingData(const std::string& number);
    static void getPairingUserData(const std::string& number);

    static void getFriendList();
    static void removeFriend(const std::string& friendId);

    // Answers with data. Any thread may call these: the event is sent on the main thread.
    static void didGetParingId(const std::string& text);
    static void didGetFriendList(const std::string& json);
    static void didGetMyUserdata(const std::string& json);
    static void didUpdateMyUserdata(const std::string& json);
    static void didGetPairingUserData(const std::string& name);
    static void didCheckPairingStatus(bool isUsed, const std::string& name);
    static void parsePairingError(const std::string& text);
    static void parseUpdateUserDataError(const std::string& text);

    /// Null for an invalid text; see PairingPayloads.h.
    static std::optional<GuildUserData> parseUserData(const std::string& json);
    static std::optional<std::vector<GuildUserData>> parseFriendList(const std::string& json);
};

}  // namespace dov
