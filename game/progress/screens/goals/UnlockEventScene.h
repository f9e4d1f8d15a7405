#pragma once

#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The talk about a restaurant goal that was just confirmed, before the home as it was until now.
class UnlockEventScene final : public Made<UnlockEventScene, TalkBaseScene> {
  public:
    UnlockEventScene();
    bool init(int goalId);
};

}  // namespace dov
