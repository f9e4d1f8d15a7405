#pragma once

#include <map>
#include <string>

#include "tools/assetc/core/Report.h"
#include "tools/assetc/core/Sources.h"

namespace dov {

/// Values for the {names} in a drawing.
using Values = std::map<std::string, std::string>;

struct Size {
    int width = 0, height = 0;
    bool operator==(const Size&) const = default;
    std::string text() const { return std::to_string(width) + "x" + std::to_string(height); }
};

/// Reads a size written like "120x80".
Size readSize(const std::string& text, const Place& place);

/// Converts one of our drawings to plain SVG. In addition to SVG, a drawing may contain <part>, <emoji> and
/// <scatter>, and {formulas} in every value and text; assets/README.md describes them. The size may be 0 if
/// the drawing itself defines one.
std::string expandDrawing(Reader& reader, const std::string& text, const std::string& shownPath, Size& size,
                          const Values& values);

/// The file with the emoji's drawing, or an empty string if there is none.
std::string emojiFile(Reader& reader, const std::string& emoji);

}  // namespace dov
