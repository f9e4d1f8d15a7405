#pragma once

#include "tools/assetc/sounds/Mp3.h"
#include "tools/assetc/sounds/Score.h"

namespace dov {

/// Renders the score with the usual loudness of music or of short sounds, multiplied by the score's volume.
/// High peaks lower the loudness. Music is stereo and loops seamlessly; a short sound ends when it is no
/// longer audible.
Sound mix(const Score& score, bool isMusic);

}  // namespace dov
