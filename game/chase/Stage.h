#pragma once

#include <string>
#include <vector>

#include "engine/base/Ref.h"

namespace dov {

class MasterDataRow;

/// The field of one chase: cells in lanes and rows, and the values that set the difficulty. A retry uses the
/// same Stage object, and so has the same items.
class Stage : public Made<Stage, Ref> {
  public:
    enum CellType { nothing, rock, food, dia, hole };
    struct Cell {
        int x = 0;  // the lane
        int y = 0;  // the row, counted from the start
        int type = nothing;
    };

    /// Reads a row of a stage table, and the stage file that it names.
    bool init(const MasterDataRow& row);
    /// Reads the text of a stage file.
    void parseData(const std::string& text);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    int getLineNum() const { return lineNum; }
    const std::vector<Cell>& getCells() const { return cells; }
    /// The id of the food on the field; -1 when the table has no such column.
    int getFoodId() const { return foodId; }
    int getFoodNum() const { return foodNum; }
    int getDiaFreq() const { return diaFreq; }

    /// The time limit in seconds.
    int getLimitTime() const { return limitTime; }
    /// The animal's lead at the start of the chase, and how much this lead grows with each tick.
    int getDistance() const { return distance; }
    int getTargetSpeed() const { return targetSpeed; }
    int getLimitTimePairhunt() const { return pairLimitTime; }
    int getDistancePairhunt() const { return pairDistance; }
    int getTargetSpeedPairhunt() const { return pairTargetSpeed; }
    void setLimitTime(int seconds) { limitTime = seconds; }
    void setDistance(int value) { distance = value; }
    void setTargetSpeed(int value) { targetSpeed = value; }

    /// Prepares the field for a hunt, once: may remove the dia, and removes food until getFoodNum pieces are
    /// left.
    void modifyItemCell(bool isPairHunt);
    void removeDia();
    /// Removes random pieces of food until `num` are left.
    void reduceItem(int num);

  private:
    int id = 0;
    std::string name;
    int lineNum = 0;
    std::vector<Cell> cells;
    // Below, -1 means that the table has no such column.
    int foodId = -1;
    int foodNum = -1;
    int diaFreq = -1;
    int limitTime = 0;
    int distance = -1;
    int targetSpeed = -1;
    int pairLimitTime = -1;
    int pairDistance = -1;
    int pairTargetSpeed = -1;
    bool isModified = false;
};

}  // namespace dov
