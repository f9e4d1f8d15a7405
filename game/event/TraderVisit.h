#pragma once

#include <string>

#include "game/core/TimeManager.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// The times at which a trader stands in the home: for up to half an hour, and again a day or more later.
/// Each trader has its own table for them.
///
/// Visits begin in `canShowCharacter`, which the home calls on every entry. They end there too, or while the
/// trader is on screen.
class TraderVisit : public SQLiteBase {
  public:
    enum Status {
        visiting = 0,
        away = 1,
        holding = 2,  // away with the player's foods; no visit begins until the basket is opened
    };

    SAVED_TIME(NextAppearTime, "next_appear_time")
    SAVED_TIME(DisappearTime, "disappear_time")
    SAVED_VALUE(Status, "status", visiting, visiting, holding)

    /// Begins a visit that is due or ends one that has run out, and returns whether the trader is there now.
    bool canShowCharacter();
    /// Begins the very first visit, or the next one when the pause is over.
    bool updateDisappearTime();
    /// Ends the visit; the pause counts from now.
    bool updateNextAppearTime();
    bool isTimeUp() const;
    /// Minutes and seconds until the visit ends, never less than "00:00".
    std::string getLeftTimeStr() const;

    // For the developers' tools
    void changeTimeForShowChara();
    void changeTimeForCharaDisappear();
    void resetTime();

  protected:
    /// The trader stays away until the player has reached the main order `firstOrder`.
    TraderVisit(const std::string& table, int firstOrder) : SQLiteBase(table), firstMainOrder(firstOrder) {}
    ~TraderVisit() = default;

    /// A time shortly before now, for deadlines that are due at once.
    static int64_t momentAgo() { return gameTime() - 10; }

  private:
    const int firstMainOrder;
};

}  // namespace dov
