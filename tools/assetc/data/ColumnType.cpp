/*
 * Turns a declaration into a tree of ColumnType, then uses the tree to check JSON values and write
 * them as text. Declaration is a recursive descent parser: `type` calls itself for the parts of
 * lists and tuples, and `end` makes sure that no words are left over. `written` and `eachValue`
 * follow the same tree, in which only sequences and tuples have parts. With "list (ref foods : int
 * 1..99)", the value [[3, 10], [4, 2]] becomes "3:10,4:2".
 */
#include "tools/assetc/data/ColumnType.h"

#include <cmath>
#include <limits>

#include "tools/assetc/core/Text.h"

namespace dov {

namespace {

using Kind = ColumnType::Kind;

/// Reads the words of a declaration; brackets and colons are separate words.
class Declaration {
  public:
    // A | gets no blanks here, so a declaration has to have them around it.
    Declaration(const std::string& text, const Place& place) : place(place) {
        for (const std::string& word :
             split(replaced(replaced(replaced(text, "(", " ( "), ")", " ) "), ":", " : "), ' '))
            if (!word.empty()) words.push_back(word);
    }

    ColumnType type() {
        ColumnType type;
        const std::string name = next();
        if (name == "id") {
            type.kind = Kind::integer;
            type.isUnique = true;
        } else if (name == "key") {
            type.isUnique = true;
        } else if (name == "int" || name == "number") {
            type.kind = name == "int" ? Kind::integer : Kind::number;
            // The range is optional. "1..99" splits into 1 and 99, both of which are allowed
            // values.
            if (const size_t dots = peek().find(".."); dots != std::string::npos) {
                const std::string range = next();
                type.lowest = readNumber(range.substr(0, dots), place);
                type.highest = readNumber(range.substr(dots + 2), place);
                // Returns here, since the end of the method would overwrite the range with the
                // widest one.
                return type;
            }
        } else if (name == "flag" || name == "flag01") {
            type.kind = Kind::flag;
            type.isDigit = name == "flag01";
        } else if (name == "ref") {
            type.kind = Kind::reference;
            // Without a dot the column stays "id"; "foods.code" leads to the column "code".
            const std::vector<std::string> target = split(next(), '.');
            type.target = target[0];
            if (target.size() > 1) type.column = target[1];
            // `next` takes the | and is never empty, since the constructor drops empty words. Each
            // round then reads one number, and the way through int turns "00" into "0".
            while (peek() == "|" && !next().empty())
                type.otherIds.insert(std::to_string(readInt(next(), place)));
        } else if (name == "list" || name == "colons") {
            type.kind = Kind::sequence;
            type.separator = name == "list" ? "," : ":";
            type.parts.push_back(this->type());
        } else if (name == "(") {
            type.kind = Kind::tuple;
            type.separator = ":";
            do type.parts.push_back(this->type());
            while (peek() == ":" && !next().empty());
            if (next() != ")") fail("a ) is missing");
        } else if (name == "picture") {
            type.kind = Kind::picture;
            type.target = next();
        } else if (name == "sound") {
            type.kind = Kind::sound;
        } else if (name == "section") {
            type.kind = Kind::section;
        } else if (name == "stage") {
            type.kind = Kind::stage;
        } else if (name != "text") {
            fail("there is no type \"" + name + "\"");
        }
        // For types without a range, so that the check in `written` lets all finite numbers pass.
        type.lowest = std::numeric_limits<double>::lowest();
        type.highest = std::numeric_limits<double>::max();
        return type;
    }

    void end() const {
        // Without this, "int 5" would be accepted and the 5 ignored.
        if (at < words.size()) fail("unexpected \"" + words[at] + "\" in this type");
    }

  private:
    [[noreturn]] void fail(const std::string& what) const { throw Fault(place, what); }
    std::string peek() const { return at < words.size() ? words[at] : ""; }
    std::string next() {
        if (at == words.size()) fail("this type is not complete");
        return words[at++];
    }

