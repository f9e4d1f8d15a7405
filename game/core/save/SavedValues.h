#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

#include "game/core/save/SQLiteBase.h"

// A class that derives from SQLiteBase lists the values of its key/value table with these, one a line, and
// gets their accessors:
//
//     SAVED_VALUE(Coin, "coin", 0, 0, most)         getCoin(), setCoin(value), changeCoinBy(amount),
//                                                   addCoin(amount)
//     SAVED_TIME(NextDogBonus, "next_dog_bonus")    getNextDogBonus(), setNextDogBonus(seconds), 64 bits wide
//     SAVED_TEXT(DBVersion, "db_version")           getDBVersion(), setDBVersion(text)
//
// Setters return whether the value was stored.

/// Name, key, default, and the limits to which a stored value is clamped.
#define SAVED_VALUE(Name, key, fallback, lowest, highest)                        \
    int get##Name() const { return getValueForKey(key, fallback); }              \
    bool set##Name(int64_t value) {                                              \
        return setValueForKey(key, std::clamp<int64_t>(value, lowest, highest)); \
    }                                                                            \
    bool change##Name##By(int64_t amount) {                                      \
        return changeValueForKey(key, amount, fallback, lowest, highest);        \
    }                                                                            \
    /** Returns the new value. */                                                \
    int add##Name(int64_t amount) {                                              \
        change##Name##By(amount);                                                \
        return get##Name();                                                      \
    }

#define SAVED_TIME(Name, key)                                \
    int64_t get##Name() const { return getTimeForKey(key); } \
    bool set##Name(int64_t seconds) { return setValueForKey(key, seconds); }

#define SAVED_TEXT(Name, key)                                    \
    std::string get##Name() const { return getTextForKey(key); } \
    bool set##Name(const std::string& text) { return setTextForKey(key, text); }

namespace dov {

/// Limits for SAVED_VALUE: values are 32 bits wide.
inline constexpr int least = std::numeric_limits<int>::min();
inline constexpr int most = std::numeric_limits<int>::max();
/// Limits a 64-bit result to 32 bits, so that sums and products can't overflow.
constexpr int saturated(int64_t value) { return static_cast<int>(std::clamp<int64_t>(value, least, most)); }

}  // namespace dov
