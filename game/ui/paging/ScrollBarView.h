#pragma once

#include "engine/widget/ScrollView.h"

namespace dov {

class NineSlice;

/// A thin scroll bar for a list: `ScrollBarView::create(table)`. It adds itself to the list's parent, follows
/// the scrolling, disappears when that stops, and is hidden while everything fits.
class ScrollBarView : public Made<ScrollBarView, Node> {
  public:
    enum class BarType { verticalInside = 1, verticalOutside, horizontalInside, horizontalOutside };

    bool init(ScrollView* list, BarType type = BarType::verticalInside);
    void update(float seconds) override;

  private:
    float along(Vec2 point) const { return isVertical ? point.y : point.x; }
    float along(Size size) const { return isVertical ? size.height : size.width; }
    void refresh(float content, float offset);

    weak<ScrollView> scrollView;
    NineSlice* bar = nullptr;
    bool isVertical = true;
    float contentLength = -1;  // the list's length and position, as shown
    float contentOffset = 0;
};

}  // namespace dov
