#include "engine/base/Ref.h"

namespace dov {

Ref::~Ref() {
    if (!weakBlock_) return;
    weakBlock_->object = nullptr;
    weakBlock_->drop();
}

void Ref::end() const {
    // Destructors may send events and run callbacks. Weak handles must be null by then, and a `ref` taken
    // during destruction must not destroy the object a second time.
    if (weakBlock_) weakBlock_->object = nullptr;
    references = 1;
    delete this;
}

WeakBlock* Ref::weakBlock() const {
    if (!weakBlock_) weakBlock_ = new WeakBlock(const_cast<Ref*>(this));
    return weakBlock_;
}

}  // namespace dov