    // Only a reference, so the caller's place has to outlive this object.
    const Place& place;
    std::vector<std::string> words;
    size_t at = 0;
};

// Looks only at the characters, so the text has to be a number already. "1.0" and "1e3" don't
// count as whole.
bool isWhole(const std::string& number) {
    return number.find_first_not_of("-0123456789") == std::string::npos;
}

}  // namespace

ColumnType ColumnType::read(const std::string& declaration, const Place& place) {
    const size_t equals = declaration.find(" = ");
    Declaration words(declaration.substr(0, equals), place);
    ColumnType type = words.type();
    words.end();
    if (equals == std::string::npos) return type;
    // Lists, flags and quoted texts are converted as in a row. Any other default is used as it is, so that
    // "0" may be the default of a list.
    const std::string fallback = declaration.substr(equals + 3);
    if (fallback[0] == '[' || fallback[0] == '"' || fallback == "true" || fallback == "false") {
        Json value = parseJson(fallback, place.file);
        // `written` reports faults at the line of the value, so that has to be the line of the
        // declaration.
        value.line = place.line;
        // A quoted text is taken without its quotes and isn't checked against the type.
        type.fallback = value.is(Json::Kind::text) ? value.text : type.written(value, place.file);
    } else {
        type.fallback = fallback;
    }
    return type;
}

std::string ColumnType::written(const Json& value, const std::string& shownPath) const {
    const auto fail = [&](const std::string& what) { throw Fault({shownPath, value.line}, what); };
    switch (kind) {
        case Kind::integer:
        case Kind::number: {
            if (!value.is(Json::Kind::number)) fail("has to be a number");
            if (kind == Kind::integer && !isWhole(value.text)) fail(value.text + " has to be a whole number");
            const double number = std::stod(value.text);
            if (number < lowest || number > highest)
                fail(value.text + " is not within " + numberText(lowest) + ".." + numberText(highest));
            return value.text;
        }
        case Kind::flag:
            // 0 and 1 are accepted too, and the type alone decides the form: true is written as
            // "1" with `isDigit`, and 1 as "true" without it.
            if (!value.is(Json::Kind::flag) && value.text != "0" && value.text != "1")
                fail("has to be true or false");
            if (isDigit) return value.text == "true" || value.text == "1" ? "1" : "0";
            return value.text == "true" || value.text == "1" ? "true" : "false";
        case Kind::reference:
            // Checks only the form, not whether the target table has this id.
            if (!value.is(Json::Kind::number) && !value.is(Json::Kind::text)) fail("has to be an id");
            return value.text;
        case Kind::picture:
            if (!value.is(Json::Kind::number) && !value.is(Json::Kind::text)) fail("has to name a picture");
            return value.text;
        case Kind::text:
        case Kind::sound:
        case Kind::section:
        case Kind::stage:
            if (!value.is(Json::Kind::text)) fail("has to be a text in quotes");
            return value.text;
        case Kind::sequence:
        case Kind::tuple:
            break;
    }
    if (!value.is(Json::Kind::array)) fail("has to be a list in [ ]");
    // Only tuples have a fixed length. An empty sequence is allowed and gives an empty text.
    if (kind == Kind::tuple && value.items.size() != parts.size())
        fail("needs " + std::to_string(parts.size()) + " parts, but has " +
             std::to_string(value.items.size()));
    std::vector<std::string> texts;
    texts.reserve(value.items.size());
    // A tuple has a type for each position, a sequence one type for all its items.
    for (size_t i = 0; i < value.items.size(); i++)
        texts.push_back(parts[kind == Kind::tuple ? i : 0].written(value.items[i], shownPath));
    return join(texts, separator);
}

// Call it only with values that `written` accepts: a tuple with more items than `parts` would read
// past the end. For the value [[3, 10]] of a list of pairs, the function gets 3 and 10, each with
// the type of its position.
void ColumnType::eachValue(const Json& value,
                           const std::function<void(const ColumnType&, const Json&)>& function) const {
    if (parts.empty()) return function(*this, value);
    for (size_t i = 0; i < value.items.size(); i++)
        parts[kind == Kind::tuple ? i : 0].eachValue(value.items[i], function);
}

}  // namespace dov
