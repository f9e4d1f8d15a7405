#include "engine/widget/MenuItem.h"

namespace dov {

bool MenuItem::init(Callback tapped) {
    setCallback(std::move(tapped));
    return true;
}

void MenuItem::activate() {
    if (!enabled || !callback) return;
    const ref<MenuItem> self = this;
    const Callback run = callback;  // the callback may set another one
    run(*this);
}

}  // namespace dov
