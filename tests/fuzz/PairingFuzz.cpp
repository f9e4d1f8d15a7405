#include <cstdint>
#include <cstdlib>

#include "game/guild/PairingPayloads.h"

/// Reads any bytes as responses of the pairing service. No friend may have an id that the game reserves.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    namespace payloads = dov::pairingPayloads;
    const std::string text(reinterpret_cast<const char*>(data), size);
    payloads::readPairingId(text);
    payloads::readError(text);
    payloads::readUserData(text);
    for (const auto& member : payloads::readFriendList(text).value_or(std::vector<dov::GuildUserData>())) {
        if (member.getUserId().empty() || member.getUserId() == "self" || member.isCpu()) std::abort();
        if (payloads::readName(member.getName()) != member.getName()) std::abort();
    }
    return 0;
}
