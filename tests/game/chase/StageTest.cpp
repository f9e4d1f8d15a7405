/*
 * Checks how a Stage turns its raw cells into the field of one chase, and how StageManager finds
 * stages. Most cases build the same small lane with field(), thin it out through reduceItem or
 * modifyItemCell and count the cells that are left. The chance of a dia is made predictable by
 * fixing the next roll just before the call that uses it.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "game/chase/StageManager.h"
#include "game/core/tables/MasterDataRow.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Stages : testing::Test {
    /// Six pieces of food, a dia and a rock in one lane.
    static ref<Stage> field(const std::map<std::string, std::string>& columns = {}) {
        MasterDataRow row{{{"id", "1"}, {"limit_time_sec", "30"}, {"stage_name", "none"}}};
        // Inserting keeps the keys that are already there, so a test can add columns such as
        // food_num but cannot replace the id or the time limit.
        row.columns.insert(columns.begin(), columns.end());
        ref<Stage> stage = Stage::create(row);
        stage->parseData(R"({"name": "Test", "line_num": 1, "cell_data": [
            {"x": 0, "y": 0, "type": 2}, {"x": 0, "y": 1, "type": 2}, {"x": 0, "y": 2, "type": 2},
            {"x": 0, "y": 3, "type": 3}, {"x": 0, "y": 4, "type": 2}, {"x": 0, "y": 5, "type": 2},
            {"x": 0, "y": 6, "type": 2}, {"x": 0, "y": 7, "type": 1}]})");
        return stage;
    }
    static int count(const Stage& stage, Stage::CellType type) {
        return static_cast<int>(std::count_if(stage.getCells().begin(), stage.getCells().end(),
                                              [=](const Stage::Cell& cell) { return cell.type == type; }));
    }
    TestSave save;
};

TEST_F(Stages, KeepAsMuchFoodAsTheyShould) {
    // Numbers below zero count as zero, and 9 leaves the 6 pieces that exist. Dia and rocks are
    // not touched by the reduction.
    for (const auto& [num, left] : {std::pair{-1, 0}, {0, 0}, {4, 4}, {6, 6}, {9, 6}}) {
        const ref<Stage> stage = field();
        stage->reduceItem(num);
        EXPECT_EQ(count(*stage, Stage::food), left) << num;
        EXPECT_EQ(count(*stage, Stage::dia), 1);
        EXPECT_EQ(count(*stage, Stage::rock), 1);
    }
    // Two of the six pieces remain at random, so in 600 fields each one does about 200 times.
    std::map<int, int> stays;
    for (int i = 0; i < 600; ++i) {
        const ref<Stage> stage = field();
        stage->reduceItem(2);
        for (const Stage::Cell& cell : stage->getCells()) stays[cell.y] += cell.type == Stage::food ? 1 : 0;
    }
    // The count of one cell has a standard deviation of about 11.5 (the root of 600 * 1/3 * 2/3),
    // so a margin of 60 is hardly ever missed by chance.
    for (const int row : {0, 1, 2, 4, 5, 6}) EXPECT_NEAR(stays[row], 200, 60) << row;
}

TEST_F(Stages, HaveADiaByChance) {
    // A roll up to and including dia_freq keeps the dia: 40 does at a frequency of 40, 41 does
    // not. A pair hunt keeps it in spite of the 41. Without the column there is none, even at a
    // roll of 0.
    const std::tuple<const char*, int, bool, int> cases[] = {{"40", 40, false, 1},
                                                             {"40", 41, false, 0},
                                                             {"40", 41, true, 1},
                                                             {"100", 100, false, 1},
                                                             {nullptr, 0, false, 0}};
    for (const auto& [freq, roll, isPairHunt, dias] : cases) {
        std::map<std::string, std::string> columns{{"food_num", "3"}};
        if (freq) columns["dia_freq"] = freq;
        const ref<Stage> stage = field(columns);
        rollNext(0, 100, roll);
        stage->modifyItemCell(isPairHunt);
        EXPECT_EQ(count(*stage, Stage::dia), dias);
        EXPECT_EQ(count(*stage, Stage::food), 3);
    }
}

TEST_F(Stages, AreTheSameWhenTheChaseIsTriedAgain) {
    const ref<Stage> stage = field({{"food_num", "3"}, {"dia_freq", "40"}});
    rollNext(0, 100, 40);
    stage->modifyItemCell(false);
    // A roll of 41 would lose the dia if the second call decided anew, so its survival shows that
    // the first decision holds.
    rollNext(0, 100, 41);
    stage->modifyItemCell(false);
    EXPECT_EQ(count(*stage, Stage::dia), 1);
    EXPECT_EQ(count(*stage, Stage::food), 3);
}

TEST_F(Stages, BelongToAPlace) {
    const ref<Stage> stage = StageManager::getStageFromMapId(1, false);
    ASSERT_TRUE(stage);
    EXPECT_TRUE(stage->getId() == 1 || stage->getId() == 2);
    EXPECT_EQ(stage->getLineNum(), 3);
    EXPECT_EQ(stage->getLimitTime(), 30);
    EXPECT_GT(stage->getCells().size(), 100u);
    EXPECT_EQ(StageManager::getStageFromMapId(500, false).get(), nullptr);
    EXPECT_EQ(StageManager::getStage(0).get(), nullptr);

    auto places = StageManager::getStageObjectPosition(1);
    EXPECT_EQ(places["road"], Vec2(0, 30));
    EXPECT_EQ(places["item2"], Vec2(90, 1005));
    EXPECT_EQ(places["item_interval"], Vec2(180, 0));
}

}  // namespace
}  // namespace dov
