#pragma once

#include "engine/graphics/Sprite.h"
#include "game/chase/screens/ChaseObjectBase.h"

namespace dov {

/// An object on a cell of the field: a rock, a hole, something to pick up, or the partner's dog. An empty
/// cell that the stage lists has an object without a picture.
class ChaseObject final : public Made<ChaseObject, Sprite>, public ChaseObjectBase {
  public:
    /// The id of the food; 0 if the object is something else.
    int getItemId() const { return itemId; }
    void setItemId(int id) { itemId = id; }

  private:
    int itemId = 0;
};

}  // namespace dov
