#pragma once

#include "tools/assetc/sounds/Mp3.h"
#include "tools/assetc/sounds/Score.h"

namespace dov {

/// Plays the score and brings it to the loudness that all sounds of its kind share. Music goes round without
/// a seam and is stereo; a short sound ends when it can't be heard any more.
Sound mix(const Score& score, bool isMusic);

}  // namespace dov
