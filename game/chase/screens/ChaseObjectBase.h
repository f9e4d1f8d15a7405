#pragma once

namespace dov {

/// What everything on the field of a chase has: its cell and its kind. The cell decides the game; the picture
/// follows it.
class ChaseObjectBase {
  public:
    struct PositionInGrid {
        int x = 0;  // the lane
        int y = 0;  // the row, from the start on
        bool operator==(const PositionInGrid&) const = default;
    };
    enum class TYPE { none, runner, rock, food, hole, dia, empty };

    PositionInGrid getPositionInGrid() const { return positionInGrid; }
    void setPositionInGrid(PositionInGrid cell) { positionInGrid = cell; }
    TYPE getObjectType() const { return objectType; }
    void setObjectType(TYPE type) { objectType = type; }

    bool isObstacle() const { return objectType == TYPE::rock || objectType == TYPE::hole; }
    bool isItem() const { return objectType == TYPE::food || objectType == TYPE::dia; }

  private:
    PositionInGrid positionInGrid;
    TYPE objectType = TYPE::none;
};

}  // namespace dov
