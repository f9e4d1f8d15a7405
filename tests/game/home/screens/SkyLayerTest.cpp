/*
 * Follows the clouds of a running sky for 1200 seconds, matching each node's place with the one a
 * second before, to tell drifting clouds from those that are new or were put elsewhere.
 */
#include "game/home/screens/SkyLayer.h"

#include <map>

#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("sky", [] { return SkyLayer::create(1, false); })

struct SkyLayerTest : GameTest {
    static std::map<Node*, Rect> clouds(Node& sky) {
        std::map<Node*, Rect> places;
        sky.forEachBelow([&](Node& node) {
            if (node.shownPicture().find("cloud") != std::string::npos)
                places[&node] = node.parent()->toWorld().bounds(node.bounds());
        });
        return places;
    }
};

TEST_F(SkyLayerTest, CloudsComeAndGoOutOfSightAndNeverFillTheSky) {
    const ref<SkyLayer> sky = show(SkyLayer::create(1, false));
    std::map<Node*, Rect> before = clouds(*sky);
    EXPECT_EQ(before.size(), 9U);
    const Rect screen{0, 0, 852, 1136};
    int passes = 0;
    for (int second = 0; second < 1200; ++second) {
        wait(1);
        const std::map<Node*, Rect> now = clouds(*sky);
        for (const auto& [cloud, place] : now) {
            const auto old = before.find(cloud);
            const bool isNew = old == before.end();
            // A step under 20 is plain drift, say from x 400 to 392. A longer jump or a new node
            // counts as a pass, which must begin off the screen.
            if (!isNew && std::abs(place.x - old->second.x) < 20) continue;
            ++passes;
            EXPECT_FALSE(place.overlaps(screen)) << "appears at " << place.x;
            // A cloud that was put elsewhere must have been nearly out on the left, with its right
            // edge below 20.
            EXPECT_TRUE(isNew || old->second.right() < 20) << "vanishes at " << old->second.x;
        }
        before = now;
    }
    EXPECT_GT(passes, 50);
    EXPECT_GT(before.size(), 9U);
    EXPECT_LE(before.size(), 30U);
}

}  // namespace
}  // namespace dov
