#include "tools/assetc/data/ChaseField.h"

#include <algorithm>
#include <set>
#include <vector>

#include "tools/assetc/core/Json.h"

namespace dov {

namespace {

/// Free cell, rock, food, dia, hole. The index of a symbol is the game's number for it.
const std::string symbols = ".o*+^";
constexpr int length = 420;

bool isSafe(char symbol) { return symbol != 'o' && symbol != '^'; }

/// Returns the lanes that the dog can reach from `lanes` with one step to the left or right.
std::set<int> stepOnto(const Json& row, const std::set<int>& lanes, const std::string& shownPath) {
    const int last = static_cast<int>(row.text.size()) - 1;
    std::set<int> reached;
    for (const int lane : lanes) {
        bool hasWay = false;
        for (const int next : {std::max(lane - 1, 0), std::min(lane + 1, last)})
            if (isSafe(row.text[next])) {
                reached.insert(next);
                hasWay = true;
            }
        if (!hasWay)
            throw Fault({shownPath, row.line},
                        "from lane " + std::to_string(lane + 1) + " there is no way into this row");
    }
    return reached;
}

}  // namespace

std::string chaseField(const std::string& text, const std::string& shownPath) {
    const Json field = parseJson(text, shownPath);
    const Json *name = field.member("name"), *start = field.member("start"), *loop = field.member("loop");
    if (!name || !start || !loop || loop->items.empty())
        throw Fault({shownPath, field.line},
                    R"(a field is {"name": "…", "start": ["…", …], "loop": ["…", …]})");

    std::vector<const Json*> rows;
    rows.reserve(length);
    for (const Json& row : start->items) rows.push_back(&row);
    while (rows.size() < length)
        for (const Json& row : loop->items) rows.push_back(&row);

    const size_t lanes = rows[0]->text.size();
    std::set<int> dog = {0};
    for (const Json* row : rows) {
        if (row->text.size() != lanes || row->text.find_first_not_of(symbols) != std::string::npos)
            throw Fault({shownPath, row->line},
                        "a row has a symbol for each lane: . free, o rock, * food, + dia, ^ hole");
        if (row != rows[0]) dog = stepOnto(*row, dog, shownPath);
    }

    // Farther cells come first, so that the nearer ones are drawn over them.
    std::string cells;
    for (size_t row = rows.size(); row-- > 0;)
        for (size_t lane = 0; lane < lanes; lane++)
            cells += (cells.empty() ? "{\"x\":" : ",{\"x\":") + std::to_string(lane) +
                     ",\"y\":" + std::to_string(row) +
                     ",\"type\":" + std::to_string(symbols.find(rows[row]->text[lane])) + "}";
    return "{\"name\":" + quoted(name->text) + ",\"line_num\":" + std::to_string(lanes) + ",\"cell_data\":[" +
           cells + "]}";
}

}  // namespace dov
