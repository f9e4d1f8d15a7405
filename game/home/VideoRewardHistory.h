#pragma once

#include <cstdint>
#include <string>

namespace dov {

/// When the player was offered a rewarded video, a row for each time under the key of the offer. Spans are
/// seconds back from now.
class VideoRewardHistory {
  public:
    static constexpr int64_t unreadable = -1;

    static bool insertHistory(const std::string& key);
    /// 0 when there never was one.
    static int64_t getLastShownTime(const std::string& key);
    /// Whether there were fewer offers than `limit` within the span, so that another one may come.
    static bool didPastLimit(const std::string& key, int span, int limit);
    /// Forgets the offers before the span.
    static bool deletePastHistory(const std::string& key, int span);
    /// Forgets the offers that lie in the future because the clock was turned back.
    static bool validateHistory(const std::string& key);
};

}  // namespace dov
