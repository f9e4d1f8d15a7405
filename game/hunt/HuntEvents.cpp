/*
 * Fills the event records from table rows. Food ids become pointers through FoodManager while a
 * row is read, so foods have to be available before these tables load.
 */
#include "game/hunt/HuntEvents.h"

#include "game/core/FoodManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

// An id of 0 is looked up if the column leaves `id` untouched.
Foods* foodOf(MasterColumns& columns) {
    int id = 0;
    columns("food_id", id);
    return FoodManager::getInstance()->getFood(id);
}

}  // namespace

void HuntingEvent::read(MasterColumns& columns) {
    columns("id", id)("hunt_target_id", huntTargetId)("normal_num", normalNum);
    food = foodOf(columns);
}

void BigHuntingEvent::read(MasterColumns& columns) {
    // The shared columns come from the same row, so a big hunt has the same animal, food and base
    // number as the ordinary one.
    HuntingEvent::read(columns);
    columns("big_target_bonus", bonusNum);
}

void VegetableEvent::read(MasterColumns& columns) {
    columns("id", id)("food_num", foodNum)("text", text)("redcow_text", redcowText);
    food = foodOf(columns);
}

void RareHuntEvent::read(MasterColumns& columns) {
    columns("id", id)("recipe_id", recipeId)("food_num", foodNum);
    columns("first_text_data_id", firstTextDataId)("text_data_id", textDataId);
    food = foodOf(columns);
}

}  // namespace dov
