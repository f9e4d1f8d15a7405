#pragma once

#include "game/hunt/HuntRewardData.h"
#include "game/ui/talk/TalkBaseScene.h"

namespace dov {

/// The talk in which a catch is butchered, with the worst of it in the dark. The meat is the player's
/// already; at the end, or when it is skipped, the scene shows what the hunt has brought and leads home.
class SlaughterScene final : public Made<SlaughterScene, TalkBaseScene> {
  public:
    /// The picture that a page asks for.
    enum SlaughterState { hanging = 1, darkened = 2, closeUp = 3, closeUpFading = 4, finished = 5 };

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
