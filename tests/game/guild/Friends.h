#pragma once

#include <string>

#include "engine/base/Format.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"

namespace dov::tests {

inline HunterGuildManager& guild() { return *HunterGuildManager::getInstance(); }

/// A friend as JSON. The name defaults to the id.
inline std::string member(const std::string& id, int meat = 1, int vegetable = 501, int date = 0,
                          const std::string& name = {}) {
    return format(R"({"userId":"%s","name":"%s","itemId1":"%d","itemId2":"%d","date":%d})", id,
                  name.empty() ? id : name, meat, vegetable, date);
}

/// The friends "f1" to "fN" as JSON, without brackets.
inline std::string members(int count) {
    std::string list;
    for (int n = 1; n <= count; ++n) list += (n > 1 ? "," : "") + member(format("f%d", n));
    return list;
}

inline void hearFriends(const std::string& list) {
    guild();  // from its first use on, the guild receives events
    events::friendList.send({"[" + list + "]"});
}

inline std::string friendIds() {
    std::string ids;
    for (const GuildUserData& one : guild().getFriends()) ids += (ids.empty() ? "" : " ") + one.getUserId();
    return ids;
}

}  // namespace dov::tests
