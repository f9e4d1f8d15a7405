#pragma once

#include "engine/event/Event.h"
#include "game/restaurant/CookingGenre.h"

/// Events of the restaurant. Those that report a change are sent after the change has been stored.
namespace dov {
class Foods;
class Stove;
}  // namespace dov
namespace dov::events {

inline constinit Event<Stove*> cookFood{"NotifCookFood"};
/// A dish was collected, and the stove is already empty. If the player got two dishes, satisfyingCooking is
/// sent first.
inline constinit Event<Stove*> getCooking{"NotifGetCooking"};
inline constinit Event<Stove*> satisfyingCooking{"NotifSatisfyingCooking"};
/// A dish is done or has reached the storehouse, so badges have to be updated. The stove can be null.
inline constinit Event<Stove*> completeCooking{"NotifCompleteCooking"};

/// The player's first dish of this kind. Its coins and experience have already been paid.
struct NewFood {
    int foodId = 0;
};
inline constinit Event<NewFood> getNewFood{"NotifGetNewFood"};

inline constinit Event<> storehouseSell{"NotifStorehouseSell"};

// What the player does on the restaurant's pages.
/// The player has tapped a free stove, or the one that is for sale.
inline constinit Event<Stove*> stoveTapped{"NotifStoveTapped"};
struct GenreChoice {
    CookingGenre genre = CookingGenre::boil;
};
inline constinit Event<GenreChoice> cookingTabTapped{"NotifCookingTabTapped"};
/// Asks CookingScene to put this dish onto the stove that was tapped last.
inline constinit Event<Foods*> startCooking{"NotifStartCooking"};
/// A dish was started whose missing ingredients were paid in dia. It is already on its stove.
struct PaidStart {
    int food_id = 0;
};
inline constinit Event<PaidStart> startCookingByShortcut{"NotifStartCookingByShortcut"};
inline constinit Event<> storehouseSelectedStock{"NotifStorehouseSelectedStock"};

// Events between the restaurant and its pages.
struct TabMenu {
    bool enabled = true;
};
inline constinit Event<TabMenu> tabMenuEnableToggle{"NotifTabMenuEnableToggle"};
inline constinit Event<> tabMenuBounceStorehouse{"NotifTabMenuBounceStorehouse"};
/// The footer's home button was tapped, and the scene is about to close.
inline constinit Event<> tabBackbuttonTapped{"kNotifTabBackbuttonTapped"};
/// The collection book's sound test opens, so the restaurant's music must not start.
inline constinit Event<> willEnterNoteSoundTest{"kNotifWillEnterNoteSoundTest"};

}  // namespace dov::events
