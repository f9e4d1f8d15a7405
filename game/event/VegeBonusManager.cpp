/*
 * Decides when the farmer is due and builds the field for his game. The player's rank selects a
 * table row, the row offers several stages, and one of them is drawn at random. After the game,
 * storeHarvest adds the gathered foods to the stock. The due time is kept in TimeData and moves on
 * only when setNextVegeTime is called.
 */
#include "game/event/VegeBonusManager.h"

#include "game/chase/StageManager.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

struct FieldsOfRank {
    int rank = 0;
    std::vector<int> stageIds;
    int foodNum = 0;
    std::vector<int> foodIds;

    void read(MasterColumns& columns) {
        columns("rank", rank)("stage_ids", stageIds)("food_num", foodNum)("food_ids", foodIds);
    }
};

/// If a rank has several rows, the last one counts.
const FieldsOfRank* fieldsOf(int rank) {
    const FieldsOfRank* found = nullptr;
    for (const FieldsOfRank& row : masterTable<FieldsOfRank>("vege_bonus_list.json"))
        if (row.rank == rank) found = &row;
    return found;
}

}  // namespace

bool VegeBonusManager::canShowVegeBonus() {
    return TimeData::getInstance()->getNextVegeBonusTime() < gameTime();
}

void VegeBonusManager::setNextVegeTime() {
    constexpr int interval = 6 * 3600;
    constexpr int noise = 20;
    // The next visit is due 21580 to 21620 seconds from now.
    TimeData::getInstance()->setNextVegeBonusTime(gameTime() + interval +
                                                  RandManager::getInstance()->generate(-noise, noise));
}

VegeBonusData VegeBonusManager::getBonusData() {
    const FieldsOfRank* const fields = fieldsOf(UserData::getInstance()->getRank());
    // An empty stage list must stop here, since its size is the divisor below.
    if (!fields || fields->stageIds.empty()) return {};
    const auto roll = static_cast<size_t>(RandManager::getInstance()->generate(0, 100));
    // The remainder keeps the index in range: with 3 stages, a roll of 50 takes index 2.
    const int stageId = fields->stageIds[roll % fields->stageIds.size()];
    const ref<Stage> stage = StageManager::getStage(stageId, "vege_bonus_stage.json");
    if (!stage) return {};
    stage->reduceItem(fields->foodNum);
    return {stage, fields->foodIds};
}

bool VegeBonusManager::storeHarvest(const Harvest& harvest) {
    return transaction([&] {
        // Ids without a food are skipped and don't make the rest of the harvest fail.
        for (const auto& [foodId, count] : harvest)
            if (Foods* const food = FoodManager::getInstance()->getFood(foodId)) food->increaseNum(count);
    });
}

void VegeBonusManager::enableVegeBonusDebug() {
    // One second back is enough, and it is needed: canShowVegeBonus wants a time strictly before
    // now.
    TimeData::getInstance()->setNextVegeBonusTime(gameTime() - 1);
}

}  // namespace dov
