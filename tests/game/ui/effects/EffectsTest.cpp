/*
 * Checks the effects that are laid over a scene: shaking, smoke, confetti, falling leaves and the
 * change of scenes through a circle. The tests step through game frames, 60 to a second, and
 * compare positions, opacity and children with what the effect should show at that moment. Where
 * chance plays a part they check ranges instead of exact values. The gallery picture at the start
 * shows several of the effects together.
 */
#include <algorithm>
#include <cmath>

#include "engine/app/Application.h"
#include "engine/scene/ColorLayer.h"
#include "engine/widget/MaskNode.h"
#include "game/ui/BaseScene.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/LeafLayer.h"
#include "game/ui/effects/MyTransition.h"
#include "game/ui/effects/Shake.h"
#include "game/ui/effects/Smoke.h"
#include "tests/support/Drawn.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("effects", [] {
    ref<Node> sky = ColorLayer::create(Color{150, 205, 225});
    const ref<LeafLayer> leaves = LeafLayer::create(1);
    sky->addChild(leaves);
    for (const int kind : {1, 2, 3, 4, 1, 2, 3, 4}) {
        // The kind applies to leaves added afterwards, so it must be set first.
        leaves->setLeafId(kind);
        leaves->addLeaf();
    }
    // Dividing by 426 gives the three clouds growing scales of about 0.7, 1 and 1.3.
    for (const float x : {300.f, 426.f, 552.f}) Smoke::puff(*sky, {x, 300}, 0, x / 426, 1);
    ConfettiLayer::throwOn(*sky, sky->size().center());
    return sky;
})

using Effects = GameTest;

// A jump is a change of the offset from one frame to the next. Four jumps in a second count as
// five, because the return to the start is a change too.
TEST_F(Effects, ShakingJumpsAsOftenAsAskedAndEndsWhereItBegan) {
    struct Case {
        const char* name;
        ref<Shake> shake;
        int jumps;
        bool fades;
    };
    const Case cases[] = {{"every frame", Shake::create(1, {30, 10}), 60, true},
                          {"four times", Shake::create(1, {30, 10}, 4), 5, true},
                          {"without decay", Shake::create(1, {30, 10}, false), 60, false}};
    for (const Case& each : cases) {
        SCOPED_TRACE(each.name);
        const ref<Node> node = show(Node::create());
        node->run(each.shake);
        // Runs beside the shaking to make sure that neither action overwrites the other. It adds 2
        // points per frame, which are subtracted below to leave the offset of the shaking alone.
        node->run(moveBy(1, {120, 0}));
        int jumps = 0;
        Vec2 before;
        float widestAtTheEnd = 0;
        for (int i = 1; i <= 60; ++i) {
            frame();
            const Vec2 offset = node->position() - Vec2{static_cast<float>(i) * 2, 0};
            EXPECT_LE(std::abs(offset.x), 30.01f);
            EXPECT_LE(std::abs(offset.y), 10.01f);
            if ((offset - before).length() > 0.01f) ++jumps;
            // Looks at frames 51 to 59, when at most a sixth of the time is left; 5.1 is about a
            // sixth of the 30 points. Frame 60 is left out, since the node is back at its start
            // there.
            if (i > 50 && i < 60) widestAtTheEnd = std::max(widestAtTheEnd, std::abs(offset.x));
            before = offset;
        }
        // The last jump and the return to the start may fall into one frame.
        EXPECT_NEAR(jumps, each.jumps, 1);
        EXPECT_EQ(widestAtTheEnd < 5.1f, each.fades);
        EXPECT_LT((node->position() - Vec2{120, 0}).length(), 0.01f);
        node->removeFromParent();
    }
}

TEST_F(Effects, AShakenSceneStillFillsTheScreen) {
    const ref<Scene> scene = show(Scene::with<BaseScene>());
    const ref<Node> layer = scene->children().at(0);
    layer->addChild(ColorLayer::create(colors::white));
    // Moved like this, content of just the screen's size would leave 30 points free at the left
    // and 20 at the top. The corners are tested one point inside the screen.
    layer->setPosition(30, -20);
    const std::vector<DrawnQuad> quads = drawn(*scene);
    for (const Vec2 corner : {Vec2{1, 1}, Vec2{851, 1}, Vec2{1, 1135}, Vec2{851, 1135}}) {
        EXPECT_TRUE(std::ranges::any_of(quads, [&](const DrawnQuad& q) { return q.box.contains(corner); }))
            << corner.x << ", " << corner.y;
    }
}

// The cloud first grows at its place, then climbs while it fades, and removes itself after about a
// second. At 0.5 s it must have its full size and hardly have moved or faded.
TEST_F(Effects, SmokeGrowsThenRisesAndIsGone) {
    const ref<Node> ground = show(Node::create());
    Smoke::puff(*ground, {100, 50}, 0, 2, 0.5f);
    const ref<Node> smoke = ground->children().at(0);
    wait(0.5);
    EXPECT_NEAR(smoke->scale(), 2, 0.1);
    EXPECT_NEAR(smoke->position().y, 50, 2);
    EXPECT_GT(smoke->opacity(), 240);
    wait(0.45);
    EXPECT_GT(smoke->position().y, 50 + 0.5f * smoke->size().height);
    EXPECT_LT(smoke->opacity(), 60);
    wait(0.1);
    EXPECT_TRUE(ground->children().empty());
}

