#pragma once

#include <algorithm>
#include <array>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/core/tables/TextValues.h"

namespace dov {

/// Hands the columns of one row to the members of a record, each converted to its member's type.
class MasterColumns {
  public:
    /// `place` names the table and row in error messages.
    MasterColumns(const MasterDataRow& data, std::string place) : row(data), where(std::move(place)) {}

    template <class Member>
    MasterColumns& operator()(const char* column, Member& member) {
        read(text(column), member);
        return *this;
    }
    /// A column that rows may leave out; the member then keeps its value.
    template <class Member>
    MasterColumns& optional(const char* column, Member& member) {
        if (row.has(column)) read(text(column), member);
        return *this;
    }

  private:
    const std::string& text(const char* column) const;
    static void read(const std::string& text, int& member);
    static void read(const std::string& text, float& member);
    static void read(const std::string& text, bool& member);
    static void read(const std::string& text, std::string& member);  // converts "\n" to line breaks
    static void read(const std::string& text, std::vector<int>& member);
    static void read(const std::string& text,
                     std::vector<std::pair<int, int>>& member);  // "id:count,id:count"
    template <size_t size>
    static void read(const std::string& text, std::vector<std::array<int, size>>& member) {
        member = toGroups<size>(text);
    }

    const MasterDataRow& row;
    std::string where;
};

/// The rows of a master table, read once and shared. The record type names its columns:
///
///     struct RankRow {
///         int rank = 0;
///         int needExp = 0;
///         void read(MasterColumns& columns) { columns("rank", rank)("need_exp", needExp); }
///     };
///     for (const RankRow& row : masterTable<RankRow>("rank.json")) …
template <class Record>
const std::vector<Record>& masterTable(std::string_view name) {
    static std::map<std::string, std::vector<Record>> tables;
    if (tables.empty()) instances::add([] { tables.clear(); });
    const auto [place, isNew] = tables.try_emplace(std::string(name));
    if (isNew) {
        for (const MasterDataRow& row : ResourceUtils::getMasterData(place->first)) {
            MasterColumns columns(row, place->first + ", row " + std::to_string(place->second.size() + 1));
            place->second.emplace_back().read(columns);
        }
    }
    return place->second;
}

/// The record whose member (or getter) has this value; null when none has.
template <class Record, class Member>
const Record* findRecord(const std::vector<Record>& table, Member member, int value) {
    const auto found = std::ranges::find(table, value, member);
    return found == table.end() ? nullptr : &*found;
}

}  // namespace dov
