/*
 * Reads the weight bands from a master table and draws one by frequency.
 */
#include "game/hunt/WeightTable.h"

#include <string>

#include "game/core/RandManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

int WeightTable::Band::drawWeight() const { return RandManager::getInstance()->generate(min, max); }

void WeightTable::read(MasterColumns& columns) {
    for (size_t i = 0; i < bands.size(); ++i) {
        const std::string name = "table" + std::to_string(i + 1);
        columns((name + "_min_weight").c_str(), bands[i].min)((name + "_freq").c_str(), bands[i].freq);
        columns.optional((name + "_food_num").c_str(), bands[i].foodNum);
        // A band ends where the next one begins: if table2_min_weight is 300, the first band also
        // ends at 300.
        if (i > 0) bands[i - 1].max = bands[i].min;
    }
    // No band follows the last one, so its end has its own column.
    columns("table5_max_weight", bands.back().max);
}

const WeightTable::Band& WeightTable::drawBand() const {
    return *RandManager::getInstance()->draw(bands, &Band::freq);
}

}  // namespace dov
