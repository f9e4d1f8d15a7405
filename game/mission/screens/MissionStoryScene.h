#pragma once

#include "game/mission/MissionManager.h"
#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The talk in which a client brings a main or an extra order. It leads back to the order tab.
class MissionStoryScene final : public Made<MissionStoryScene, TalkBaseScene> {
  public:
    MissionStoryScene();
    bool init(int orderId, MissionManager::MissionType type);
    void onEnter() override;

  private:
    void endEvent() override;
};

}  // namespace dov
