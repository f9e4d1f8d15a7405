#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

namespace dov {

/// The scenery of a chase: ground, road and trees. Trees and pieces of the road that leave the screen at the
/// lower left are reused at the upper right.
class ChaseScenery {
  public:
    /// The file of a stage type's picture. `what` is "road", "stone" and so on.
    static std::string pictureOf(int stageType, const char* what);

    /// Adds the ground and the road to `field`, and the trees to `treeLayer`.
    void build(Node& field, Node& treeLayer, int stageType);
    /// Moves the scenery by one step of the dog.
    void scroll(float seconds, Vec2 distance);

  private:
    void setTreeZIntex();

    std::vector<Node*> roadTiles;
    std::vector<Node*> trees;
};

}  // namespace dov
