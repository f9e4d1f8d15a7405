#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SQLiteBase.h"

namespace dov {

/// The place in the save for a record of purchases. The store keeps that record, so nothing is written here.
class IAPLog final : public Made<IAPLog, Ref>, public SQLiteBase {
  public:
    bool init() { return true; }
};

}  // namespace dov
