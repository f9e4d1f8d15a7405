#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk in which the senior hunter invites the player to the guild. He becomes a friend when it ends.
class HunterGuildNPCCharaEventScene final : public Made<HunterGuildNPCCharaEventScene, EventTalkScene> {
  public:
    HunterGuildNPCCharaEventScene();
    bool init();

  private:
    void endEvent() override;
};

}  // namespace dov
