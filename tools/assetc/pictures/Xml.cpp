/*
 * Splits SVG text into a flat sequence of texts, opening tags and closing tags, one for each call.
 * The position and the line number move on together, so that a fault can tell the line reached so
 * far. Whether closing tags match the opening ones is not checked here; a caller that cares has to
 * track the nesting.
 */
#include "tools/assetc/pictures/Xml.h"

#include <algorithm>

namespace dov {

const std::string* XmlPiece::attribute(std::string_view wanted) const {
    for (const auto& [known, value] : attributes)
        if (known == wanted) return &value;
    return nullptr;
}

bool XmlReader::next(XmlPiece& piece) {
    piece = {};
    while (at < text.size()) {
        // Set in each round, because a skipped comment may have moved the line on.
        piece.line = line;
        if (text[at] != '<') {
            const size_t end = std::min(text.find('<', at), text.size());
            piece.name = text.substr(at, end - at);
            advance(end);
            return true;
        }
        const std::string_view rest = text.substr(at);
        if (rest.starts_with("<!--") || rest.starts_with("<?") || rest.starts_with("<!")) {
            // A comment may contain ">", so it needs the longer ending.
            const std::string_view closing = rest.starts_with("<!--") ? "-->" : ">";
            const size_t end = text.find(closing, at);
            if (end == std::string_view::npos) fail("a comment has no end");
            advance(end + closing.size());
            continue;
        }
        at++;
        piece.kind = text.substr(at, 1) == "/" ? XmlPiece::Kind::closing : XmlPiece::Kind::opening;
        if (piece.kind == XmlPiece::Kind::closing) at++;
        piece.name = readName();
        for (skipBlanks(); at < text.size() && text[at] != '>' && text[at] != '/'; skipBlanks()) {
            std::string name = readName();
            skipBlanks();
            // At the end of the text `substr` is empty, so a cut-off tag fails here instead of
            // being read past its end.
            if (text.substr(at, 1) != "=") fail("\"" + name + "\" has no value");
            at++;
            skipBlanks();
            const char quote = at < text.size() ? text[at] : '\0';
            const size_t end =
                quote == '"' || quote == '\'' ? text.find(quote, at + 1) : std::string_view::npos;
            if (end == std::string_view::npos) fail("the value of \"" + name + "\" needs quotes");
            piece.attributes.emplace_back(std::move(name), text.substr(at + 1, end - at - 1));
            // A value may span several lines, which `advance` counts.
            advance(end + 1);
        }
        // "<g/>" gives a single opening piece with this flag, and no closing piece follows.
        piece.isEmpty = text.substr(at, 1) == "/";
        if (piece.isEmpty) at++;
        if (text.substr(at, 1) != ">") fail("<" + piece.name + "> is not closed");
        at++;
        return true;
    }
    return false;
}

void XmlReader::advance(size_t to) {
    line += static_cast<int>(std::count(text.begin() + at, text.begin() + to, '\n'));
    at = to;
}

void XmlReader::skipBlanks() { advance(std::min(text.find_first_not_of(" \t\r\n", at), text.size())); }

std::string XmlReader::readName() {
    const size_t end = std::min(text.find_first_of(" \t\r\n=/>", at), text.size());
    if (end == at) fail("a name is missing");
    std::string name(text.substr(at, end - at));
    // No line count is needed, because a name ends before a line break.
    at = end;
    return name;
}

}  // namespace dov
