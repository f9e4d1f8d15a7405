#pragma once

#include <functional>

#include "engine/graphics/Sprite.h"

namespace dov {

class MissionBase;
class SACBase;

/// The dining room at the top of an order's page, where the client waits and is served. It only shows; the
/// page clears the order.
class MissionServingStage final : public Made<MissionServingStage, Sprite> {
  public:
    bool init(const MissionBase& order);
    /// Dog and chef come in, the chef serves, the client cheers and the stamp lands. `served` runs once, two
    /// seconds after the stamp.
    void serve(int dishId, std::function<void()> served);

  private:
    SACBase* enter(const ref<SACBase>& figure, float y);
    void cheer();
    void showClearStamp();

    SACBase* client = nullptr;
    SACBase* dog = nullptr;
    Node* balloon = nullptr;
    std::function<void()> whenServed;
};

}  // namespace dov
