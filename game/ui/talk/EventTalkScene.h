#pragma once

#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The base of a talk that announces something new. It plays before the restaurant as the player's last goal
/// has made it, and begins its music anew.
class EventTalkScene : public Made<EventTalkScene, TalkBaseScene> {
  protected:
    enum class Mood { cheerful, ominous };
    bool init(const std::string& scriptFile, int talkId, const std::string& title, Mood mood);
};

}  // namespace dov
