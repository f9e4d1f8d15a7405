#include "engine/base/Instance.h"

#include <vector>

namespace dov::instances {
namespace {

std::vector<std::function<void()>>& all() {
    static std::vector<std::function<void()>> list;
    return list;
}

}  // namespace

void add(std::function<void()> destroy) { all().push_back(std::move(destroy)); }

void clear() {
    while (!all().empty()) {
        const std::function<void()> destroy = std::move(all().back());
        all().pop_back();
        destroy();
    }
}

}  // namespace dov::instances
