#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk in which the senior hunter brings the player into the guild. Only its end makes him a friend.
class HunterGuildNPCCharaEventScene final : public Made<HunterGuildNPCCharaEventScene, EventTalkScene> {
  public:
    HunterGuildNPCCharaEventScene();
    bool init();

  private:
    void endEvent() override;
};

}  // namespace dov
