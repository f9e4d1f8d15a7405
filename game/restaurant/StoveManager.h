#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/restaurant/Stove.h"

namespace dov {

/// The kitchens of the four genres: two stoves in each, and more for dia. Lists are in the order of genres
/// and stoves. Pointers stay valid until the game restarts.
class StoveManager : public Instance<StoveManager> {
  public:
    void initData();

    /// The player's stoves, and behind them the one that is for sale next, if any.
    std::vector<Stove*> getStoves(CookingGenre genre);
    /// Null when the player doesn't own that stove or it is not free.
    Stove* getEmptyStove(CookingGenre genre, int stoveId);

    // Finished dishes of one genre, or of all genres.
    int getCompleteCookingNum(CookingGenre genre);
    bool canGetCooking(CookingGenre genre) { return getCompleteCookingNum(genre) > 0; }
    void cleanUpFinichedCooking(CookingGenre genre);
    /// The stoves whose dishes are not done yet.
    std::vector<Stove*> getCookingStoves();
    /// The stove whose dish is done next; null when nothing cooks.
    Stove* getNextCompleteStove();
    bool isCookingByFoodId(int foodId);

    // Stoves for sale
    int getMaxStoveNum() const;
    int getOwnedStoveNum(CookingGenre genre) const;
    /// The number of stoves that the player has bought.
    int getSlotLevel(CookingGenre genre) const;
    /// Dia for the next stove; 0 when there is no more.
    int getPriceForExpand(CookingGenre genre) const { return getPriceForExpand(getSlotLevel(genre)); }
    int getPriceForExpand(int slotLevel) const;
    /// Adds a stove without payment. False when there are no more stoves.
    bool levelup(CookingGenre genre);

  private:
    template <class Condition>
    std::vector<Stove*> select(CookingGenre genre, Condition condition);

    std::vector<Stove> stoves;  // never grows after it was filled
};

}  // namespace dov
