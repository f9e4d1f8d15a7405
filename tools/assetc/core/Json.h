#pragma once

#include <string>
#include <utility>
#include <vector>

#include "tools/assetc/core/Report.h"

namespace dov {

struct JsonMember;

/// A JSON value with its line, for error messages. Numbers keep their original text.
struct Json {
    enum class Kind { null, flag, number, text, array, object };

    Kind kind = Kind::null;
    int line = 0;
    std::string text;
    std::vector<Json> items;
    std::vector<JsonMember> members;

    bool is(Kind wanted) const { return kind == wanted; }
    const Json* member(const std::string& name) const;
};

struct JsonMember {
    std::string name;
    Json value;
};

/// Throws a fault with the line of the error; duplicate members are errors, too.
Json parseJson(const std::string& text, const std::string& shownPath);

/// The text as a JSON string, in quotes.
std::string quoted(const std::string& text);

}  // namespace dov
