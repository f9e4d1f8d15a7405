#pragma once

#include "game/chase/screens/exam/ExamStartPopup.h"

namespace dov {

class ChefExams;
class CookingArena;
class Scene;

/// Asks whether to take a chef exam, and starts it.
class CookingArenaStartPopup : public Made<CookingArenaStartPopup, ExamStartPopup> {
  public:
    bool init(const CookingArena& exam);

  protected:
    /// The series that the exam belongs to, and the scene in which it runs.
    virtual ChefExams& exams() const;
    virtual ref<Scene> stageScene() const;

  private:
    bool confirm() override;

    int arenaId = 0;
};

}  // namespace dov
