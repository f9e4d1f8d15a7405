#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "tools/assetc/core/Report.h"

namespace dov {

/// One tag of an SVG file, or the text between two. Texts and values stay as they are written, entities
/// included.
struct XmlPiece {
    enum class Kind { text, opening, closing };

    Kind kind = Kind::text;
    std::string name;
    std::vector<std::pair<std::string, std::string>> attributes;
    bool isEmpty = false;
    int line = 0;

    const std::string* attribute(std::string_view wanted) const;
};

/// Walks through an SVG file; comments and processing instructions are left out.
class XmlReader {
  public:
    XmlReader(std::string_view text, std::string shownPath) : text(text), path(std::move(shownPath)) {}

    /// The next piece, false at the end.
    bool next(XmlPiece& piece);

  private:
    [[noreturn]] void fail(const std::string& what) const { throw Fault({path, line}, what); }
    void advance(size_t to);
    void skipBlanks();
    std::string readName();

    const std::string_view text;
    const std::string path;
    size_t at = 0;
    int line = 1;
};

}  // namespace dov
