#pragma once

#include "tools/assetc/sounds/Mp3.h"
#include "tools/assetc/sounds/Score.h"

namespace dov {

/// Renders the score with the loudness that all sounds of its kind share. Music is stereo and loops
/// seamlessly; a short sound ends when it is no longer audible.
Sound mix(const Score& score, bool isMusic);

}  // namespace dov
