#include "engine/scene/Director.h"
#include "tests/bench/Frames.h"
#include "tests/support/CrowdedHome.h"

namespace dov {
namespace {

ref<Scene> busiestHome() {
    director().setDesignSize({852, 1136});  // the size that the home is designed for
    return tests::busiestHome();
}

BENCH("frame-home", bench::onNewSave(bench::ownShare(busiestHome)), 1.0)
BENCH("frame-home-longest", bench::onNewSave(bench::longestOwnShare(busiestHome)), 8.0)

}  // namespace
}  // namespace dov
