#pragma once

#include "game/chase/screens/exam/ExamStartPopup.h"

namespace dov {

class Arena;

/// Asks whether to take a hunter exam, and begins it.
class ArenaStartPopup final : public Made<ArenaStartPopup, ExamStartPopup> {
  public:
    bool init(Arena& chosen);

  private:
    bool confirm() override;

    Arena* exam = nullptr;
};

}  // namespace dov
