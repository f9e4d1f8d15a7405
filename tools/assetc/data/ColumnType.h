#pragma once

#include <functional>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "tools/assetc/core/Json.h"

namespace dov {

/// The type of a master data column, parsed from its declaration, for example "list (ref foods : int 1..99) =
/// []".
struct ColumnType {
    enum class Kind {
        text,
        integer,
        number,
        flag,
        reference,
        sound,
        picture,
        section,
        stage,
        sequence,
        tuple
    };

    Kind kind = Kind::text;
    /// An id or a key, which must be unique in its table.
    bool isUnique = false;
    double lowest = 0, highest = 0;
    /// Flags are written as 1 and 0 instead of words.
    bool isDigit = false;
    /// The table that a reference leads to, or the path of a picture with a placeholder for the id.
    std::string target;
    std::string column = "id";
    /// Other values that a reference may have, such as 0 for none.
    std::set<std::string> otherIds;
    /// Separates the parts of a sequence or tuple.
    std::string separator;
    std::vector<ColumnType> parts;
    /// The value in rows that leave the column out.
    std::optional<std::string> fallback;

    static ColumnType read(const std::string& declaration, const Place& place);

    /// The value as the game reads it; throws when it does not fit the type.
    std::string written(const Json& value, const std::string& shownPath) const;
    /// Calls the function for each single value, also inside lists and tuples.
    void eachValue(const Json& value,
                   const std::function<void(const ColumnType&, const Json&)>& function) const;
};

}  // namespace dov
