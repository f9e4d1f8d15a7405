#pragma once

#include "engine/scene/Scene.h"

namespace dov {

/// A scene that leads from the running one to the next. Both stay alive and receive events meanwhile, but no
/// touches or keys. An effect is a subclass that overrides `begin`, shows and hides the two scenes, and calls
/// `finish` at the end.
class Transition : public Made<Transition, Scene> {
  public:
    bool init(float seconds, ref<Scene> next);
    Scene* incoming() const { return next; }
    Scene* outgoing() const { return previous; }
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;

  protected:
    /// Called once both scenes are set. By default the transition waits and then shows the next scene.
    virtual void begin();
    void finish();
    float seconds = 0;

  private:
    friend class Director;
    ref<Scene> next;
    ref<Scene> previous;
};

}  // namespace dov
