#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SQLiteBase.h"
#include "game/restaurant/CookingGenre.h"

namespace dov {

class Foods;

/// One dish on a stove, still cooking or done. It is in the save until it is collected, so it cooks on while
/// the game is closed. A view may keep it longer than the stove does: it holds no copy of the save.
class Cooking : public Made<Cooking, Ref>, public SQLiteBase {
  public:
    bool init(Foods& food, int slot);

    Foods& getFoods() const { return *dish; }
    CookingGenre getGenreId() const;
    /// The number of its stove within the genre.
    int getSlotId() const { return slotId; }
    int64_t getFinishCookingTime() const { return stored("finish_time"); }
    int64_t getLeftTime() const;
    bool finishedCooking() const { return getLeftTime() <= 0; }

    /// Takes what the dish is made of. A roll decides whether a video may finish it.
    bool startCooking();
    /// Done at once. False when it is done already, so that nobody pays for it.
    bool quickComplete();
    /// Puts it into the storehouse; true when it turned out to be enough for two. The first of its kind
    /// brings coins and experience instead. A dish that has been collected brings nothing.
    bool cleanUp();

    /// Dia for finishing it now: the share of the full price that the remaining time is, at least 1.
    int getShortcutTimePrice() const;
    static int shortcutPrice(int64_t leftTime, int wholeTime, int fullPrice);
    bool getCanAdShortCut() const { return stored("ad_shortcut") == 1; }
    /// Whether a video may finish it now.
    bool canShortcutByAd() const;
    void enableRewardAdForDebug();

  private:
    /// A column of this dish's row, 0 when it has been collected.
    int64_t stored(const std::string& column) const;
    /// Runs a statement that ends with the condition for this dish.
    template <class... Values>
    bool change(const std::string& statement, const Values&... values);
    bool isSatisfyingCooking() const;

    Foods* dish = nullptr;
    int slotId = 0;
};

}  // namespace dov
