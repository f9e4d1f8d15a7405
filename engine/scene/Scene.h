#pragma once

#include "engine/base/ClassName.h"
#include "engine/base/Log.h"
#include "engine/scene/Node.h"

namespace dov {

/// The root node of a screen.
class Scene : public Made<Scene, Node> {
  public:
    Scene() { setName("Scene"); }
    bool init();
    /// Creates a scene with one layer of the given class. If the layer's `init` fails, that is logged as an
    /// error and the scene stays empty.
    template <class LayerClass, class... Args>
    static ref<Scene> with(Args&&... args) {
        ref<Scene> scene = Scene::create();
        const Construction construction(*scene);
        // The layer is added before its `init` runs, so that `init` can already open popups in the scene.
        const ref<LayerClass> layer(new LayerClass());
        scene->addChild(layer);
        if (!layer->init(std::forward<Args>(args)...)) {
            log::error("The scene is empty: the init of " + className(typeid(LayerClass)) + " failed");
            layer->removeFromParent();
        }
        return scene;
    }
    /// The scene that `with` is building at this moment, if any.
    static Scene* underConstruction() { return unfinished; }

  private:
    struct Construction {
        explicit Construction(Scene& scene) : outer(std::exchange(unfinished, &scene)) {}
        ~Construction() { unfinished = outer; }
        Scene* const outer;
    };
    static Scene* unfinished;
};

}  // namespace dov
