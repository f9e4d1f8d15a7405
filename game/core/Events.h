#pragma once

#include "engine/event/Event.h"

/// Events of the player's values, the clock and the check for a newer version. They are sent after the
/// change, so listeners read the new values.
namespace dov::events {

struct CoinIncrease {
    int num = 0;
    int optionNum = 0;  // icons that fly into the purse
};
inline constinit Event<CoinIncrease> coinIncrease{"NotifCoinIncrease"};
inline constinit Event<> coinDecrease{"NotifCoinDecrease"};
inline constinit Event<> coinDecreaseOnlyAnimCoin{"NotifCoinDecreaseOnlyAnimCoin"};

struct Increase {
    int num = 0;
};
inline constinit Event<Increase> diaIncrease{"NotifDiaIncrease"};
inline constinit Event<> diaChange{"NotifDiaChange"};
inline constinit Event<Increase> redcowGet{"NotifRedcowGet"};

inline constinit Event<Increase> expUpdated{"NotifExpUpdated"};
inline constinit Event<> huntPointIncrease{"NotifHuntPointIncrease"};

inline constinit Event<> secTick{"NotifSecTick"};
inline constinit Event<> timeStampRefreshed{"NotifTimeStampRefreshed"};
inline constinit Event<> versionChecked{"NotifVersionChecked"};

}  // namespace dov::events
