#pragma once

#include "game/home/BonusBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// The thing that a draw from the dog's tables stands for: junk is one certain junk item then, and a number
/// that nobody can carry is one.
HomeItemId dogFind(const BonusBase::BonusData& drawn);

}  // namespace dov
