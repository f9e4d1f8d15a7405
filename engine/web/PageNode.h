#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace dov::web {

class Page;

/// Shows a laid-out page as labels, sprites and boxes. The zoom changes their size instead of scaling the
/// node, so text stays sharp.
class PageNode final : public Made<PageNode, Node> {
  public:
    /// `zoom` is the number of points for one pixel of the page.
    bool init(const Page& page, float zoom);
    /// Hides everything outside this part of the node, because a long page has thousands of lines.
    void showOnly(const Rect& part);
};

}  // namespace dov::web
