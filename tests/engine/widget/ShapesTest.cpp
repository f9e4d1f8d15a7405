
/*
 * Checks gauges, masks, saved pictures and particles in a running game. Most of the behaviour
 * depends on time, so the tests let frames or seconds pass and look at the state in between.
 * Saving reports through a callback some frames later, and the tests compare the path it gives and
 * the size of the file written. Particles are read from plist files, one of them from the source
 * tree and others written by the tests.
 */
#include <cmath>
#include <filesystem>

#include "engine/io/Files.h"
#include "engine/widget/Gauge.h"
#include "engine/widget/MaskNode.h"
#include "engine/widget/Particles.h"
#include "engine/widget/RenderTarget.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class ShapesTest : public GameTest {};

TEST_F(ShapesTest, GaugesStayWithinTheirPicture) {
    const ref<Gauge> gauge = Gauge::create("images/cooking_gauge.png");
    // Values outside 0 to 100 go to the nearer end. NaN fails every comparison with a limit, so it
    // needs its own result, 0.
    const struct {
        float set, shown;
    } cases[] = {{42.5f, 42.5f}, {-3, 0}, {130, 100}, {INFINITY, 100}, {NAN, 0}};
    for (const auto& c : cases) {
        gauge->setPercent(c.set);
        EXPECT_EQ(gauge->percent(), c.shown) << c.set;
    }

    show(gauge);
    gauge->run(tween(1, 20, 80, [&](float percent) { gauge->setPercent(percent); }));
    wait(0.5);
    // Half of the way from 20 to 80 is 50. The tolerance of 1.1 covers less than 0.02 seconds at
    // 60 percent per second.
    EXPECT_NEAR(gauge->percent(), 50, 1.1f);
    wait(0.6);
    EXPECT_EQ(gauge->percent(), 80);
}

TEST_F(ShapesTest, AMasksStencilLivesWithIt) {
    const ref<Node> stencil = Node::create();
    const ref<MaskNode> mask = MaskNode::create(stencil);
    stencil->run(scaleTo(0.5f, 3));
    wait(1);
    // The stencil belongs to a mask that is in no scene yet, so its action waits instead of
    // running.
    EXPECT_EQ(stencil->scale(), 1);
    show(mask);
    wait(1);
    EXPECT_EQ(stencil->scale(), 3);
    mask->removeFromParent();
    // The stencil stops with its mask, although it was never added to the scene by itself.
    EXPECT_FALSE(stencil->isRunning());
}

TEST_F(ShapesTest, PicturesAreSavedInALaterFrame) {
    std::string answer;
    // Keeps the path of a picture that was saved, or a word that can't be mistaken for one.
    const auto listen = [&](bool good, const std::string& path) { answer = good ? path : "failed"; };
    const auto savedSize = [&] {
        int width = 0;
        int height = 0;
        Pixels::readPngSize(files::read(answer), width, height);
        return Size(static_cast<float>(width), static_cast<float>(height));
    };
    const ref<RenderTarget> target = RenderTarget::create(30, 20);
    target->draw(*Node::create());
    target->save("share.png", listen);
    // `save` returns before the file is reported, so the callback must not have run yet.
    EXPECT_EQ(answer, "");
    frame(2);
    EXPECT_EQ(answer, folder() + "share.png");
    EXPECT_EQ(savedSize(), Size(30, 20));

    captureScreen("screen.png", listen);
    frame(3);
    EXPECT_EQ(answer, folder() + "screen.png");
    EXPECT_EQ(savedSize(), director().visibleSize());

    // The folder doesn't exist, so the file can't be written, and the callback must still come to
    // say so.
    captureScreen("no/such/folder.png", listen);
    frame(3);
    EXPECT_EQ(answer, "failed");
}

class ParticlesTest : public GameTest {
  protected:
    // Writes a plist with a picture and the given keys, leaving all other settings to their
    // defaults. Each call replaces the file of the one before.
    std::string write(const std::string& keys) {
        files::write(folder() + "own.plist",
                     "<plist><dict><key>picture</key><string>images/common_effect_smoke.png</string>" + keys +
                         "</dict></plist>");
        return folder() + "own.plist";
    }
    // Resolved against the working directory, so the tests have to start in the folder that
    // contains `tests`.
    const std::string sample = std::filesystem::absolute("tests/engine/widget/puff.plist");
};

TEST_F(ParticlesTest, EndByThemselves) {
    const ref<Particles> puff = show(Particles::create(sample));
    wait(0.5);
    EXPECT_NEAR(puff->count(), 10, 1);
    wait(0.5);  // the last particle starts after half a second and lives for a second at most
    EXPECT_NE(puff->parent(), nullptr);
    wait(0.6);
    EXPECT_EQ(puff->parent(), nullptr);

    // No duration is given, so the particles never end. With a life of half a second, about five
    // at a time fit ten new ones a second.
    const ref<Particles> endless = show(Particles::create(write("<key>life</key><real>0.5</real>")));
    wait(10);
    EXPECT_NEAR(endless->count(), 5, 1);
}

TEST_F(ParticlesTest, BearBrokenFiles) {
    expectError("missing.plist");
    EXPECT_EQ(Particles::create("missing.plist").get(), nullptr);
    // The first 200 bytes break off inside the plist, so there is a file to read but no complete
    // document in it.
    files::write(folder() + "torn.plist", files::read(sample).substr(0, 200));
    expectError("torn.plist");
    EXPECT_EQ(Particles::create(folder() + "torn.plist").get(), nullptr);

    // Neither a vast rate nor a negative life may flood the scene: the number of particles stays
    // at 1000 or below.
    const std::string keys = "<key>rate</key><real>1e30</real><key>life</key><integer>-5</integer>";
    const ref<Particles> wild = show(Particles::create(write(keys)));
    frame(10);
    EXPECT_LE(wild->count(), 1000);
}

}  // namespace
}  // namespace dov
