#pragma once

namespace dov {

/// Base of the dogs, obstacles and items of a chase, with their cell and type. The rules use the cell, not
/// the picture's position.
class ChaseObjectBase {
  public:
    struct PositionInGrid {
        int x = 0;  // the lane
        int y = 0;  // the row, counted from the start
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
