#pragma once

#include "game/progress/NoteManager.h"
#include "game/restaurant/screens/TabChild.h"

namespace dov {

/// The collection book's first page: a large button for the dishes and small ones for the other kinds, for
/// the sounds only after the final goal.
class NoteTopScene final : public Made<NoteTopScene, TabChild> {
  public:
    NoteTopScene();
    bool init();

  private:
    void addDishes();
    void addSmallButton(NoteType type, Vec2 at);
    void moveListView(NoteType type);
};

}  // namespace dov
