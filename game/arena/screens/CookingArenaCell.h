#pragma once

#include "game/arena/CookingArena.h"
#include "game/arena/screens/ExamCard.h"

namespace dov {

/// A card in the list of chef exams, placed by its middle. The description is hidden until the exam was
/// started once.
class CookingArenaCell final : public Made<CookingArenaCell, Node> {
  public:
    bool init(const CookingArena& exam) {
        examCard::fill(kit::nineSlice(this, examCard::skinOf(exam), examCard::size, {}), exam,
                       exam.isNew() ? "????????" : exam.getDesc(), {372, 132});
        return true;
    }
};

}  // namespace dov
