#pragma once

#include "engine/base/Ref.h"

namespace dov::frameEnd {

/// Keeps an object until the running frame is over. Whatever leaves the scene goes through here, so a button
/// may remove the popup it stands on, and a listener the scene it belongs to.
void keep(ref<Ref> object);

/// Releases all kept objects; the frame loop calls it between frames.
void release();

}  // namespace dov::frameEnd
