/*
 * Checks how CutoutAnimNode turns time into animation frames, reports and drawn quads. Each test
 * builds its animation with SamBytes, starts it through play() and advances it through run(),
 * which numbers the frames of the game from 1. The fixture is itself the listener and stores each
 * report with that number, so the tests can name the exact frame in which something must happen.
 * The game runs at 60 frames per second, so an animation frame at 24 per second takes 2.5 steps.
 */
#include "game/ui/characters/CutoutAnimNode.h"

#include "engine/io/Files.h"
#include "tests/game/ui/characters/SamBytes.h"
#include "tests/support/Drawn.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class CutoutAnim : public GameTest, public CutoutAnimNodeListener {
  protected:
    void OnAnimSectionEnd(int id, const std::string& section) override {
        // The id given to create() comes back with each report.
        EXPECT_EQ(id, 5);
        ends.push_back({step, section});
    }
    void OnTimeEvent(int, const std::string&, int event) override { events.push_back({step, event}); }

    void play(const std::string& file, const char* section, bool loop) {
        files::write(folder() + "a.sam", file);
        node = CutoutAnimNode::create(folder() + "a.sam", 5, this);
        show(node);
        EXPECT_TRUE(node->PlaySection(section, loop));
    }
    void run(int count) {
        for (int i = 0; i < count; ++i) {
            // Counted before the frame runs, so that reports made during it carry its number.
            ++step;
            frame();
        }
    }
    bool canPlay(const std::string& file) {
        return CutoutAnimNode::create(folder() + file, 5, this).get() != nullptr;
    }

    ref<CutoutAnimNode> node;
    int step = 0;
    std::vector<std::pair<int, std::string>> ends;
    std::vector<std::pair<int, int>> events;
};

using Ends = std::vector<std::pair<int, std::string>>;

// The 5 frames of "run" have 4 steps of 2.5 game frames, so the end comes at 10. Without a loop
// the node stays on frame 14, counted through the whole file, and reports the end again every 3
// game frames, the first whole number that covers 2.5. Another section stops these reports.
TEST_F(CutoutAnim, ReportsTheEndOfASectionAgainAndAgainUntilAnotherPlays) {
    play(SamBytes::empty(24, {{"wait", 10}, {"run", 5}}), "run", false);
    run(16);
    EXPECT_EQ(ends, (Ends{{10, "run"}, {13, "run"}, {16, "run"}}));
    EXPECT_EQ(node->GetCurFrame(), 14);
    node->PlaySection("wait", false);
    run(4);
    EXPECT_EQ(ends.size(), 3u);
    EXPECT_EQ(node->GetCurFrame(), 1);
}

// At 30 frames per second the 5 steps of "hop" take 10 game frames, and at the end the first frame
// is shown at once instead of the last. A single frame has no step to the next, so it counts as
// one frame long and ends every 2 game frames.
TEST_F(CutoutAnim, StartsALoopAnewInTheFrameOfItsEnd) {
    play(SamBytes::empty(30, {{"hop", 6}, {"still", 1}}), "hop", true);
    run(20);
    EXPECT_EQ(ends, (Ends{{10, "hop"}, {20, "hop"}}));
    EXPECT_EQ(node->GetCurFrame(), 0);
    node->PlaySection("still", true);  // lasts a single frame
    run(4);
    EXPECT_EQ(ends.size(), 4u);
}

// Moments are fractions of the section: 0.35 of its 10 steps is 3.5. The second start is at 5 and
// the pause lasts until 10, so the fourth step falls on 14 and reports event 1. At double speed 16
// reaches step 8, past 7.5, and 17 reaches the end. Event 3 was removed, and "fly" does not exist.
TEST_F(CutoutAnim, WaitsRunsFasterAndReportsMoments) {
    play(SamBytes::empty(60, {{"hop", 11}}), "hop", false);
    node->registerTimeEvent("hop", 0.35f, 1);
    node->registerTimeEvent("hop", 0.75f, 2);
    node->registerTimeEvent("hop", 0.9f, 3);
    node->registerTimeEvent("fly", 0, 4);
    node->removeTimeEvent("hop", 3);
    run(5);
    EXPECT_TRUE(events.empty()) << "time events apply from the next start on";
    node->PlaySection("hop", false);
    node->Pause();
    run(5);
    node->Resume();
    run(4);
    node->setSpeedFactor(2);
    run(3);
    EXPECT_EQ(events, (std::vector<std::pair<int, int>>{{14, 1}, {16, 2}}));
    EXPECT_EQ(ends, (Ends{{17, "hop"}}));
}

