/*
 * Replaces each braced formula in a text, working once from left to right. A bare name goes
 * straight to the lookup; anything with an operator, space or bracket is parsed by recursive
 * descent, where sum() calls product(), product() calls single(), and single() calls sum() again
 * inside brackets. These methods share the position `at`, which only moves forward.
 */
#include "tools/assetc/pictures/Formula.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "tools/assetc/core/Text.h"

namespace dov {

namespace {

/// A number, or a colour with its three parts from 0 to 255.
struct Value {
    double number = 0;
    bool isColour = false;
    double parts[3] = {};

    std::string text() const {
        if (!isColour) return numberText(std::round(number * 1000) / 1000);
        // Holds "#", six digits and the terminating null. Clamping each part to 0..255 keeps it at
        // two digits, so the text fits.
        char colour[8];
        const auto byte = [&](int i) {
            return static_cast<unsigned>(std::clamp(std::lround(parts[i]), 0L, 255L));
        };
        std::snprintf(colour, sizeof colour, "#%02x%02x%02x", byte(0), byte(1), byte(2));
        return colour;
    }
};

class Formula {
  public:
    Formula(const std::string& text, const Lookup& lookup, const Place& place)
        : text(text), lookup(lookup), place(place) {}

    std::string result() {
        const Value value = sum();
        // Text left over after a complete sum is an error, such as the 3 in "2 3" or an unmatched
        // closing bracket.
        if (at != text.size()) fail();
        return value.text();
    }

  private:
    [[noreturn]] void fail() const { throw Fault(place, "the formula {" + text + "} can't be read"); }

    // Skips spaces even when the sign doesn't match, so a failed attempt still moves `at` past
    // them. This is how trailing spaces are used up before result() checks for the end.
    bool take(char sign) {
        while (at < text.size() && text[at] == ' ') at++;
        if (at == text.size() || text[at] != sign) return false;
        at++;
        return true;
    }

    Value sum() {
        Value left = product();
        for (;;) {
            const int sign = take('+') ? 1 : take('-') ? -1 : 0;
            if (sign == 0) return left;
            const Value right = product();
            if (left.isColour || right.isColour) fail();
            left.number += sign * right.number;
        }
    }

    Value product() {
        Value left = single();
        for (;;) {
            const bool times = take('*');
            if (!times && !take('/')) return left;
            const Value right = single();
            if (right.isColour) fail();
            const double factor = times ? right.number : 1 / right.number;
            left.number *= factor;
            // Darkening scales towards 0, paling shrinks the distance to 255: a part of 200
            // becomes 100 at factor 0.5 and 227.5 at factor 2. Plain numbers pass through here
            // too, but text() ignores their parts.
            for (double& part : left.parts) part = factor <= 1 ? part * factor : 255 - (255 - part) / factor;
        }
    }

    Value single() {
        if (take('-')) {
            Value value = single();
            value.number = -value.number;
            return value;
        }
        if (take('(')) {
            const Value value = sum();
            if (!take(')')) fail();
            return value;
        }
        const size_t end = std::min(text.find_first_of(" +-*/()", at), text.size());
        std::string word = text.substr(at, end - at);
        at = end;
        while (at < text.size() && text[at] == ' ') at++;
        if (word.empty()) fail();
        // Words that start with a digit, a dot or # are literals. Other words are names, and the
        // value found must itself be a number or a colour, as it isn't parsed as a formula.
        if (word[0] != '#' && word[0] != '.' && !std::isdigit(static_cast<unsigned char>(word[0])))
            word = lookup(word);
        if (word[0] != '#') return {.number = readNumber(word, place)};
        if (word.size() != 7) throw Fault(place, "write the colour " + word + " with six digits");
        Value colour{.isColour = true};
        for (int i = 0; i < 3; i++) colour.parts[i] = std::stoi(word.substr(1 + 2 * i, 2), nullptr, 16);
        return colour;
    }

    const std::string& text;
    const Lookup& lookup;
    const Place& place;
    size_t at = 0;
};

}  // namespace

std::string fillFormulas(const std::string& text, const Lookup& lookup, const Place& place) {
    std::string filled;
    size_t from = 0;
    for (size_t open; (open = text.find('{', from)) != std::string::npos;) {
        const size_t close = text.find('}', open);
        if (close == std::string::npos) throw Fault(place, "a { is not closed");
        const std::string formula = text.substr(open + 1, close - open - 1);
        // A bare name's value is inserted unchanged, so it may be any text and isn't rounded.
        const bool isName = formula.find_first_of(" +-*/()") == std::string::npos;
        filled.append(text, from, open - from);
        filled += isName ? lookup(formula) : Formula(formula, lookup, place).result();
        // Continues behind the closing brace of the source text, so braces within an inserted
        // value are not expanded again.
        from = close + 1;
    }
    return filled.append(text, from);
}

}  // namespace dov
