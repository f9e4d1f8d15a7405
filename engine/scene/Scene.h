#pragma once

#include "engine/scene/Node.h"

namespace dov {

/// The root of what a player sees at one time.
class Scene : public Made<Scene, Node> {
  public:
    Scene() { setName("Scene"); }
    bool init();
    /// A scene that holds one layer of the given class: what the game's `createScene` functions answer. A
    /// layer that can't be made gives an empty scene.
    template <class LayerClass, class... Args>
    static ref<Scene> with(Args&&... args) {
        ref<Scene> scene = Scene::create();
        if (const ref<LayerClass> layer = LayerClass::create(std::forward<Args>(args)...))
            scene->addChild(layer);
        return scene;
    }
};

/// A scene that leads from the running one to the next. Both live and hear events meanwhile, touches and keys
/// are off. An effect derives from it: build on `begin`, show and hide the two, and call `finish` at the end.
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

/// Fades to a colour and from it into the next scene.
class FadeTransition : public Made<FadeTransition, Transition> {
  public:
    bool init(float seconds, ref<Scene> next, Color through = colors::black);

  protected:
    void begin() override;

  private:
    Color color;
};

}  // namespace dov
