#pragma once

#include "engine/scene/Scene.h"

namespace dov {

/// A scene that leads from the running one to the next. Both live and hear events meanwhile, touches and keys
/// are off. An effect derives from it: override `begin`, show and hide the two, and call `finish` at the end.
class Transition : public Made<Transition, Scene> {
  public:
    bool init(float seconds, ref<Scene> next);
    Scene* incoming() const { return next; }
    Scene* outgoing() const { return previous; }
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;

  protected:
    /// Both scenes are known now. The plain transition waits and then shows the next scene.
    virtual void begin();
    void finish();
    float seconds = 0;

  private:
    friend class Director;
    ref<Scene> next;
    ref<Scene> previous;
};

}  // namespace dov
