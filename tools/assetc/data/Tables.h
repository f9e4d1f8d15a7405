#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "tools/assetc/core/Json.h"
#include "tools/assetc/core/Sources.h"
#include "tools/assetc/data/ColumnType.h"

namespace dov {

class Plan;

struct Table {
    struct Column {
        std::string name;
        ColumnType type;
    };

    std::string file;
    /// The line on which the columns are declared.
    int line = 0;
    std::vector<Column> columns;
    std::vector<Json> rows;

    bool has(const std::string& column) const;
    /// Throws a fault when the table doesn't declare the column.
    const Column& column(const std::string& name) const;
    /// The row's value as the game reads it.
    std::string value(const Json& row, const Column& column) const;
    /// The distinct values of the column.
    std::set<std::string> texts(const std::string& column) const;
};

/// All tables of master data ("tables/NAME.json"). `read` checks their form, `check` their references.
class Tables {
  public:
    void read(Sources& sources, Report& report);
    /// Follows references and looks for the pictures, sounds, sections and stages that the tables name.
    void check(const Plan& plan, const std::set<std::string>& sections, Report& report) const;
    /// Adds the tables to the plan in the form that the game reads.
    void plan(Plan& plan) const;

    const std::map<std::string, Table>& all() const { return tables; }
    /// Reads a list of ids: "1..7,20", all ids of a table ("foods"), or a range of them ("foods:500..999"),
    /// joined with commas.
    std::set<int> ids(const std::string& wanted, const Place& place) const;

  private:
    void readTable(const std::string& name, const std::string& text, const std::string& shownPath,
                   Report& report);

    std::map<std::string, Table> tables;
};

}  // namespace dov
