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

}  // namespace dov
