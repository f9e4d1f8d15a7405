/*
 * Fills the catalogue of hunt items from the table hunt_items.json.
 */
#include "game/hunt/HuntItemManager.h"

namespace dov {

HuntItemManager::HuntItemManager() : items("hunt_items.json") {}

}  // namespace dov
