#include "engine/base/Instance.h"

#include <vector>

namespace dov::instances {
namespace {

// A static local is built on first use, so add works even during static initialization.
std::vector<void (*)()>& all() {
    static std::vector<void (*)()> list;
    return list;
}

}  // namespace

void add(void (*destroy)()) { all().push_back(destroy); }

void clear() {
    while (!all().empty()) {
        const auto destroy = all().back();
        // Removed before the call, so destroy may register another singleton.
        all().pop_back();
        destroy();
    }
}

}  // namespace dov::instances
