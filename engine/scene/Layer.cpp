/*
 * Gives a node the size of the design area and a centred anchor.
 */
#include "engine/scene/Layer.h"

#include "engine/scene/Director.h"

namespace dov {

bool Layer::init() {
    setAnchor({0.5f, 0.5f});
    setIgnoresAnchor(true);
    setSize(director().windowSize());
    return true;
}

}  // namespace dov
