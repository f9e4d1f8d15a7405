#pragma once

#include "engine/base/Ref.h"

namespace dov::frameEnd {

/// Keeps an object alive until the current frame ends. Nodes that leave the scene are kept, so a button may
/// remove the popup that contains it, and a listener its own scene.
void keep(ref<Ref> object);

/// Releases all kept objects; the frame loop calls it between frames.
void release();

}  // namespace dov::frameEnd
