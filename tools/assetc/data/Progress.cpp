/*
 * Follows a player's progress through the tables by rank. checkProgress runs two checks that don't
 * depend on each other; both read the tables and add errors to the report. One compares the spot
 * orders with the pools of the ranks. The other goes from each goal to its main order, from the
 * orders to their dishes and from the dishes to ranks, then looks into the shops. Rows point into
 * the tables, which have to outlive them.
 */
#include "tools/assetc/data/Progress.h"

#include <algorithm>

#include "tools/assetc/core/Text.h"

namespace dov {

namespace {

/// One row of a table. A column that it doesn't write out counts as empty.
struct Row {
    const Table* table;
    const Json* json;

    Place place() const { return {table->file, json->line}; }
    // A column that the row leaves out gives 0; a default declared for it isn't looked up.
    int number(const std::string& column) const {
        const Json* value = json->member(column);
        return value ? readInt(value->text, place()) : 0;
    }
    /// Of a list of pairs, the first of each.
    std::set<int> numbers(const std::string& column) const {
        // The list [[101, 2], [102, 1]] gives 101 and 102, as does [101, 102]. Duplicates merge.
        std::set<int> found;
        if (const Json* list = json->member(column))
            for (const Json& item : list->items)
                found.insert(readInt(item.items.empty() ? item.text : item.items.front().text, place()));
        return found;
    }
};

std::vector<Row> rowsOf(const Tables& tables, const std::string& name) {
    std::vector<Row> rows;
    if (const auto found = tables.all().find(name); found != tables.all().end())
        for (const Json& row : found->second.rows) rows.push_back({&found->second, &row});
    return rows;
}

void checkSpotOrders(const Tables& tables, Report& report) {
    std::set<int> drawn;
    for (const Row& rank : rowsOf(tables, "mission_spot_rank")) drawn.merge(rank.numbers("mission_spot_ids"));
    for (const Row& order : rowsOf(tables, "mission_spot"))
        if (!drawn.contains(order.number("id")))
            report.error(order.place(), "this order is in no pool of mission_spot_rank");
}

/// The rank that each dish asks for: that which sells its recipe, or the tool for the catch that brings it.
std::map<int, int> ranksOfDishes(const Tables& tables) {
    // With a tool of rank 4 for animal 7, whose reward is recipe 30, ofRecipe[30] becomes 4 and so
    // does the rank of that recipe's dish. Each step reads the map filled before it, so the order
    // matters. The shop comes after the animals, so its rank wins if a recipe has both. A recipe
    // with neither gets 0.
    std::map<int, int> ofAnimal, ofRecipe, ofDish;
    for (const Row& tool : rowsOf(tables, "hunt_items"))
        ofAnimal[tool.number("target_id")] = tool.number("unlock_level");
    for (const Row& animal : rowsOf(tables, "hunt_targets"))
        ofRecipe[animal.number("reward_recipe_id")] = ofAnimal[animal.number("id")];
    for (const Row& goods : rowsOf(tables, "shop_recipes"))
        ofRecipe[goods.number("recipe_id")] = goods.number("unlock_level");
    for (const Row& recipe : rowsOf(tables, "recipes"))
        ofDish[recipe.number("unlock_food_id")] = ofRecipe[recipe.number("id")];
    return ofDish;
}

/// The lowest rank with which a player can have served the main orders up to this one.
int rankAfterOrder(const Tables& tables, int lastOrder) {
    std::map<int, int> ranks = ranksOfDishes(tables);
    // Starting at 1 keeps dishes without a known rank, which count as 0, from lowering the result.
    int rank = 1;
    for (const Row& order : rowsOf(tables, "mission_main"))
        if (order.number("id") <= lastOrder)
            for (const int dish : order.numbers("need_foods")) rank = std::max(rank, ranks[dish]);
    return rank;
}

void checkShopsOfGoals(const Tables& tables, Report& report) {
    const std::map<int, std::string> shopOfFeature{{6, "shop_cooking_items"}, {11, "shop_foods"}};
    for (const Row& goal : rowsOf(tables, "unlock_list")) {
        const int rank = rankAfterOrder(tables, goal.number("need_mission_id"));
        const auto isSold = [rank](const Row& goods) { return goods.number("unlock_level") <= rank; };
        // A shop without a table counts as empty, because none_of holds for no rows.
        for (const auto& [feature, shop] : shopOfFeature)
            if (goal.numbers("unlock_feature_ids").contains(feature) &&
                std::ranges::none_of(rowsOf(tables, shop), isSold))
                report.error(goal.place(), "this goal can be reached at rank " + std::to_string(rank) +
                                               ", when " + shop + " has no goods yet");
    }
}

}  // namespace

void checkProgress(const Tables& tables, Report& report) {
    checkSpotOrders(tables, report);
    checkShopsOfGoals(tables, report);
}

}  // namespace dov
