#pragma once

#include "engine/scene/Scene.h"
#include "engine/scene/Transition.h"

namespace dov {

/// The way into hunts, exams and talks: a circle closes over the old scene and opens again on the new one.
class MyTransition : public Made<MyTransition, Transition> {
  public:
    /// The circle is the game's largest picture, and drawn in the first frame: this loads it ahead of time.
    static void preload();

  protected:
    void begin() override;
};

}  // namespace dov
