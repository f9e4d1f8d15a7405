#pragma once

#include "game/ui/Routes.h"
#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The two talks of the opening tutorial: the arrival in the mountains and, after the first order, the
/// opening of the restaurant. Each completes its step of the tutorial and leads home.
class TutorialStoryScene : public Made<TutorialStoryScene, TalkBaseScene> {
  public:
    using StoryId = routes::Story;

    TutorialStoryScene();
    bool init(StoryId id);
    void onEnter() override;

  protected:
    void begin() override;
    void proceed() override;
    void endEvent() override;

  private:
    StoryId story = StoryId::arrival;
};

}  // namespace dov
