#pragma once

#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"
#include "game/home/JunkItemManager.h"

namespace dov {

/// The thing that a draw from the dog's tables stands for. Junk is one certain junk item then, drawn in the
/// way of this find, and a number that nobody can carry is one.
HomeItemId dogFind(const BonusBase::BonusData& drawn, JunkItem* (JunkItemManager::*drawJunk)());

}  // namespace dov
