#pragma once

#include <map>
#include <string>

namespace dov {

/// One record of a table of rules: the text of each column by its name.
class MasterDataRow {
  public:
    std::map<std::string, std::string> columns;

    bool has(const std::string& column) const { return columns.contains(column); }
    /// Every reader relies on its columns: a missing one is a fault of the table, is logged and reads as an
    /// empty text.
    const std::string& text(const std::string& column) const;
    int integer(const std::string& column) const;
};

}  // namespace dov
