#pragma once

#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The base of the talks for special events: by default in front of the restaurant, with music for the mood.
class EventTalkScene : public Made<EventTalkScene, TalkBaseScene> {
  protected:
    enum class Mood { cheerful, ominous };
    bool init(const std::string& scriptFile, int talkId, const std::string& title, Mood mood);
};

}  // namespace dov
