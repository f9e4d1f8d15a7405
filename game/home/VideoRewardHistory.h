#pragma once

#include <cstdint>
#include <string>

namespace dov {

/// The times at which the player was offered a rewarded video, stored under the key of the offer. A `span` is
/// a number of seconds before now.
class VideoRewardHistory {
  public:
    static constexpr int64_t unreadable = -1;

    static bool insertHistory(const std::string& key);
    /// 0 if there was no offer, `unreadable` on a read error.
    static int64_t getLastShownTime(const std::string& key);
    /// Whether there were fewer offers than `limit` within the span, so that another one may come.
    static bool didPastLimit(const std::string& key, int span, int limit);
    /// Deletes the offers that are older than the span.
    static bool deletePastHistory(const std::string& key, int span);
    /// Deletes offers that lie in the future because the clock was turned back.
    static bool validateHistory(const std::string& key);
};

}  // namespace dov
