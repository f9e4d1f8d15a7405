#include "engine/base/Ref.h"

namespace dov {

Ref::~Ref() {
    if (!light) return;
    light->object = nullptr;
    light->drop();
}

Beacon* Ref::beacon() const {
    if (!light) light = new Beacon(const_cast<Ref*>(this));
    return light;
}

}  // namespace dov