TEST_F(Effects, ConfettiIsThrownAndSinks) {
    const ref<Node> ground = show(Node::create());
    ConfettiLayer* const confetti = ConfettiLayer::throwOn(*ground, {426, 568}, {600, 400});
    // The lower left corner is half the area away from the given middle: 426 - 300 and 568 - 200.
    EXPECT_EQ(confetti->toParent() * Vec2(), (Vec2{126, 368})) << "placed by its middle";
    ASSERT_EQ(confetti->children().size(), 30u);
    for (const ref<Node>& paper : confetti->children()) EXPECT_EQ(paper->position(), (Vec2{300, 50}));

    std::vector<float> height(30, 50);
    std::vector<float> speed(30, 100);
    for (int i = 0; i < 200; ++i) {
        frame();
        for (size_t p = 0; p < 30; ++p) {
            const Node& paper = *confetti->children()[p];
            const float way = paper.position().y - height[p];
            height[p] = paper.position().y;
            if (i == 0) {
                // A first step of 14 to 20 points that loses 0.5 per frame carries a paper between
                // 203 and 410 points up from y 50. The fastest ones thus rise past the upper edge
                // at 400.
                EXPECT_TRUE(way >= 14 && way <= 20) << way;
            } else if (height[p] < 400) {  // higher ones may have entered again from above
                // Below the edge a paper either still slows down by 0.5 per frame or already sinks
                // by 2 to 6 points.
                EXPECT_TRUE(std::abs(way - (speed[p] - 0.5f)) < 0.01f || (way <= -2 && way >= -6)) << way;
            }
            speed[p] = way;
            EXPECT_GE(paper.position().x, -paper.size().width);
            EXPECT_LE(paper.position().x, 600 + paper.size().width);
            EXPECT_GE(paper.scaleX(), 0);
            EXPECT_LE(paper.scaleX(), 0.5f);
        }
    }
    // After 200 frames each paper must sink; even the fastest needs only about 44 to lose its
    // upward speed.
    for (const float way : speed) EXPECT_LE(way, -2);
}

// The change takes 2 s, and the circle closes in the first and opens in the second. The waits add
// up to checks at 0.4, 1.15, 1.25, 1.6 and 2.05 s. The scenes are exchanged between the second and
// third check, while the circle is shut or nearly so.
TEST_F(Effects, TheCircleClosesOverOneSceneAndOpensOnTheNext) {
    const ref<Scene> before = show(Scene::create());
    const ref<Scene> after = Scene::create();
    const ref<MyTransition> transition = MyTransition::create(2.f, after);
    director().replaceScene(transition);
    const auto circle = [&]() -> float {
        for (const ref<Node>& child : transition->children())
            if (const auto* mask = dynamic_cast<MaskNode*>(child.get())) return mask->stencil()->scaleX();
        // NAN makes the comparisons below fail if there is no mask.
        return NAN;
    };
    const auto expect = [&](double seconds, bool beforeShown, bool afterShown) {
        wait(seconds);
        EXPECT_EQ(before->isRunning() && before->isVisible(), beforeShown) << seconds;
        EXPECT_EQ(after->isVisible(), afterShown) << seconds;
    };
    expect(0.4, true, false);
    EXPECT_NEAR(circle(), 0.4, 0.05);
    expect(0.75, true, false);
    EXPECT_LT(circle(), 0.001) << "the circle hides the change of scenes";
    expect(0.1, false, true);
    expect(0.35, false, true);
    EXPECT_NEAR(circle(), 0.4, 0.05);
    EXPECT_TRUE(director().isInTransition());
    expect(0.45, false, true);
    EXPECT_FALSE(director().isInTransition());
    EXPECT_EQ(director().runningScene(), after.get());
}

TEST_F(Effects, LeavesFallEveryFiveSecondsAndWhenTheDeviceIsShaken) {
    const ref<LeafLayer> leaves = show(LeafLayer::create(3));
    const auto count = [&] { return leaves->children().size(); };
    wait(4.9);
    EXPECT_EQ(count(), 0u);
    wait(0.2);
    ASSERT_EQ(count(), 1u);
    // Holding the leaf keeps it alive after the layer has removed it, so that its missing parent
    // can be noticed.
    const ref<Node> leaf = leaves->children()[0];
    EXPECT_TRUE(leaf->shownPicture().ends_with("home_fluttering_3.png"));
    const Vec2 start = leaf->position();
    const float turn = leaf->rotation();
    wait(2.8);
    EXPECT_GT((leaf->position() - start).length(), 100);
    EXPECT_GT(leaf->rotation(), turn + 60);
    EXPECT_TRUE(until([&] { return !leaf->parent(); })) << "it goes at the end of its path";

    const ref<LeafLayer> shaken = show(LeafLayer::create(2));
    struct Case {
        Tilt tilt;
        double seconds;
        size_t newLeaves;
    };
    // The cases run on one layer and build on each other: the tilt of the second lasts into the
    // third, where it brings another leaf. Together they take 0.35 s, so the leaf due every five
    // seconds cannot mix in.
    for (const Case& each :
         {Case{{-2, -2, -2}, 0.2, 0}, Case{{0, 0, 1.6f}, 0.05, 1}, Case{{0, 0, 1.6f}, 0.1, 1}}) {
        const size_t before = shaken->children().size();
        setTilt(each.tilt);
        wait(each.seconds);
        EXPECT_EQ(shaken->children().size() - before, each.newLeaves)
            << each.tilt.z << " for " << each.seconds;
    }
}

}  // namespace
}  // namespace dov
