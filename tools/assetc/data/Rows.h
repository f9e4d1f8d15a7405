#pragma once

#include <string>
#include <vector>

#include "tools/assetc/data/Tables.h"

namespace dov {

/// One row of a table with the values that the game reads, defaults included. Asking for a column that the
/// table doesn't declare throws a fault.
struct Row {
    const Table* table;
    const Json* json;

    Place place() const { return {table->file, json->line}; }
    std::string text(const std::string& column) const;
    int number(const std::string& column) const;
    bool flag(const std::string& column) const;
    /// The numbers of a list; of a list of pairs, the first of each.
    std::vector<int> numbers(const std::string& column) const;
};

/// Empty if there is no such table.
std::vector<Row> rowsOf(const Tables& tables, const std::string& name);

}  // namespace dov
