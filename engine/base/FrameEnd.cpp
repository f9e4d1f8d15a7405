#include "engine/base/FrameEnd.h"

#include <vector>

namespace dov::frameEnd {
namespace {

std::vector<ref<Ref>> kept;

}  // namespace

void keep(ref<Ref> object) {
    if (object) kept.push_back(std::move(object));
}

void release() {
    // Destructors that run here may call `keep` again.
    while (!kept.empty()) {
        const std::vector<ref<Ref>> leaving = std::move(kept);
        kept.clear();
    }
}

}  // namespace dov::frameEnd
