/*
 * Declares the list cell for one junk item.
 */
#pragma once

#include "game/debug/frame/DebugCell.h"

namespace dov {

class JunkItem;

class JunkItemDebugCell final : public Made<JunkItemDebugCell, DebugCell> {
  public:
    bool init(const JunkItem& shown);
    void touched() override;

  private:
    // Not owned; init sets it before touched reads it.
    const JunkItem* item = nullptr;
};

}  // namespace dov
