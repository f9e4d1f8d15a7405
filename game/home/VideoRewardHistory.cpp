/*
 * Stores one row per offer, with its key and time, and answers questions about the pause and the
 * limit from these rows. Old rows are removed only when didPastLimit() finds the limit reached, so
 * the table needs no regular cleanup.
 */
#include "game/home/VideoRewardHistory.h"

#include "game/core/TimeManager.h"
#include "game/core/save/SQLiteBase.h"

namespace dov {
namespace {

int64_t secondsAgo(int span) { return gameTime() - span; }

}  // namespace

bool VideoRewardHistory::insertHistory(const std::string& key) {
    return SQLiteBase::write("insert into video_reward_history (key, timestamp) values(?,?)", key,
                             secondsAgo(0));
}

int64_t VideoRewardHistory::getLastShownTime(const std::string& key) {
    // The max of no rows is null, which coalesce turns into 0; that keeps the default value free
    // to signal a read error.
    return SQLiteBase::value<int64_t>(
        unreadable, "select coalesce(max(timestamp), 0) from video_reward_history where key=?", key);
}

bool VideoRewardHistory::didPastLimit(const std::string& key, int span, int limit) {
    // The default is the limit itself, so a read error counts as limit reached and no offer is
    // made. With a limit of 5, 4 offers within the span allow another and 5 don't.
    const int count =
        SQLiteBase::value<int>(limit, "select count(*) from video_reward_history where key=? and timestamp>?",
                               key, secondsAgo(span));
    if (count < limit) return true;
    deletePastHistory(key, span);
    return false;
}

bool VideoRewardHistory::deletePastHistory(const std::string& key, int span) {
    return SQLiteBase::write("delete from video_reward_history where key=? and timestamp<?", key,
                             secondsAgo(span));
}

bool VideoRewardHistory::validateHistory(const std::string& key) {
    return SQLiteBase::write("delete from video_reward_history where key=? and timestamp>?", key,
                             secondsAgo(0));
}

}  // namespace dov
