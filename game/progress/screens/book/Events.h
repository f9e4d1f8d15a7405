#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// A collected entry of the collection book was tapped.
struct NoteCell {
    int id = 0;  // the entry's note index
};
inline constinit Event<NoteCell> noteTouchCell{"NotifNoteTouchCell"};

}  // namespace dov::events
