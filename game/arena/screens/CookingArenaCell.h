#pragma once

#include "game/arena/CookingArena.h"
#include "game/arena/screens/ExamCard.h"

namespace dov {

/// A card in the list of chef exams, placed by its middle. It tells about the exam once that was begun.
class CookingArenaCell final : public Made<CookingArenaCell, Node> {
  public:
    bool init(const CookingArena& exam) {
        examCard::fill(kit::nineSlice(this, examCard::skinOf(exam), examCard::size, {}), exam,
                       exam.isNew() ? "????????" : exam.getDesc(), {372, 132});
        return true;
    }
};

}  // namespace dov
