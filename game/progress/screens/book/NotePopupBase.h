#pragma once

#include "game/progress/NoteManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Base of the popups for the collection book's entries: the panel with the entry's number and the close
/// button. Creating one marks the entry as seen.
class NotePopupBase : public Made<NotePopupBase, PopupBaseLayer> {
  public:
    bool init(const Note& shown);

  protected:
    static constexpr Color descriptionColor{171, 140, 114};

    virtual void closeTapped() { closeAlert(); }

    Note note;
    Node* panel = nullptr;
};

}  // namespace dov
