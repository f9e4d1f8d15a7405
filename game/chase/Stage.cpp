/*
 * Fills the field of a chase in two steps: init takes the difficulty from a table row and then
 * loads the stage file that the row names, and parseData turns that JSON into cells.
 * modifyItemCell later thins out the dia and the food by changing cell types in place, so the list
 * of cells keeps its length.
 */
#include "game/chase/Stage.h"

#include <algorithm>

#include "engine/io/Json.h"
#include "game/core/RandManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

bool Stage::init(const MasterDataRow& row) {
    std::string file;
    MasterColumns columns(row, "stage " + row.text("id"));
    columns("id", id)("limit_time_sec", limitTime)("stage_name", file);
    columns.optional("food_id", foodId).optional("food_num", foodNum).optional("dia_freq", diaFreq);
    columns.optional("start_distance", distance).optional("target_speed", targetSpeed);
    columns.optional("pairhunt_limit_time_sec", pairLimitTime);
    columns.optional("pairhunt_start_distance", pairDistance);
    columns.optional("pairhunt_target_speed", pairTargetSpeed);
    parseData(ResourceUtils::getStageJson(file + ".json"));
    return true;
}

void Stage::parseData(const std::string& text) {
    const Property stage = json::parse(text);
    name = stage["name"].text();
    lineNum = static_cast<int>(stage["line_num"].number());
    cells.clear();
    for (const Property& cell : stage["cell_data"].list()) {
        const auto number = [&](const char* key) { return static_cast<int>(cell[key].number()); };
        cells.push_back({number("x"), number("y"), number("type")});
    }
}

void Stage::modifyItemCell(bool isPairHunt) {
    constexpr int always = 100;
    if (std::exchange(isModified, true)) return;
    // With diaFreq at 100 no draw is higher, so the dia stays; at -1, the value for a missing
    // column, each draw is higher and the dia goes. A pair hunt keeps it without a draw.
    if (!isPairHunt && RandManager::getInstance()->generate(0, always) > diaFreq) removeDia();
    reduceItem(foodNum);
}

void Stage::removeDia() {
    const auto found = std::find_if(cells.begin(), cells.end(), [](const Cell& c) { return c.type == dia; });
    if (found != cells.end()) found->type = nothing;
}

void Stage::reduceItem(int num) {
    std::vector<Cell*> items;
    for (Cell& cell : cells)
        if (cell.type == food) items.push_back(&cell);
    // With 5 pieces and `num` at 2, the loop runs for 5, 4 and 3 and so removes three. A negative
    // `num` counts as 0 and removes all the food.
    for (int left = static_cast<int>(items.size()); left > std::max(num, 0); --left) {
        const auto gone = items.begin() + RandManager::getInstance()->generate(0, left - 1);
        (*gone)->type = nothing;
        items.erase(gone);
    }
}

}  // namespace dov
