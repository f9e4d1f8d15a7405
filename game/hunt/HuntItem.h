#pragma once

#include "game/hunt/HuntTool.h"

namespace dov {

/// The tool for one animal. It unlocks the place where that animal lives.
class HuntItem final : public HuntTool {
  public:
    HuntItem() : HuntTool("hunt_items", NoteTypeHuntItems) {}
    void read(MasterColumns& columns);

    int getUnLockLevel() const { return getUnlockLevel(); }
    int getTargetId() const { return targetId; }
    bool levelup() override;

  private:
    int targetId = 0;
};

}  // namespace dov
