/*
 * Keeps the debug overlays on whatever scene is running. A repeating timer looks through the
 * scene's direct children and adds the layers that are missing.
 */
#include "game/debug/DebugOverlays.h"

#include <algorithm>

#include "engine/scene/Director.h"
#include "game/debug/frame/DebugScreen.h"
#include "game/debug/overlays/DebugHUDLayer.h"
#include "game/debug/overlays/HomeDebugHUDLayer.h"
#include "game/home/screens/HomeScene.h"

namespace dov {

namespace {

template <class LayerClass>
bool holdsLayer(const Scene& scene) {
    return std::ranges::any_of(scene.children(), [](const Node* child) {
        return dynamic_cast<const LayerClass*>(child) != nullptr;
    });
}

}  // namespace

void DebugOverlays::initData() { timers.every("cover", 0, coverRunningScene); }

void DebugOverlays::coverRunningScene() {
    constexpr int overlayZ = 10000;
    Scene* const scene = director().runningScene();
    // The DebugHUDLayer added below marks a scene as covered. Without this check, further ticks
    // would pile up more overlays.
    if (!scene || holdsLayer<DebugScreen>(*scene) || holdsLayer<DebugHUDLayer>(*scene)) return;
    if (holdsLayer<HomeScene>(*scene)) scene->addChild(HomeDebugHUDLayer::create(), overlayZ);
    scene->addChild(DebugHUDLayer::create(), overlayZ);
}

}  // namespace dov
