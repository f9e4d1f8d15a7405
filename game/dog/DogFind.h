#pragma once

#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"
#include "game/home/JunkItemManager.h"

namespace dov {

/// Converts an entry of the dog's tables to an item. Junk becomes a random junk item, chosen by `drawJunk`,
/// and a count out of range becomes 1.
HomeItemId dogFind(const BonusBase::BonusData& drawn, JunkItem* (JunkItemManager::*drawJunk)());

}  // namespace dov