// The piece slides 40 pixels to the right within one animation frame, which is two game frames,
// while its green goes from 255 to 155. Halfway it is at 20 with green 205. The node's opacity
// sets the alpha.
TEST_F(CutoutAnim, DrawsPiecesBetweenTheirFrames) {
    files::write(folder() + "a.png", Pixels{10, 20, std::vector<uint8_t>(800, 255)}.encodePng());
    SamBytes file = SamBytes::header(30, 100, 100, 1).picture("a", 10, 20).i16(2);  // the game adds ".png"
    file.u8(2 | 4 | 8).u8(1).i16(1).u8(0).u8(1).i16(1).i16(0).i16(0).text("slide");
    file.u8(4).u8(1).i16(1 | 0x2000).i16(40 * 20).i16(0).u8(255).u8(155).u8(255).u8(255);
    play(file.bytes, "slide", true);
    node->setAnchor({0, 0});
    node->setPosition(200, 300);
    node->setOpacity(128);
    run(1);  // half a frame of the animation

    ASSERT_EQ(drawn(*node).size(), 1u);
    EXPECT_EQ(drawn(*node)[0].box, Rect(220, 380, 10, 20));
    EXPECT_EQ(drawn(*node)[0].color, Canvas::pack({255, 205, 255, 128}));

    node->setFlipX(true);
    node->setColorChangeEnabled(true);
    node->setColor({10, 20, 30});
    // The left edge at 20 becomes 100 - 20 = 80, and the negative width mirrors the picture. The
    // node's colour replaces that of the animation instead of tinting it.
    EXPECT_EQ(drawn(*node)[0].box, Rect(280, 380, -10, 20)) << "mirrored within the stage";
    EXPECT_EQ(drawn(*node)[0].color, Canvas::pack({10, 20, 30, 128}));

    node->setFlipX(false);
    node->setSpeedFactor(0.5f);
    run(1);
    EXPECT_NEAR(drawn(*node)[0].box.x, 230, 0.01) << "three quarters of the way";

    EXPECT_FALSE(node->PlaySection("fly", true));
    EXPECT_TRUE(drawn(*node).empty());
}

TEST_F(CutoutAnim, ShowsAnotherPictureInPlaceOfOne) {
    files::write(folder() + "hat.png", Pixels{10, 10, std::vector<uint8_t>(400, 255)}.encodePng());
    files::write(folder() + "crown.png", Pixels{20, 30, std::vector<uint8_t>(2400, 255)}.encodePng());
    SamBytes file = SamBytes::header(30, 100, 100, 1).picture("hat.png", 10, 10).i16(1);
    file.u8(2 | 8).u8(1).i16(1).u8(0).text("wait");
    play(file.bytes, "wait", true);
    node->setAnchor({0, 0});
    node->replaceSprite("hat.png", folder() + "crown.png");
    // The centre of the hat is at (5, 95), so a crown of 20 by 30 starts at (5 - 10, 95 - 15).
    EXPECT_EQ(drawn(*node)[0].box, Rect(-5, 80, 20, 30)) << "the new picture must have the same centre";
    node->resumeSprite("hat.png");
    EXPECT_EQ(drawn(*node)[0].box, Rect(0, 90, 10, 10));
}

TEST_F(CutoutAnim, ReadsAFileOnceAndRefusesABrokenOne) {
    play(SamBytes::empty(24, {{"wait", 2}}), "wait", true);
    // The animation is already loaded, so the changed file must not matter.
    files::write(folder() + "a.sam", "broken meanwhile");
    EXPECT_TRUE(canPlay("a.sam"));

    files::write(folder() + "b.sam", "broken");
    expectError("b.sam: it is no animation");
    expectError("c.sam: it is missing");
    EXPECT_FALSE(canPlay("b.sam"));
    EXPECT_FALSE(canPlay("c.sam"));
}

}  // namespace
}  // namespace dov
