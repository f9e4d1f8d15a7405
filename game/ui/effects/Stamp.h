#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// A picture that is stamped onto what is done: `Stamp::create(file)`, add it, `startAnimation()`.
class Stamp : public Made<Stamp, Sprite> {
  public:
    /// Unseen until `wait` seconds have passed; then it fades in among smoke, and an echo of it spreads.
    void startAnimation(float wait = 0);

  private:
    void puff();
    void echo();
};

}  // namespace dov
