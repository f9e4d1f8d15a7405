#pragma once

#include "game/progress/NoteManager.h"
#include "game/restaurant/screens/TabChild.h"

namespace dov {

/// The collection book's first page: a large button for the dishes and a small one for each other kind, with
/// how much of it is collected.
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
