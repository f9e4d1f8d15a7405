#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Format.h"
#include "engine/base/Geometry.h"
#include "game/chase/Stage.h"
#include "game/core/tables/MasterDataRow.h"

namespace dov {

/// The two buttons in a chase.
inline constexpr Vec2 stepLeft{260, 107};
inline constexpr Vec2 stepRight{592, 107};

/// A stage made from rows of characters, the start row first: `.` free, `o` rock, `*` food, `+` dia, `^`
/// hole. `columns` replaces the default columns of its table row.
inline ref<Stage> drawnStage(const std::vector<std::string>& rows,
                             std::map<std::string, std::string> columns = {}) {
    columns.insert({{"id", "1"},
                    {"stage_name", "none"},
                    {"limit_time_sec", "30"},
                    {"start_distance", "100"},
                    {"target_speed", "0"},
                    {"food_id", "501"},
                    {"food_num", "99"},
                    {"dia_freq", "100"}});
    std::string cells;
    for (size_t row = 0; row < rows.size(); ++row)
        for (size_t lane = 0; lane < rows[row].size(); ++lane)
            cells += format(R"(%s{"x": %d, "y": %d, "type": %d})", cells.empty() ? "" : ",",
                            static_cast<int>(lane), static_cast<int>(row),
                            static_cast<int>(std::string(".o*+^").find(rows[row][lane])));
    ref<Stage> stage = Stage::create(MasterDataRow{columns});
    stage->parseData(format(R"({"name": "Test", "line_num": %d, "cell_data": [%s]})",
                            static_cast<int>(rows[0].size()), cells));
    return stage;
}

/// The taps from the first lane to the stage's last row: right, unless a rock or hole is there. This works in
/// all of the game's stages, because the asset compiler rejects dead ends.
inline std::vector<Vec2> wayThrough(const Stage& stage) {
    std::map<int, std::map<int, bool>> isFree;  // by row and lane
    for (const auto& [lane, row, type] : stage.getCells())
        isFree[row][lane] = type != Stage::rock && type != Stage::hole;
    std::vector<Vec2> way;
    for (int row = 1, lane = 0; isFree.contains(row); ++row) {
        const int right = std::min(lane + 1, stage.getLineNum() - 1);
        way.push_back(isFree[row][right] ? stepRight : stepLeft);
        lane = isFree[row][right] ? right : std::max(lane - 1, 0);
    }
    return way;
}

}  // namespace dov
