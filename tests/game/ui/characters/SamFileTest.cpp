/*
 * Checks the reader of .sam files against bytes that the tests put together field by field. One
 * test follows pieces to their places on the stage, one follows what stays or leaves from frame to
 * frame, and one makes sure that malformed data is refused with the right reason. A frame starts
 * with flags that say which parts follow, in the order removals, additions, moves and section
 * name. Pieces carry over into the next frame, so a frame lists only changes.
 */
#include "game/ui/characters/SamFile.h"

#include <gtest/gtest.h>

#include <cmath>
#include <functional>

#include "tests/game/ui/characters/SamBytes.h"

namespace dov {
namespace {

// The value 1 in the 16.16 fixed-point numbers of a matrix. The matrix of a picture has a further
// factor of 20, and positions count in twentieths of a pixel.
constexpr int one = 65536;
enum { removals = 1, additions = 2, moves = 4, section = 8 };
// These share 16 bits with the number of the moved piece. A turn or a matrix comes before the
// position and a colour after it; isFar widens the position to 32 bits.
enum { isFar = 0x800, hasMatrix = 0x1000, hasColor = 0x2000, hasTurn = 0x4000 };

SamFile read(const SamBytes& file) {
    SamFile sam;
    std::string fault;
    EXPECT_TRUE(sam.read(file.bytes, fault)) << fault;
    return sam;
}

// Follows the picture's own lower left and upper right corners, not the bounds of the result, so a
// turn or a mirroring shows in the order of the points. The tolerance covers the rounded angle.
void expectCorners(const SamFile& sam, const CutoutAnimObject& piece, Vec2 lower, Vec2 upper) {
    const Size size = sam.images[piece.image].size;
    const Vec2 a = piece.place * Vec2{0, 0};
    const Vec2 b = piece.place * Vec2{size.width, size.height};
    EXPECT_LT((a - lower).length(), 0.05f) << a.x << ", " << a.y;
    EXPECT_LT((b - upper).length(), 0.05f) << b.x << ", " << b.y;
}

TEST(SamFile, PlacesPiecesOnTheStage) {
    SamBytes file = SamBytes::header(24, 200, 100, 2);
    file.picture("arm.png", 30, 10);
    // This picture has a transformation of its own: twice as wide, 5 pixels to the right and 1 up.
    // Its 20 by 40 pixels thus cover x 5 to 45 and y 61 to 101, even if the piece itself is moved
    // by 0.
    file.text("leg").i16(20).i16(40).i32(2 * one * 20).i32(0).i32(0).i32(one * 20).i16(5 * 20).i16(-20);
    file.i16(1).u8(additions | moves).u8(5);
    // Only piece 5 uses the second picture. Piece 4 is added but not moved, so it must appear in
    // the upper left corner of the stage.
    for (int number = 1; number <= 5; ++number) file.i16(number).u8(number == 5 ? 1 : 0);
    file.u8(4);
    file.i16(1).i16(50 * 20).i16(20 * 20);                                               // moved only
    // The angle is in thousandths of a radian, and 1.571 is a quarter of a turn.
    file.i16(2 | hasTurn).i16(1571).i16(50 * 20).i16(20 * 20);                           // a quarter turn
    file.i16(3 | hasMatrix | isFar).i32(2 * one).i32(0).i32(0).i32(-one).i32(0).i32(0);  // wide, upside down
    file.i16(5 | hasColor).i16(0).i16(0).u8(1).u8(2).u8(3).u8(4);

    const SamFile sam = read(file);
    EXPECT_EQ(sam.stage, (Size{200, 100}));
    ASSERT_EQ(sam.frameCount(), 1);
    ASSERT_EQ(sam.frame(0).size(), 5u);
    // y counts downwards in the file and upwards in the game.
    expectCorners(sam, sam.frame(0)[0], {50, 70}, {80, 80});
    // The side of 30 pixels now stands upright, from y 80 to 110.
    expectCorners(sam, sam.frame(0)[1], {60, 80}, {50, 110});
    expectCorners(sam, sam.frame(0)[2], {0, 110}, {60, 100});
    expectCorners(sam, sam.frame(0)[3], {0, 90}, {30, 100});
    expectCorners(sam, sam.frame(0)[4], {5, 61}, {45, 101});
    EXPECT_EQ(sam.frame(0)[4].color, (Color{1, 2, 3, 4}));
}

TEST(SamFile, KeepsWhatStaysOnTheStage) {
    SamBytes file = SamBytes::header(24, 100, 100, 2);
    file.picture("a.png", 10, 10).picture("b.png", 10, 10).i16(5);
    // Piece 7 is added before piece 3, yet a frame must list its pieces in the order of their
    // numbers.
    file.u8(additions | moves | section).u8(2).i16(7).u8(0).i16(3).u8(1);
    file.u8(1).i16(7 | hasColor).i16(20).i16(0).u8(9).u8(9).u8(9).u8(9).text("wait");
    file.u8(0);
    file.u8(additions).u8(1).i16(7).u8(1);  // another picture: same place, default colour
    // Number 99 was never on the stage; removing it must do no harm.
    file.u8(removals | section).u8(2).i16(3).i16(99).text("run");
    file.u8(0);

    const SamFile sam = read(file);
    const auto numbers = [&](int frame) {
        std::vector<int> all;
        for (const CutoutAnimObject& piece : sam.frame(frame)) all.push_back(piece.number);
        return all;
    };
    EXPECT_EQ(numbers(0), (std::vector<int>{3, 7}));
    EXPECT_EQ(numbers(2), (std::vector<int>{3, 7}));
    EXPECT_EQ(numbers(4), std::vector<int>{7});
    const CutoutAnimObject& before = sam.frame(1)[1];
    const CutoutAnimObject& after = sam.frame(2)[1];
    EXPECT_EQ(before.color, (Color{9, 9, 9, 9}));
    EXPECT_EQ(after.color, Color());
    EXPECT_EQ(after.place.tx, before.place.tx);

    // next is an index into the pieces of the whole file and leads to the same piece one frame
    // later, for the movement in between.
    EXPECT_EQ(sam.frame(0)[1].next, &before - sam.pieces.data());
    EXPECT_EQ(before.next, CutoutAnimObject::none) << "no interpolation between different pictures";
    EXPECT_EQ(sam.frame(2)[0].next, CutoutAnimObject::none) << "it left the stage";
    EXPECT_EQ(sam.frame(4)[0].next, CutoutAnimObject::none) << "nothing follows the last frame";

    ASSERT_EQ(sam.sections.size(), 2u);
    // A section lasts until the frame before the next name, the last one until the end of the
    // file. Names are compared with their case.
    EXPECT_EQ(sam.section("wait")->last, 2);
    EXPECT_EQ(sam.section("run")->first, 3);
    EXPECT_EQ(sam.section("run")->last, 4);
    EXPECT_EQ(sam.section("Run"), nullptr);
}

// Each file has a single fault and the whole reason is compared, so the checks must come in an
// order that finds this fault first. The file with the other version, for example, ends right
// after it.
TEST(SamFile, RefusesWhatIsMalformed) {
    const auto withPicture = [] { return SamBytes::header(24, 10, 10, 1).picture("a.png", 5, 5).i16(1); };
    struct Case {
        const char* reason;
        SamBytes file;
    };
    SamBytes otherVersion;
    otherVersion.i32(0x2E53414D).i32(2);
    // About 36 kB that would unfold to some 33 million pieces: 1000 of them are added in the first
    // four frames and stay for the rest of the 32767. A count is one byte, so they are spread over
    // frames of 250.
    SamBytes endless = SamBytes::header(24, 10, 10, 1).picture("a.png", 5, 5).i16(32767);
    for (int frame = 0; frame < 32767; ++frame) {
        endless.u8(frame < 4 ? additions : 0);
        if (frame >= 4) continue;
        endless.u8(250);
        for (int i = 0; i < 250; ++i) endless.i16(frame * 250 + i).u8(0);
    }
    const Case cases[] = {
        {"it is no animation", SamBytes().i32(1).i32(1)},
        {"its version is unknown", otherVersion},
        {"its frame rate is 0", SamBytes::header(0, 10, 10, 0).i16(1).u8(0)},
        {"it has no stage", SamBytes::header(24, 10, -10, 0).i16(1).u8(0)},
        {"its number of pictures is negative", SamBytes::header(24, 10, 10, -1)},
        {"a picture has no size", SamBytes::header(24, 10, 10, 1).picture("a.png", 0, 5)},
        {"it has no frames", SamBytes::header(24, 10, 10, 0).i16(0)},
        {"a piece has an unknown picture", withPicture().u8(additions).u8(1).i16(1).u8(1)},
        {"something moves that is not on the stage", withPicture().u8(moves).u8(1).i16(1).i16(0).i16(0)},
        {"it ends too early", withPicture().u8(section).i16(5)},
        {"it goes on after the last frame", withPicture().u8(0).u8(0)},
        {"it is too large", endless},
    };
    for (const Case& each : cases) {
        SamFile sam;
        std::string fault;
        EXPECT_FALSE(sam.read(each.file.bytes, fault)) << each.reason;
        EXPECT_EQ(fault, each.reason);
    }
    // A file that is cut off anywhere must be rejected.
    const std::string whole = SamBytes::empty(24, {{"wait", 3}, {"run", 2}});
    // Includes the empty file and cuts in the middle of a number or a name.
    for (size_t length = 0; length < whole.size(); ++length) {
        SamFile sam;
        std::string fault;
        EXPECT_FALSE(sam.read(whole.substr(0, length), fault)) << length;
    }
}

}  // namespace
}  // namespace dov
