#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace dov::web {

class Page;

/// A laid-out page as labels, sprites and boxes. It is enlarged by placing them, not by scaling, so its
/// letters stay sharp.
class PageNode final : public Made<PageNode, Node> {
  public:
    /// `zoom` is the number of points for one pixel of the page.
    bool init(const Page& page, float zoom);
    /// Hides all that lies outside this part of the node: a long page has thousands of lines.
    void showOnly(const Rect& part);
};

}  // namespace dov::web
