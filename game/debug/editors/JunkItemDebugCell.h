#pragma once

#include "game/debug/frame/DebugCell.h"

namespace dov {

class JunkItem;

/// A treasure and how many the player has of it.
class JunkItemDebugCell final : public Made<JunkItemDebugCell, DebugCell> {
  public:
    bool init(const JunkItem& shown);
    void touched() override;

  private:
    const JunkItem* item = nullptr;
};

}  // namespace dov
