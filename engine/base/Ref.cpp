#include "engine/base/Ref.h"

namespace dov {

Ref::~Ref() {
    if (!beacon_) return;
    beacon_->object = nullptr;
    beacon_->drop();
}

void Ref::end() const {
    // Destructors send events and call back. Nobody finds the object by a weak handle any more, and who takes
    // hold of it all the same does not end it a second time.
    if (beacon_) beacon_->object = nullptr;
    holders = 1;
    delete this;
}

Beacon* Ref::beacon() const {
    if (!beacon_) beacon_ = new Beacon(const_cast<Ref*>(this));
    return beacon_;
}

}  // namespace dov
