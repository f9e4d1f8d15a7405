#include "game/core/TimeData.h"

#include "game/core/TimeManager.h"

namespace dov {

bool TimeData::enterBackground() {
    const int64_t now = gameTime();
    return transaction([&] {
        setLastBackgroundTime(now);
        setLastBackgroundTimeForAutoDog(now);
    });
}

}  // namespace dov
