#pragma once

#include "game/hunt/HuntRewardData.h"
#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The talk in which a catch is butchered, with the worst part hidden in the dark. The meat is already in
/// stock. At the end, or when skipped, the scene shows the hunt's reward and returns to the home.
class SlaughterScene final : public Made<SlaughterScene, TalkBaseScene> {
  public:
    /// What the scene shows; each page of the talk selects a state.
    enum SlaughterState { hanging = 1, darkened = 2, closeUp = 3, closeUpFading = 4, finished = 5 };

    SlaughterScene();
    bool init(ref<HuntRewardData> caught);

  protected:
    void proceed() override;
    void shake(int level) override;
    void endEvent() override;

  private:
    void changeState(int next);
    void darken();
    void showCloseUp();
    void showMeat();
    void tintCharas(Color color);
    void addOnomatope(const std::string& word, Vec2 end);
    static void moveToHome();

    ref<HuntRewardData> reward;
    int state = hanging;
    Sprite* string = nullptr;
    Sprite* shadow = nullptr;
    Sprite* animal = nullptr;
    weak<Node> darkLayer;
    weak<Node> notice;
    weak<Node> closeUpPicture;
};

}  // namespace dov
