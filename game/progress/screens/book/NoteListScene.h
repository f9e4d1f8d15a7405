#pragma once

#include <vector>

#include "game/progress/NoteManager.h"
#include "game/restaurant/screens/TabChild.h"
#include "game/services/SNSBridge.h"

namespace dov {

/// The entries of one kind of the collection book, nine to a page. The list of sounds pauses the restaurant's
/// music.
class NoteListScene final : public Made<NoteListScene, TabChild> {
  public:
    NoteListScene();
    bool init(NoteType kind);
    void onEnter() override;
    void onExit() override;

  private:
    void addHeading();
    void addPages();
    int collected() const;
    void showDetail(int noteIndex);
    std::string shareText() const;
    void share(SNSType sns);
    void backToNoteTop();
    void backKey() override { backToNoteTop(); }

    NoteType type = NoteTypeFoods;
    std::vector<Note> notes;
    bool isGoingHome = false;
};

}  // namespace dov
