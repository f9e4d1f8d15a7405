#include "engine/base/Ref.h"

namespace dov {

Ref::~Ref() {
    if (!light) return;
    light->object = nullptr;
    light->drop();
}

void Ref::end() const {
    // Destructors send events and call back. Nobody finds the object by a weak handle any more, and who takes
    // hold of it all the same does not end it a second time.
    if (light) light->object = nullptr;
    holders = 1;
    delete this;
}

Beacon* Ref::beacon() const {
    if (!light) light = new Beacon(const_cast<Ref*>(this));
    return light;
}

}  // namespace dov
