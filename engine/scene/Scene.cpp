/*
 * Gives a scene the size of the director's window at `init`.
 */
#include "engine/scene/Scene.h"

#include "engine/scene/Director.h"

namespace dov {

Scene* Scene::unfinished = nullptr;

bool Scene::init() {
    setSize(director().windowSize());
    return true;
}

}  // namespace dov
