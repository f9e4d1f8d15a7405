#pragma once

#include "engine/event/Event.h"

/// What happens on the stoves and in the storehouse, after it is stored.
namespace dov {
class Stove;
}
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
