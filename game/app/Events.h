#pragma once

#include "engine/event/Event.h"

namespace dov {
class DogAlertBase;
class FoodSpriteForStock;
class Node;
}  // namespace dov

/// Requests to the current scene, and events of the app itself.
namespace dov::events {

// Adds the node to the scene's layer of that name, above the scene's own picture.
inline constinit Event<ref<Node>> addChildToPopupLayer{"NotifAddChildToPopupLayer"};
inline constinit Event<ref<Node>> addChildToStorehouseIconLayer{"NotifAddChildToStorehouseIconLayer"};
/// Adds the alert and opens it.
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
/// Lets a gained food fly from its position into the storehouse.
inline constinit Event<ref<FoodSpriteForStock>> addFoodToStorehouseIcon{
    "kNotifAddFoodToStorehouseIconNotifAddFoodToStorehouseIcon"};
inline constinit Event<> showDiaShopPopup{"NotifShowDiaShopPopup"};

/// Sent by an alert without a callback: the button that closed it.
struct AlertAnswer {
    int tag = 0;
    int index = 0;
};
inline constinit Event<AlertAnswer> alertCallback{"NotifAlertCallback"};

inline constinit Event<> applicationDidEnterBackground{"NotifApplicationDidEnterBackground"};
inline constinit Event<> applicationWillEnterForeground{"NotifApplicationWillEnterForeground"};

}  // namespace dov::events
