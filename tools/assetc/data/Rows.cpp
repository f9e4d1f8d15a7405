/*
 * Reads single cells of a table as the text that the game gets, then turns them into numbers,
 * flags or lists. The other readers build on text(), so defaults and the fault for an undeclared
 * column work alike in each.
 */
#include "tools/assetc/data/Rows.h"

#include "tools/assetc/core/Text.h"

namespace dov {

std::string Row::text(const std::string& column) const { return table->value(*json, table->column(column)); }

int Row::number(const std::string& column) const { return readInt(text(column), place()); }

bool Row::flag(const std::string& column) const {
    const std::string written = text(column);
    return written == "true" || written == "1";
}

std::vector<int> Row::numbers(const std::string& column) const {
    std::vector<int> found;
    const std::string list = text(column);
    if (list.empty()) return found;
    // With ',' as the separator, "101:2,102:1" gives 101 and 102.
    for (const std::string& item : split(list, table->column(column).type.separator[0]))
        found.push_back(readInt(item.substr(0, item.find(':')), place()));
    return found;
}

std::vector<Row> rowsOf(const Tables& tables, const std::string& name) {
    std::vector<Row> rows;
    if (const auto found = tables.all().find(name); found != tables.all().end())
        for (const Json& row : found->second.rows) rows.push_back({&found->second, &row});
    return rows;
}

}  // namespace dov
