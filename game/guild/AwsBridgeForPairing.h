#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/guild/GuildUserData.h"

namespace dov {

/// The way to the pairing service, through the app's Java side. Requests return at once, and their answers
/// are the events of Events.h. A request that can't be sent is answered by its failure event.
class AwsBridgeForPairing {
  public:
    /// Once, before any request.
    static void initCognito();
    /// The player's id with the service, made at the first call. Empty when none could be made and stored.
    static std::string getUserId();
    static int debugMode() { return 0; }

    // The player's own record
    static void registerUserData();
    static void getMyUserData();
    static void updateUserData(const std::string& name, int meatId, int vegeId);

    // One player asks for a number, shows it, and checks until it was used or withdraws it. The other one
    // sends it with `getPairingUserData`. Checking has no failure event, and withdrawing no answer at all.
    static void getPairingId();
    static void checkPairingStatus(const std::string& number);
    static void deletePairingData(const std::string& number);
    static void getPairingUserData(const std::string& number);

    static void getFriendList();
    static void removeFriend(const std::string& friendId);

    // The answers that carry something. Any thread may call these: the event is sent on the main thread.
    static void didGetParingId(const std::string& text);
    static void didGetFriendList(const std::string& json);
    static void didGetMyUserdata(const std::string& json);
    static void didUpdateMyUserdata(const std::string& json);
    static void didGetPairingUserData(const std::string& name);
    static void didCheckPairingStatus(bool isUsed, const std::string& name);
    static void parsePairingError(const std::string& text);
    static void parseUpdateUserDataError(const std::string& text);

    /// Nothing for a text that is unusable; see PairingPayloads.h.
    static std::optional<GuildUserData> parseUserData(const std::string& json);
    static std::optional<std::vector<GuildUserData>> parseFriendList(const std::string& json);
};

}  // namespace dov
