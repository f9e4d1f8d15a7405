#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// A collected entry of the collection book was tapped.
struct NoteCell {
    int id = 0;  // Note::noteIndex
};
inline constinit Event<NoteCell> noteTouchCell{"NotifNoteTouchCell"};

}  // namespace dov::events
