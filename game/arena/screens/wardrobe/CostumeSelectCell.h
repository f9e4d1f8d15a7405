#pragma once

#include "engine/scene/Node.h"

namespace dov {

class Costume;

/// A costume in the wardrobe's list, placed by its middle. A check mark shows the chosen one, or else the one
/// that is worn.
class CostumeSelectCell final : public Made<CostumeSelectCell, Node> {
  public:
    bool init(const Costume& costume);
};

}  // namespace dov
