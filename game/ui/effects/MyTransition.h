#pragma once

#include "engine/scene/Scene.h"
#include "engine/scene/Transition.h"

namespace dov {

/// The way into hunts, exams and talks: a circle closes over the old scene and opens again on the new one.
class MyTransition : public Made<MyTransition, Transition> {
  protected:
    void begin() override;
};

}  // namespace dov
