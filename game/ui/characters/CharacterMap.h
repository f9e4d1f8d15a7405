#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// Chef and dog as the small figures of the map, in their current costumes, over one shadow. A figure whose
/// animation is missing is left out.
class CharacterMap : public Made<CharacterMap, Node> {
  public:
    bool init();
};

}  // namespace dov
