#pragma once

#include "engine/event/Event.h"

namespace dov {
class DogAlertBase;
class FoodSpriteForStock;
class Node;
}  // namespace dov

namespace dov::events {

// Both add a node to a layer of the current scene, in front of the scene's own content.
inline constinit Event<ref<Node>> addChildToPopupLayer{"NotifAddChildToPopupLayer"};
inline constinit Event<ref<Node>> addChildToStorehouseIconLayer{"NotifAddChildToStorehouseIconLayer"};
/// Opens the popup on the current scene.
inline constinit Event<ref<DogAlertBase>> showDogCutin{"NotifShowDogCutin"};

// The loading overlay. One `hideHud` removes it, however often it was shown.
inline constinit Event<> showHud{"NotifShowHud"};
inline constinit Event<> hideHud{"NotifHideHud"};

inline constinit Event<> showRankupStatus{"NotifShowRankupStatus"};
inline constinit Event<> hideRankupStatus{"NotifHideRankupStatus"};
struct NewCooking {
    int food_id = 0;
};
inline constinit Event<NewCooking> showNewCookingPopup{"kNotifShowNewCookingPopup"};
inline constinit Event<> showStorehouseIcon{"NotifShowStorehouseIcon"};
inline constinit Event<> hideStorehouseIcon{"NotifHideStorehouseIcon"};
inline constinit Event<> bounceStorehouseIcon{"NotifBounceStorehouseIcon"};
/// Makes a food that the player got fly into the storehouse icon.
inline constinit Event<ref<FoodSpriteForStock>> addFoodToStorehouseIcon{
    "kNotifAddFoodToStorehouseIconNotifAddFoodToStorehouseIcon"};
inline constinit Event<> showDiaShopPopup{"NotifShowDiaShopPopup"};

/// Tells which button closed an alert. Only alerts without a callback send this event.
struct AlertAnswer {
    int tag = 0;
    int index = 0;
};
inline constinit Event<AlertAnswer> alertCallback{"NotifAlertCallback"};

inline constinit Event<> applicationDidEnterBackground{"NotifApplicationDidEnterBackground"};
inline constinit Event<> applicationWillEnterForeground{"NotifApplicationWillEnterForeground"};

}  // namespace dov::events
