#pragma once

#include "engine/scene/Scene.h"
#include "engine/scene/Transition.h"

namespace dov {

/// The transition of `circleTo`: a circle closes over the old scene and opens on the new one.
class MyTransition : public Made<MyTransition, Transition> {
  public:
    /// Loads the circle ahead of time, because it is a large picture and the first frame needs it.
    static void preload();

  protected:
    void begin() override;
};

}  // namespace dov
