#pragma once

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"
#include "engine/scene/Layer.h"

namespace dov {

/// The sky of a home, at the top of the screen. Clouds drift by from right to left, and now and then a new
/// one joins them.
class SkyLayer : public Made<SkyLayer, Layer> {
  public:
    /// With `visitors`, a UFO, an airship and an airplane can fly across.
    bool init(int home, bool visitors);

    void addMainBigCloud();
    // Each adds a cloud that drifts from `x` to the left.
    void addSmallCloudMid(int x);
    void addSmallCloudSmall(int x);
    void addSmallCloudBig(int x);

    // Each lets a visitor fly across from right to left, once the tutorial is over. Another airship or
    // airplane can follow some seconds later.
    void showUFO();
    void showAdAirship();
    void showAirplane();

  private:
    void scheduleVisitors();
    void countUfoTap();
    void enterFromTheRight(const ref<Node>& visitor);
    /// The flight from the right edge until out of sight.
    static Act crossing(const Node& visitor, float seconds, float further = 0);

    struct SmallCloud;
    void addSmallCloud(const SmallCloud& kind, int x);

    NineSlice* skySprite = nullptr;
    Node* bigCloudBatch = nullptr;
    Node* smallCloudBatch = nullptr;
    int ufoTapCount = 0;
};

}  // namespace dov
