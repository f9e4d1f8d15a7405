#pragma once

#include <string>

#include "engine/text/TextNode.h"

namespace dov {

/// A text in a bitmap font (.fnt with its picture). Scale the node to change its size.
class BitmapLabel : public Made<BitmapLabel, TextNode> {
  public:
    bool init(const std::string& text, const std::string& font, Align align = Align::center);
};

}  // namespace dov
