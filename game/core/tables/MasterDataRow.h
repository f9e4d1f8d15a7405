#pragma once

#include <map>
#include <string>

namespace dov {

/// One row of a master table: the string of each column by its name.
class MasterDataRow {
  public:
    std::map<std::string, std::string> columns;

    bool has(const std::string& column) const { return columns.contains(column); }
    /// A missing column is an error in the table: it is logged and read as an empty string.
    const std::string& text(const std::string& column) const;
    int integer(const std::string& column) const;
};

}  // namespace dov
