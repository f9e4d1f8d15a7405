#pragma once

#include <pugixml.hpp>
#include <string>
#include <utility>
#include <vector>

#include "tools/assetc/core/Report.h"

namespace dov {

/// A tag of an SVG file. Its values stay as they are written, entities included.
struct SvgTag {
    std::string name;
    std::vector<std::pair<std::string, std::string>> attributes;
    int line = 0;

    const std::string* attribute(const std::string& wanted) const;
};

/// The parsed text of an SVG file, without comments and processing instructions.
class SvgFile {
  public:
    /// Throws a Fault if the text is not well-formed or its root is not <svg>.
    SvgFile(const std::string& text, const std::string& shownPath);

    pugi::xml_node root() const { return document.document_element(); }
    int lineOf(pugi::xml_node element) const { return lineAt(element.offset_debug()); }
    SvgTag tagOf(pugi::xml_node element) const;

  private:
    int lineAt(std::ptrdiff_t offset) const;

    pugi::xml_document document;
    std::vector<std::ptrdiff_t> lineEnds;
};

}  // namespace dov
