#pragma once

#include <string>
#include <vector>

#include "engine/base/Ref.h"

namespace dov {

class MasterDataRow;

/// The field of one chase: lanes by rows of cells, and the numbers that make the chase easy or hard. What is
/// taken off the field stays off, so a chase that is tried again finds the same one.
class Stage : public Made<Stage, Ref> {
  public:
    enum CellType { nothing, rock, food, dia, hole };
    struct Cell {
        int x = 0;  // the lane
        int y = 0;  // the row, from the runner on
        int type = nothing;
    };

    /// A row of any table of stages.
    bool init(const MasterDataRow& row);
    /// Takes over the cells of a stage file.
    void parseData(const std::string& text);

    int getId() const { return id; }
    const std::string& getName() const { return name; }
    int getLineNum() const { return lineNum; }
    const std::vector<Cell>& getCells() const { return cells; }
    /// The food on the field; -1 when the game decides.
    int getFoodId() const { return foodId; }
    int getFoodNum() const { return foodNum; }
    int getDiaFreq() const { return diaFreq; }

    /// Seconds.
    int getLimitTime() const { return limitTime; }
    /// How far ahead the animal is, and how much that grows with each of its ticks.
    int getDistance() const { return distance; }
    int getTargetSpeed() const { return targetSpeed; }
    int getLimitTimePairhunt() const { return pairLimitTime; }
    int getDistancePairhunt() const { return pairDistance; }
    int getTargetSpeedPairhunt() const { return pairTargetSpeed; }
    void setLimitTime(int seconds) { limitTime = seconds; }
    void setDistance(int value) { distance = value; }
    void setTargetSpeed(int value) { targetSpeed = value; }

    /// Makes the field ready for a hunt, once: the dia lies there only by chance, and only so much food.
    void modifyItemCell(bool isPairHunt);
    void removeDia();
    /// Leaves that much food, each piece with the same chance.
    void reduceItem(int num);

  private:
    int id = 0;
    std::string name;
    int lineNum = 0;
    std::vector<Cell> cells;
    // What a table doesn't have is -1.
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
