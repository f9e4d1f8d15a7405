#include "engine/web/Limits.h"

#include <gumbo.h>

#include <algorithm>
#include <cstdlib>
#include <span>

#include "engine/base/Utf8.h"

namespace dov::web {
namespace {

constexpr long mostTags = 8000;
// Limits the recursion in styles and layout.
constexpr int deepest = 16;
// Limits the cells of a table, which gets one for each spanned column and row.
constexpr long widestSpan = 32;

bool isText(const std::string& bytes) {
    return bytes.find('\0') == bytes.npos && utf8::encode(utf8::decode(bytes)) == bytes;
}

bool isModest(const GumboNode& node, int depth) {
    if (node.type != GUMBO_NODE_ELEMENT && node.type != GUMBO_NODE_TEMPLATE) return true;
    const GumboElement& element = node.v.element;
    for (const char* name : {"colspan", "rowspan"}) {
        const GumboAttribute* const attribute = gumbo_get_attribute(&element.attributes, name);
        const long span = attribute ? std::strtol(attribute->value, nullptr, 10) : 1;
        if (span < 1 || span > widestSpan) return false;
    }
    return depth <= deepest &&
           std::ranges::all_of(std::span(element.children.data, element.children.length), [&](void* child) {
               return isModest(*static_cast<const GumboNode*>(child), depth + 1);
           });
}

}  // namespace

bool isWithinLimits(const std::string& html) {
    if (html.empty() || html.size() > longestText || std::ranges::count(html, '<') > mostTags ||
        !isText(html))
        return false;
    GumboOptions options = kGumboDefaultOptions;
    options.max_errors = 0;  // each stored error has a copy of all open tags
    GumboOutput* const tree = gumbo_parse_with_options(&options, html.data(), html.size());
    const bool fits = isModest(*tree->root, 1);
    gumbo_destroy_output(&options, tree);
    return fits;
}

}  // namespace dov::web
