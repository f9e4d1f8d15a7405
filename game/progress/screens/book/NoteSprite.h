#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

struct Note;

/// The cell of one entry of the collection book. An entry that is not collected shows its number, but neither
/// picture nor name, and ignores taps.
class NoteSprite final : public Made<NoteSprite, TouchableScale9Sprite> {
  public:
    bool init(const Note& note);
    void onTouchEnded(const Touch& touch) override;

  private:
    int noteIndex = 0;
    bool isCollected = false;
    weak<Node> newIcon;
};

}  // namespace dov
