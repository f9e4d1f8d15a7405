#pragma once

#include "engine/base/Ref.h"

namespace dov::frameEnd {

/// Keeps an object alive until the current frame ends. Nodes that leave the scene are kept, so a button may
/// remove the popup that contains it, and a listener its own scene.
void keep(ref<Ref> object);

/// Releases all kept objects. Called at the end of each frame.
void release();

}  // namespace dov::frameEnd
