#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// Chef and dog as small figures on a map, in what they wear now, over one shadow. A figure whose animation
/// is missing is left out.
class CharacterMap : public Made<CharacterMap, Node> {
  public:
    bool init();
};

}  // namespace dov
