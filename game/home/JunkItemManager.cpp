/*
 * Names the table from which the catalogue of junk items is filled.
 */
#include "game/home/JunkItemManager.h"

namespace dov {

JunkItemManager::JunkItemManager() : items("junk_items.json") {}

}  // namespace dov
