#pragma once

#include <string>

#include "game/ui/BaseScene.h"

namespace dov {

class CharacterMission;
class ChefExams;
class CookingArena;
class Dog;
class ExamFooter;
class Label;

/// The running chef exam: what it asks for and the time that is left. It ends when the player serves the
/// dishes or the time is up; going home before that leaves it running.
class CookingArenaStageScene : public Made<CookingArenaStageScene, BaseScene> {
  public:
    CookingArenaStageScene();
    /// Fails if there is no exam to show.
    bool init();
    void onEnterTransitionDidFinish() override;
    void onExitTransitionDidStart() override;

  protected:
    bool init(ChefExams& series, const std::string& backgroundFile);

    virtual void showHowToGetCutin();
    /// The popup must call `backToArenaScene` when it closes.
    virtual void showSuccessPopup(bool isFirstClear);
    virtual ref<Scene> arenaScene() const;
    void backToArenaScene();

    const CookingArena* exam = nullptr;

  private:
    void addStage(const std::string& backgroundFile, int firstDish);
    void addActionButton();
    void backKey() override;
    void updateLeftTime();
    void beginEnding();
    void failed();
    void showFailedPopup();
    void clear();
    void settle();
    void showClearStamp();

    ChefExams* exams = nullptr;
    Node* stage = nullptr;
    CharacterMission* chef = nullptr;
    Dog* dog = nullptr;
    Label* timeLabel = nullptr;
    ExamFooter* footer = nullptr;
    Subscription ticks;
    bool isEnding = false;
};

}  // namespace dov
