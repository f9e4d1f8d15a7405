#pragma once

#include "engine/scene/Transition.h"

namespace dov {

/// Fades to a colour and from there to the next scene.
class FadeTransition : public Made<FadeTransition, Transition> {
  public:
    bool init(float seconds, ref<Scene> next, Color through = colors::black);

  protected:
    void begin() override;

  private:
    Color color;
};

}  // namespace dov
