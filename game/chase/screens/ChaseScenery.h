#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

namespace dov {

/// The scenery of a chase: ground, road and trees. There are only enough pieces to fill the screen: a piece
/// that has left at the lower left is reused at the upper right.
class ChaseScenery {
  public:
    /// The file of one of a stage type's pictures: "road", "stone" and so on.
    static std::string pictureOf(int stageType, const char* what);

    /// Puts ground and road behind everything on the field, and the trees on their own layer.
    void build(Node& field, Node& treeLayer, int stageType);
    /// Moves the scenery by one step of the dog.
    void scroll(float seconds, Vec2 distance);

  private:
    void setTreeZIntex();

    std::vector<Node*> roadTiles;
    std::vector<Node*> trees;
};

}  // namespace dov
