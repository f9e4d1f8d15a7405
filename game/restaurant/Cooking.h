#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SQLiteBase.h"
#include "game/restaurant/CookingGenre.h"

namespace dov {

class Foods;

/// One dish on a stove, still cooking or done. The dish is stored in the save until it is collected, so it
/// continues to cook while the game is closed. The object caches nothing, so a view may keep it after the
/// dish was collected.
class Cooking : public Made<Cooking, Ref>, public SQLiteBase {
  public:
    bool init(Foods& food, int slot);

    Foods& getFoods() const { return *dish; }
    CookingGenre getGenreId() const;
    /// The number of the dish's stove within its genre.
    int getSlotId() const { return slotId; }
    int64_t getFinishCookingTime() const { return stored("finish_time"); }
    int64_t getLeftTime() const;
    bool finishedCooking() const { return getLeftTime() <= 0; }

    /// Starts the dish and uses up its ingredients. Decides at random whether a video may finish the dish
    /// early.
    bool startCooking();
    /// Finishes the dish now. False when it is already done, so that nothing is paid.
    bool quickComplete();
    /// Moves the dish to the storehouse. Returns true if the player gets two instead of one. The first dish
    /// of a kind is never doubled, but pays coins and experience. Does nothing if the dish was already
    /// collected.
    bool cleanUp();

    /// The price in dia to finish the dish now, proportional to the remaining time and at least 1.
    int getShortcutTimePrice() const;
    static int shortcutPrice(int64_t leftTime, int wholeTime, int fullPrice);
    bool getCanAdShortCut() const { return stored("ad_shortcut") == 1; }
    /// Whether a video may finish the dish now.
    bool canShortcutByAd() const;
    void enableRewardAdForDebug();

  private:
    /// A column of this dish's row, 0 when it has been collected.
    int64_t stored(const std::string& column) const;
    /// Runs an SQL statement on this dish's row.
    template <class... Values>
    bool change(const std::string& statement, const Values&... values);
    bool isSatisfyingCooking() const;

    Foods* dish = nullptr;
    int slotId = 0;
};

}  // namespace dov
