/*
 * Turns the JSON tables into typed rows, checks where their values lead and plans the files that
 * the game loads. read() comes first, as the other methods work on the tables it stores. check()
 * also needs a plan that already holds the sounds, pictures and stages. Rows with a fault are
 * reported and left out, so later steps can rely on each stored row fitting its columns.
 */
#include "tools/assetc/data/Tables.h"

#include <algorithm>

#include "tools/assetc/core/Plan.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/data/Scramble.h"

namespace dov {

bool Table::has(const std::string& column) const {
    return std::ranges::find(columns, column, &Column::name) != columns.end();
}

const Table::Column& Table::column(const std::string& name) const {
    const auto found = std::ranges::find(columns, name, &Column::name);
    // The fault points at the table's "columns", not at the code or row that asked.
    if (found == columns.end()) throw Fault({file, line}, "there is no column \"" + name + "\"");
    return *found;
}

std::string Table::value(const Json& row, const Column& column) const {
    const Json* value = row.member(column.name);
    // Reading the fallback needs a column that has one. readTable ensures this by dropping rows
    // that lack a value without a default.
    return value ? column.type.written(*value, file) : *column.type.fallback;
}

// Gives the texts with defaults filled in, and an empty set if the column doesn't exist.
std::set<std::string> Table::texts(const std::string& wanted) const {
    std::set<std::string> found;
    for (const Column& column : columns)
        if (column.name == wanted)
            for (const Json& row : rows) found.insert(value(row, column));
    return found;
}

void Tables::read(Sources& sources, Report& report) {
    for (const std::string& file : sources.list("tables", ".json")) {
        // Cuts off "tables/" (7) and ".json" (5): "tables/foods.json" has 17 characters, and the 5
        // from position 7 on are "foods".
        const std::string name = file.substr(7, file.size() - 12);
        // Catches per file, so one broken table doesn't keep the others from being read.
        try {
            readTable(name, *sources.find(file), sources.shown(file), report);
        } catch (const Fault& fault) {
            report.error(fault.place, fault.what());
        }
    }
}

void Tables::readTable(const std::string& name, const std::string& text, const std::string& shownPath,
                       Report& report) {
    const Json document = parseJson(text, shownPath);
    // Both point into the document, which has to live until the rows are copied.
    const Json *columns = document.member("columns"), *rows = document.member("rows");
    if (!columns || !columns->is(Json::Kind::object) || !rows || !rows->is(Json::Kind::array))
        throw Fault({shownPath, document.line}, R"(a table is {"columns": {…}, "rows": […]})");

    Table table{shownPath, columns->line, {}, {}};
    for (const auto& [column, declaration] : columns->members)
        table.columns.push_back({column, ColumnType::read(declaration.text, {shownPath, declaration.line})});

    // The values met so far in each unique column.
    std::map<std::string, std::set<std::string>> seen;
    for (const Json& row : rows->items) {
        const auto wrong = [&](const std::string& what) { report.error({shownPath, row.line}, what); };
        // A wrong row is still checked to its end, so that one run shows as many of its errors as
        // possible.
        bool isRight = row.is(Json::Kind::object);
        if (!isRight) wrong("a row has to be in { }");
        for (const auto& member : row.members)
            if (!columns->member(member.name)) {
                wrong("there is no column \"" + member.name + "\"");
                isRight = false;
            }
        for (const Table::Column& column : table.columns) {
            const Json* value = row.member(column.name);
            // A default isn't entered in seen, so several rows may leave out a unique column.
            if (!value && column.type.fallback) continue;
            try {
                // Thrown only to reach the handler below, which puts the column's name in front of
                // the message.
                if (!value) throw Fault({shownPath, row.line}, "is missing");
                const std::string written = column.type.written(*value, shownPath);
                if (column.type.isUnique && !seen[column.name].insert(written).second)
                    throw Fault({shownPath, row.line}, written + " is in two rows");
            } catch (const Fault& fault) {
                report.error(fault.place, "\"" + column.name + "\" " + fault.what());
                isRight = false;
            }
        }
        // References to a row dropped here are reported by check() as well, since its id is then
        // unknown.
        if (isRight) table.rows.push_back(row);
    }
    tables.emplace(name, std::move(table));
}

void Tables::check(const Plan& plan, const std::set<std::string>& sections, Report& report) const {
    // Keeps the texts of each column that is referred to, under a key such as "foods.id", so that
    // they are gathered once and not for each reference.
    std::map<std::string, std::set<std::string>> known;
    const auto leadsNowhere = [&](const ColumnType& type, const std::string& id) {
        const std::string column = type.target + "." + type.column;
        if (!known.contains(column)) {
            const auto table = tables.find(type.target);
            // An absent table counts as empty, so references to it fail unless the type lists the
            // id among its otherIds.
            known[column] =
                table == tables.end() ? std::set<std::string>() : table->second.texts(type.column);
        }
        return !known[column].contains(id) && !type.otherIds.contains(id);
    };
    const auto checkValue = [&](const Place& place, const std::string& column, const ColumnType& type,
                                const std::string& text) {
        const std::string name = "\"" + column + "\" ";
        switch (type.kind) {
            case ColumnType::Kind::reference:
                if (leadsNowhere(type, text))
                    report.error(place, name + text + " is not in " + type.target + "." + type.column);
                break;
            case ColumnType::Kind::sound:
                // The value may be written with or without its ending.
                if (!plan.has("sounds/" + text) && !plan.has("sounds/" + text + ".mp3"))
                    report.missing(place, name + "there is no sound " + text);
                break;
            case ColumnType::Kind::picture: {
                // The target is a pattern: "images/a_%d.png" with the value 12 asks for
                // "images/a_12.png".
                const std::string path = replaced(replaced(type.target, "%d", text), "%s", text);
                if (!plan.has(path)) report.missing(place, name + "there is no picture " + path);
                break;
            }
            case ColumnType::Kind::section:
                if (!sections.contains(text))
                    report.missing(place, name + "no animation has a section " + text);
                break;
            case ColumnType::Kind::stage:
                if (!plan.has(stagePath(text))) report.error(place, name + "there is no stage " + text);
                break;
            default:
                break;
        }
    };
    const auto checkTable = [&](const Table& table) {
        for (const Json& row : table.rows)
            for (const Table::Column& column : table.columns) {
                const Json* value = row.member(column.name);
                // Values left to their defaults are not checked.
                if (!value) continue;
                column.type.eachValue(*value, [&](const ColumnType& type, const Json& single) {
                    checkValue({table.file, single.line}, column.name, type, single.text);
                });
            }
    };
    for (const auto& [name, table] : tables) checkTable(table);
}

void Tables::plan(Plan& plan) const {
    for (const auto& [name, table] : tables) {
        std::string text = "[";
        for (const Json& row : table.rows) {
            // Comparing addresses finds the first row, which has no comma before it.
            text += &row == &table.rows.front() ? "\n{" : ",\n{";
            for (const Table::Column& column : table.columns) {
                if (&column != &table.columns.front()) text += ",";
                // Writes each column in declared order and as a string, numbers and defaults
                // included, so the game never meets a gap.
                text += quoted(column.name) + ":" + quoted(table.value(row, column));
            }
            text += "}";
        }
        plan.add(masterDataPath(name + ".json"), scrambled(text + "\n]\n"));
    }
}

// Reads a list such as "foods,30": a table's name stands for the ids in it, while plain numbers
// are taken without a lookup. "foods:30" gives 30 only if the table has that id. Overlaps merge in
// the set.
std::set<int> Tables::ids(const std::string& wanted, const Place& place) const {
    std::set<int> found;
    for (const std::string& part : split(wanted, ',')) {
        const std::vector<std::string> limits = split(part, ':');
        // The first character decides, so a table whose name starts with a digit can't be named
        // here.
        if (std::isdigit(static_cast<unsigned char>(part[0]))) {
            for (const int id : readRanges(part, place)) found.insert(id);
            continue;
        }
        const auto table = tables.find(limits[0]);
        if (table == tables.end()) throw Fault(place, "there is no table \"" + limits[0] + "\"");
        std::set<int> within;
        if (limits.size() > 1)
            for (const int id : readRanges(limits[1], place)) within.insert(id);
        for (const std::string& text : table->second.texts("id"))
            if (const int id = readInt(text, place); limits.size() == 1 || within.contains(id))
                found.insert(id);
    }
    return found;
}

}  // namespace dov
