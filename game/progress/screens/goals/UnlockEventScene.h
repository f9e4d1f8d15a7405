#pragma once

#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The talk about a restaurant goal that was just confirmed, in front of the home as it was before.
class UnlockEventScene final : public Made<UnlockEventScene, TalkBaseScene> {
  public:
    UnlockEventScene();
    bool init(int goalId);
};

}  // namespace dov
