#pragma once

#include "engine/event/Event.h"

namespace dov {
class DogAlertBase;
class FoodSpriteForStock;
class Node;
}  // namespace dov

/// What any part of the game asks of the scene that is shown, and what the app itself tells.
namespace dov::events {

// Layers of the scene. The node joins the layer of that name, above the scene's own picture.
inline constinit Event<ref<Node>> addChildToPopupLayer{"NotifAddChildToPopupLayer"};
inline constinit Event<ref<Node>> addChildToStorehouseIconLayer{"NotifAddChildToStorehouseIconLayer"};
/// It also opens.
inline constinit Event<ref<DogAlertBase>> showDogCutin{"NotifShowDogCutin"};

// The loading overlay. One hide ends it, however many asked for it.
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
/// A gained food, where it stands on the screen, flies into the storehouse.
inline constinit Event<ref<FoodSpriteForStock>> addFoodToStorehouseIcon{
    "kNotifAddFoodToStorehouseIconNotifAddFoodToStorehouseIcon"};
inline constinit Event<> showDiaShopPopup{"NotifShowDiaShopPopup"};

/// An alert without a callback tells which button closed it.
struct AlertAnswer {
    int tag = 0;
    int index = 0;
};
inline constinit Event<AlertAnswer> alertCallback{"NotifAlertCallback"};

inline constinit Event<> applicationDidEnterBackground{"NotifApplicationDidEnterBackground"};
inline constinit Event<> applicationWillEnterForeground{"NotifApplicationWillEnterForeground"};

}  // namespace dov::events
