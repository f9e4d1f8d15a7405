/*
 * Moves a trader between `visiting` and `away` by comparing two saved times with the game clock.
 * Nothing here runs by itself: a visit begins or ends when one of these methods is called. The
 * `holding` status passes through untouched until updateNextAppearTime is called for the opened
 * basket.
 */
#include "game/event/TraderVisit.h"

#include "engine/base/Format.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"

namespace dov {
namespace {

constexpr int visitSeconds = 30 * 60;
constexpr int pauseSeconds = 24 * 3600;

}  // namespace

bool TraderVisit::canShowCharacter() {
    if (UserData::getInstance()->getMainMissionId() < firstMainOrder) return false;
    // One transaction, so that a status that could not be read is not taken for `visiting` and overwritten.
    const bool isUpToDate = transaction([&] {
        // This must come before the check for expiry. On a fresh save the status reads as
        // `visiting` and the disappear time is 0, so the check would otherwise end the first visit
        // before it began.
        updateDisappearTime();
        if (getStatus() == visiting && isTimeUp()) updateNextAppearTime();
    });
    return isUpToDate && getStatus() == visiting && getNextAppearTime() <= gameTime();
}

bool TraderVisit::updateDisappearTime() {
    return transaction([&] {
        const int64_t nextBegin = getNextAppearTime();
        const bool isFirst = getDisappearTime() == 0 && nextBegin == 0;
        const bool isDue = getStatus() == away && nextBegin < gameTime();
        if (!isFirst && !isDue) return;
        if (isFirst) setNextAppearTime(momentAgo());
        setStatus(visiting);
        setDisappearTime(gameTime() + visitSeconds);
    });
}

bool TraderVisit::updateNextAppearTime() {
    return transaction([&] { return setStatus(away) && setNextAppearTime(gameTime() + pauseSeconds); });
}

bool TraderVisit::isTimeUp() const {
    const int64_t left = getDisappearTime() - gameTime();
    // A remainder longer than a full visit comes from a clock that has since been put back.
    // Without this the trader would stay until the old date came round again.
    return left <= 0 || left > visitSeconds + TimeData::clockTolerance;  // the date was wrong when it began
}

std::string TraderVisit::getLeftTimeStr() const {
    const int64_t left = std::max<int64_t>(getDisappearTime() - gameTime(), 0);
    // 95 seconds give "01:35".
    return format("%02d:%02d", left / 60, left % 60);
}

void TraderVisit::changeTimeForShowChara() {
    setNextAppearTime(momentAgo());
    setDisappearTime(0);
    updateDisappearTime();
}

void TraderVisit::changeTimeForCharaDisappear() {
    setNextAppearTime(momentAgo());
    setDisappearTime(momentAgo());
}

// Two zeros are the mark of a first visit, so the next updateDisappearTime begins one whatever the
// status is.
void TraderVisit::resetTime() {
    setDisappearTime(0);
    setNextAppearTime(0);
}

}  // namespace dov
