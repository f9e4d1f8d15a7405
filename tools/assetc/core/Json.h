#pragma once

#include <string>
#include <utility>
#include <vector>

#include "tools/assetc/core/Report.h"

namespace dov {

struct JsonMember;

/// A JSON value that knows its line, so that a wrong row can be named. Numbers keep the text they were
/// written as.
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

/// Throws a fault at the line that is wrong; a member that is named twice is wrong too.
Json parseJson(const std::string& text, const std::string& shownPath);

/// The text in quotes, as JSON writes it.
std::string quoted(const std::string& text);

}  // namespace dov
