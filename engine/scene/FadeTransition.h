#pragma once

#include "engine/scene/Transition.h"

namespace dov {

/// Fades the old scene into a colour, and the colour into the next scene.
class FadeTransition : public Made<FadeTransition, Transition> {
  public:
    bool init(float seconds, ref<Scene> next, Color through = colors::black);

  protected:
    void begin() override;

  private:
    Color color;
};

}  // namespace dov
