/*
 * Compares rows across tables and reports combinations that break the game's numbering, order or
 * progress. checkRules calls one function per topic; each reads its rows afresh through rowsOf and
 * shares nothing with the others but the tables and the report. Most rules tie ids together by
 * arithmetic or by equal numbers, so renumbering a row in one table usually means changes in
 * others. An absent table yields no rows, and a missing column throws a fault that ends the run of
 * rules.
 */
#include "tools/assetc/data/Rules.h"

#include <algorithm>

#include "tools/assetc/data/Rows.h"

namespace dov {

namespace {

constexpr int firstDish = 1000;  // recipe n makes dish 1000 + n
// Foods up to 20 must not be marked as fish, and those from 21 to 499 must be. Foods from 500 to
// 999 are exempt from that rule.
constexpr int lastLandAnimal = 20;
constexpr int firstVegetable = 500;
constexpr int firstPlaceAbroad = 16;
// Both limits belong to the range: main orders 16 to 28 are searched for the dishes from abroad.
constexpr int firstOrderAbroad = 16, lastOrderAbroad = 28;

bool isDish(int food) { return food >= firstDish; }

std::set<int> idsOf(const Tables& tables, const std::string& name) {
    std::set<int> ids;
    for (const Row& row : rowsOf(tables, name)) ids.insert(row.number("id"));
    return ids;
}

/// Whether the dish needs the wanted food, directly or for one of its ingredients.
bool needs(const std::map<int, std::vector<int>>& ingredients, int dish, int wanted, std::set<int>& visited) {
    // The visited set ends the recursion when other dishes form a loop. If 1002 and 1003 need each
    // other, a search for 1001 enters each once and then returns false.
    const auto found = ingredients.find(dish);
    return found != ingredients.end() && visited.insert(dish).second &&
           std::ranges::any_of(found->second, [&](int food) {
               return food == wanted || needs(ingredients, food, wanted, visited);
           });
}

void checkFoods(const Tables& tables, Report& report) {
    const std::set<int> recipes = idsOf(tables, "recipes");
    const std::vector<Row> foods = rowsOf(tables, "foods");
    std::map<int, std::vector<int>> ingredients;
    for (const Row& food : foods) ingredients[food.number("id")] = food.numbers("cooking_stuff");

    // Dishes and ingredients are numbered apart: a dish and an ingredient may both have note 3,
    // but two dishes may not.
    std::set<std::pair<bool, int>> notes;
    for (const Row& food : foods) {
        const auto wrong = [&](const std::string& what) { report.error(food.place(), what); };
        const int id = food.number("id");
        if (!notes.insert({isDish(id), food.number("note_index")}).second)
            wrong("another " + std::string(isDish(id) ? "dish" : "ingredient") + " has this \"note_index\"");
        if (isDish(id)) {
            // Has to be fresh for each dish, since dishes visited for an earlier one would be
            // skipped and a loop through them missed.
            std::set<int> visited;
            // Dish 1012 needs a recipe with id 12.
            if (!recipes.contains(id - firstDish)) wrong("no recipe makes this dish");
            if (food.number("genre_id") == 0) wrong("a dish needs a \"genre_id\"");
            if (needs(ingredients, id, id, visited)) wrong("this dish needs itself");
        } else if (id < firstVegetable && food.flag("is_fish") != (id > lastLandAnimal)) {
            wrong("\"is_fish\" has to be true for meats from 21 on, and only for them");
        }
    }
}

void checkRecipes(const Tables& tables, Report& report) {
    for (const Row& recipe : rowsOf(tables, "recipes"))
        if (const int dish = firstDish + recipe.number("id"); recipe.number("unlock_food_id") != dish)
            report.error(recipe.place(), "this recipe has to make dish " + std::to_string(dish));
    // Orders of these three kinds may ask only for foods from 1000 on, never for a bare
    // ingredient.
    for (const char* const table : {"mission_main", "mission_extra", "mission_spot"})
        for (const Row& order : rowsOf(tables, table))
            for (const int food : order.numbers("need_foods"))
                if (!isDish(food))
                    report.error(order.place(),
                                 "this order needs " + std::to_string(food) + ", which is no dish");
}

/// The game does not load hidden foods, so nothing visible may need one.
void checkHiddenFoods(const Tables& tables, Report& report) {
    // The place is that of the hidden food, where the error will be shown. Ids are kept as text
    // because they are compared with the text of the references.
    std::map<std::pair<std::string, std::string>, Place> hidden;  // by table and id
    for (const Row& food : rowsOf(tables, "foods"))
        if (food.flag("hidden_for_update")) {
            hidden[{"foods", food.text("id")}] = food.place();
            // Hiding dish 1012 hides recipe 12 as well. An ingredient such as 5 leads to the key
            // "-995", which matches nothing as long as recipe ids are positive.
            hidden[{"recipes", std::to_string(food.number("id") - firstDish)}] = food.place();
        }
    const auto check = [&](const Table& table, const ColumnType& type, const Json& value) {
        const auto found = hidden.find({type.target, value.text});
        if (found == hidden.end()) return;
        report.error(found->second, "this food is hidden, but " + table.file + ":" +
                                        std::to_string(value.line) + " needs it");
        hidden.erase(found);  // reports each food and each recipe only once
    };
    for (const auto& [name, table] : tables.all())
        for (const Row& row : rowsOf(tables, name)) {
            // Recipes are passed over because a recipe names the dish that it makes, which would
            // count as needing it. A hidden food may need other hidden foods.
            if (name == "recipes" || (name == "foods" && row.flag("hidden_for_update"))) continue;
            // Looks at written values only; a reference that comes from a column's default isn't
            // followed.
            for (const Table::Column& column : table.columns)
                if (const Json* value = row.json->member(column.name))
                    column.type.eachValue(*value, [&](const ColumnType& type, const Json& single) {
                        check(table, type, single);
                    });
        }
}

void checkPlaces(const Tables& tables, Report& report) {
    for (const Row& animal : rowsOf(tables, "hunt_targets"))
        if (animal.number("food_id") != animal.number("id"))
            report.error(animal.place(), "\"food_id\" has to be the same as \"id\"");
    // One row is enough here, since the columns belong to the table and not to the row.
    const std::vector<Row> coins = rowsOf(tables, "shop_coin");
    for (const Row& place : rowsOf(tables, "map")) {
        for (const char* const column : {"need_hunt_item_id", "hunting_event_id", "rare_event_id"})
            if (place.number(column) != place.number("id"))
                report.error(place.place(), "\"" + std::string(column) + "\" has to be the same as \"id\"");
        // Place 16 needs the columns "price_16" and "num_16". Without rows in shop_coin this is
        // skipped.
        for (const std::string& column : {"price_" + place.text("id"), "num_" + place.text("id")})
            if (!coins.empty() && !coins[0].table->has(column))
                report.error(place.place(), "shop_coin has no column \"" + column + "\" for this place");
    }
}

/// Places abroad open one after the other. In the same order, the main orders must ask for the dish of each
/// place's first catch.
void checkPlacesAbroad(const Tables& tables, Report& report) {
    // Maps each animal to the dish of its reward: recipe 30 gives dish 1030.
    std::map<int, int> dishes;
    for (const Row& animal : rowsOf(tables, "hunt_targets"))
        dishes[animal.number("id")] = firstDish + animal.number("reward_recipe_id");
    const std::vector<Row> orders = rowsOf(tables, "mission_main");
    // Starting at 15 lets the first search accept order 16, and a last rank of 0 lets any positive
    // rank pass.
    int lastOrder = firstOrderAbroad - 1, lastRank = 0;
    for (const Row& tool : rowsOf(tables, "hunt_items")) {
        const auto wrong = [&](const std::string& what) { report.error(tool.place(), what); };
        const bool isAbroad = tool.number("id") >= firstPlaceAbroad;
        if (tool.flag("is_world_mode") != isAbroad)
            wrong("\"is_world_mode\" has to be true for tools from 16 on, and only for them");
        if (!isAbroad) continue;
        // The tools are taken in table order, so their rows have to be sorted by rising rank.
        const int rank = tool.number("unlock_level"), dish = dishes[tool.number("target_id")];
        if (rank <= lastRank) wrong("\"unlock_level\" has to be higher than that of the tool before");
        lastRank = rank;
        // Takes the first matching row, in table order, whose id lies beyond the order found for
        // the tool before. If tool 16 is matched by order 18, tool 17 can only be matched by 19 to
        // 28.
        const auto order = std::ranges::find_if(orders, [&](const Row& each) {
            const int id = each.number("id");
            return id > lastOrder && id <= lastOrderAbroad &&
                   std::ranges::count(each.numbers("need_foods"), dish) > 0;
        });
        // After a failure lastOrder stays as it was, so the next tool is searched for from the
        // same point.
        if (order == orders.end()) {
            wrong("no main order between " + std::to_string(lastOrder) + " and " +
                  std::to_string(lastOrderAbroad + 1) + " asks for " + std::to_string(dish) +
                  ", the dish that this tool brings");
        } else {
            lastOrder = order->number("id");
        }
    }
}

void checkRanks(const Tables& tables, Report& report) {
    const std::vector<Row> parameters = rowsOf(tables, "other_parameters");
    // Without a row of other_parameters the last rank is 0, so gaps are still found but a table
    // that ends early isn't.
    const int lastRank = parameters.empty() ? 0 : parameters[0].number("stop_level");
    // Expects one row per rank, in order and without gaps. With a stop level of 3, the rows 1 and
    // 2 leave rank at 3 and the missing row is reported; the rows 1 to 3 leave it at 4 and pass.
    // Rows beyond the stop level are accepted if they go on counting.
    const auto checkRows = [&](const std::string& table, int firstRank, const std::string& column = "rank") {
        const std::vector<Row> rows = rowsOf(tables, table);
        int rank = firstRank;
        for (const Row& row : rows) {
            // Stops at the first wrong row, because one gap would shift the rows after it and
            // report them too.
            if (row.number(column) != rank)
                return report.error(row.place(),
                                    "the row of rank " + std::to_string(rank) + " has to be here");
            rank++;
        }
        // An empty table isn't reported.
        if (!rows.empty() && rank <= lastRank)
            report.error(rows.back().place(), "the row of rank " + std::to_string(rank) + " has to follow");
    };
    checkRows("rank", 1);
    // Starts at 2, which is why checkGoodsOfRanks doesn't expect news for goods of rank 1.
    checkRows("rankup_data", 2);
    checkRows("mission_spot_rank", 1, "id");
    for (const char* const table : {"dog_bonus", "auto_dog_bonus", "morning_bonus", "vege_bonus_list"})
        checkRows(table, 1);

    // Below 0, so that the first rank may need no experience.
    int lastExp = -1;
    for (const Row& rank : rowsOf(tables, "rank")) {
        if (rank.number("need_exp") <= lastExp)
            report.error(rank.place(), "\"need_exp\" has to be higher than that of the rank before");
        lastExp = rank.number("need_exp");
    }
}

/// The goods that a rank unlocks are listed in their own tables, for the shop, and in rankup_data, for the
/// message. Both lists must match.
void checkGoodsOfRanks(const Tables& tables, Report& report) {
    // Names a table of goods, its column with their ids, and the column of rankup_data that
    // announces them.
    struct Shelf {
        std::string table, id, news;
    };
    for (const auto& [table, id, news] :
         {Shelf{"shop_foods", "food_id", "new_foods"}, Shelf{"shop_recipes", "recipe_id", "new_recipes"},
          Shelf{"shop_cooking_items", "cooking_item_id", "new_cooking_items"},
          Shelf{"hunt_items", "id", "new_hunt_items"}, Shelf{"traps", "id", "new_traps"}}) {
        // Pairs of rank and id, so goods announced at the wrong rank fail in both directions. If
        // trap 3 is sold from rank 5 but announced at 6, the pair {6, 3} is not sold and {5, 3} is
        // not announced.
        std::set<std::pair<int, int>> sold, announced;
        for (const Row& goods : rowsOf(tables, table))
            sold.insert({goods.number("unlock_level"), goods.number(id)});
        for (const Row& rank : rowsOf(tables, "rankup_data"))
            for (const int each : rank.numbers(news)) {
                announced.insert({rank.number("rank"), each});
                if (!sold.contains({rank.number("rank"), each}))
                    report.error(rank.place(), "\"" + news + "\" has " + std::to_string(each) + ", which " +
                                                   table + " doesn't sell from this rank on");
            }
        // Needs a second pass, since announced is complete only after the last row of rankup_data.
        for (const Row& goods : rowsOf(tables, table))
            if (const int rank = goods.number("unlock_level");
                rank > 1 && !announced.contains({rank, goods.number(id)}))
                report.error(goods.place(), "\"" + news + "\" of rank " + std::to_string(rank) +
                                                " in rankup_data doesn't have this");
    }
}

/// A chef's last title requires all dishes, and the title before it all but one.
void checkTitles(const Tables& tables, Report& report) {
    const std::vector<Row> foods = rowsOf(tables, "foods"), titles = rowsOf(tables, "chef_rank_name");
    // Hidden dishes don't count, so hiding or showing a dish changes what the last two titles have
    // to ask for.
    const auto dishes = std::ranges::count_if(
        foods, [](const Row& food) { return isDish(food.number("id")) && !food.flag("hidden_for_update"); });
    const auto check = [&](const Row& title, auto wanted) {
        if (title.number("unlock_num") != wanted)
            report.error(title.place(), "\"unlock_num\" has to be " + std::to_string(wanted) +
                                            ": there are " + std::to_string(dishes) + " dishes");
    };
    // With fewer than two titles nothing is checked, and the index below would wrap around.
    if (titles.size() < 2) return;
    // Relies on table order: with 120 visible dishes, the last row has to say 120 and the one
    // before it 119.
    check(titles[titles.size() - 2], dishes - 1);
    check(titles.back(), dishes);
}

/// The shop promises more meat for the odd levels of a tool or trap, and more animals for the even ones.
void checkPowerups(const Tables& tables, Report& report) {
    for (const char* const table : {"hunt_items", "traps"})
        for (const Row& tool : rowsOf(tables, table)) {
            const std::vector<int> meat = tool.numbers("powerup_num"), animals = tool.numbers("powerup_freq");
            // Level 0 has no level before it to compare with. The shorter list sets the end, so
            // surplus entries of the longer one are not checked.
            for (size_t level = 1; level < std::min(meat.size(), animals.size()); level++) {
                const bool isMeat = level % 2 == 1;
                // With meat 3, 4, 4, 5 and animals 2, 2, 3, 3 the levels pass: meat rises to 4 at
                // level 1, animals to 3 at level 2 and meat to 5 at level 3.
                const std::vector<int>& promised = isMeat ? meat : animals;
                if (promised[level] <= promised[level - 1])
                    report.error(tool.place(), std::string(isMeat ? "\"powerup_num\"" : "\"powerup_freq\"") +
                                                   " has to rise with level " + std::to_string(level));
            }
        }
}

void checkSpotOrders(const Tables& tables, Report& report) {
    // Joins the pools of the ranks; an order needs to be in just one of them.
    std::set<int> drawn;
    for (const Row& rank : rowsOf(tables, "mission_spot_rank"))
        for (const int order : rank.numbers("mission_spot_ids")) drawn.insert(order);
    for (const Row& order : rowsOf(tables, "mission_spot"))
        if (!drawn.contains(order.number("id")))
            report.error(order.place(), "this order is in no pool of mission_spot_rank");
}

/// The rank that each dish requires. It unlocks the dish's recipe in the shop, or the tool for the animal
/// that brings the recipe.
std::map<int, int> ranksOfDishes(const Tables& tables) {
    // Filled from the source to the dish, each map from the one before. The shop's rank replaces
    // that of an animal if a recipe has both, and a recipe without either gets 0.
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

/// The lowest rank at which a player can have served the main orders up to this one.
int rankAfterOrder(const Tables& tables, int lastOrder) {
    std::map<int, int> ranks = ranksOfDishes(tables);
    int rank = 1;
    // Counts orders by id and not by position, so the rows may be in any order. The most demanding
    // dish decides: dishes of ranks 2, 5 and 3 give 5.
    for (const Row& order : rowsOf(tables, "mission_main"))
        if (order.number("id") <= lastOrder)
            for (const int dish : order.numbers("need_foods")) rank = std::max(rank, ranks[dish]);
    return rank;
}

void checkShopsOfGoals(const Tables& tables, Report& report) {
    // The feature ids of unlock_list that open a shop, with the table of that shop's goods. A new
    // shop feature is checked only once it is listed here.
    const std::map<int, std::string> shopOfFeature{{6, "shop_cooking_items"}, {11, "shop_foods"}};
    for (const Row& goal : rowsOf(tables, "unlock_list")) {
        // The lowest possible rank is the strictest case, since a player of higher rank sees at
        // least the same goods.
        const int rank = rankAfterOrder(tables, goal.number("need_mission_id"));
        const auto isSold = [rank](const Row& goods) { return goods.number("unlock_level") <= rank; };
        for (const auto& [feature, shop] : shopOfFeature)
            if (std::ranges::count(goal.numbers("unlock_feature_ids"), feature) > 0 &&
                std::ranges::none_of(rowsOf(tables, shop), isSold))
                report.error(goal.place(), "this goal can be reached at rank " + std::to_string(rank) +
                                               ", when " + shop + " has no goods yet");
    }
}

}  // namespace

void checkRules(const Tables& tables, Report& report) {
    try {
        // No rule uses results of another, so their order decides only the order of the reports
        // and which rules a fault skips.
        for (const auto rule :
             {checkFoods, checkRecipes, checkHiddenFoods, checkPlaces, checkPlacesAbroad, checkRanks,
              checkGoodsOfRanks, checkTitles, checkPowerups, checkSpotOrders, checkShopsOfGoals})
            rule(tables, report);
    } catch (const Fault& fault) {  // skips the remaining rules, which may need the missing column, too
        report.error(fault.place, fault.what());
    }
}

}  // namespace dov
