#pragma once

#include "game/progress/NoteManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// What the popups of the collection book's entries share: the panel with the entry's number and the close
/// button. Making one counts as having looked at the entry.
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
