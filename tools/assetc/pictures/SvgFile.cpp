/*
 * Parses SVG text with pugixml and hands out its tags with line numbers for error messages. The
 * constructor records the line ends before it parses, because both parse errors and tags need them
 * to turn byte offsets into lines.
 */
#include "tools/assetc/pictures/SvgFile.h"

#include <algorithm>

namespace dov {

const std::string* SvgTag::attribute(const std::string& wanted) const {
    const auto found = std::ranges::find(attributes, wanted, &std::pair<std::string, std::string>::first);
    return found == attributes.end() ? nullptr : &found->second;
}

SvgFile::SvgFile(const std::string& text, const std::string& shownPath) {
    for (size_t at = 0; (at = text.find('\n', at)) != std::string::npos; ++at)
        lineEnds.push_back(static_cast<std::ptrdiff_t>(at));
    // These flags replace the defaults of pugixml, so entities are not decoded and text made of
    // blanks alone is kept.
    const pugi::xml_parse_result result =
        document.load_buffer(text.data(), text.size(), pugi::parse_ws_pcdata, pugi::encoding_utf8);
    if (!result) throw Fault({shownPath, lineAt(result.offset)}, result.description());
    if (root().name() != std::string_view("svg"))
        throw Fault({shownPath, lineOf(root())}, "the first tag has to be <svg>");
}

SvgTag SvgFile::tagOf(pugi::xml_node element) const {
    SvgTag tag{element.name(), {}, lineOf(element)};
    for (const pugi::xml_attribute attribute : element.attributes())
        tag.attributes.emplace_back(attribute.name(), attribute.value());
    return tag;
}

int SvgFile::lineAt(std::ptrdiff_t offset) const {
    return static_cast<int>(std::ranges::lower_bound(lineEnds, offset) - lineEnds.begin()) + 1;
}

}  // namespace dov
