#include "game/app/screens/PendingScene.h"
#include "game/ui/PendingPopup.h"
#include "game/ui/Routes.h"

// PENDING(scenes): each body moves into the source of its scene when that scene is built.

namespace dov::routes {

// clang-format off
// clang-format on

}  // namespace dov::routes
