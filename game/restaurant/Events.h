#pragma once

#include "engine/event/Event.h"
#include "game/restaurant/CookingGenre.h"

/// What happens on the stoves and in the storehouse, after it is stored.
namespace dov {
class Foods;
class Stove;
}  // namespace dov
namespace dov::events {

inline constinit Event<Stove*> cookFood{"NotifCookFood"};
/// A dish was collected; the stove is empty already. When it turned out to be enough for two, the other event
/// comes first.
inline constinit Event<Stove*> getCooking{"NotifGetCooking"};
inline constinit Event<Stove*> satisfyingCooking{"NotifSatisfyingCooking"};
/// A dish is done, or has left its pan: the badges count again. With its stove when a stove's view has
/// noticed.
inline constinit Event<Stove*> completeCooking{"NotifCompleteCooking"};

/// The player's first dish of this kind. Its coins and experience are paid already.
struct NewFood {
    int foodId = 0;
};
inline constinit Event<NewFood> getNewFood{"NotifGetNewFood"};

inline constinit Event<> storehouseSell{"NotifStorehouseSell"};

// What the player does on the restaurant's pages.
/// A free stove, or the one that is for sale.
inline constinit Event<Stove*> stoveTapped{"NotifStoveTapped"};
struct GenreChoice {
    CookingGenre genre = CookingGenre::boil;
};
inline constinit Event<GenreChoice> cookingTabTapped{"NotifCookingTabTapped"};
/// Asks the cooking tab to put this dish onto the stove that was tapped last.
inline constinit Event<Foods*> startCooking{"NotifStartCooking"};
/// A dish whose missing ingredients were paid for with dia. It is on its stove already.
struct PaidStart {
    int food_id = 0;
};
inline constinit Event<PaidStart> startCookingByShortcut{"NotifStartCookingByShortcut"};
inline constinit Event<> storehouseSelectedStock{"NotifStorehouseSelectedStock"};

// Between the restaurant's footer and its pages.
struct TabMenu {
    bool enabled = true;
};
inline constinit Event<TabMenu> tabMenuEnableToggle{"NotifTabMenuEnableToggle"};
inline constinit Event<> tabMenuBounceStorehouse{"NotifTabMenuBounceStorehouse"};
/// The footer's home button was tapped; the scene is about to go.
inline constinit Event<> tabBackbuttonTapped{"kNotifTabBackbuttonTapped"};
/// The restaurant's music must not begin over the collection book's sounds.
inline constinit Event<> willEnterNoteSoundTest{"kNotifWillEnterNoteSoundTest"};

}  // namespace dov::events
