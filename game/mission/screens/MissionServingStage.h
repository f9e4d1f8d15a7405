#pragma once

#include <functional>

#include "engine/graphics/Sprite.h"

namespace dov {

class MissionBase;
class SACBase;

/// The dining room at the top of an order's page, where the client waits and is served. This class only
/// animates; MissionDetailScene stores the result.
class MissionServingStage final : public Made<MissionServingStage, Sprite> {
  public:
    bool init(const MissionBase& order);
    /// Dog and chef come in, the chef serves and the client cheers. Then `served` runs, once.
    void serve(int dishId, std::function<void()> served);
    void showClearStamp();

  private:
    SACBase* enter(const ref<SACBase>& figure, float y);
    void cheer();
    void finishServing();

    SACBase* client = nullptr;
    SACBase* dog = nullptr;
    Node* balloon = nullptr;
    std::function<void()> whenServed;
};

}  // namespace dov
