#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// A picture that is stamped onto something: `Stamp::create(file)`, add it, `startAnimation()`.
class Stamp : public Made<Stamp, Sprite> {
  public:
    /// The stamp is invisible for `wait` seconds, then fades in with smoke, and a copy of it grows and fades.
    void startAnimation(float wait = 0);

  private:
    void puff();
    void echo();
};

}  // namespace dov
