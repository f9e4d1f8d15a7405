/*
 * Turns a finished animation into the contents of three files: a binary description of the
 * movement, and a sheet of pictures with its index. In the binary file, a header and the list of
 * pictures come before the frames of all sections. One FrameWriter handles all these frames,
 * because it remembers what is on the stage and writes only the differences, so frames must reach
 * it in playing order. A number too large for its field throws a Fault and is not cut off.
 */
#include "tools/assetc/animations/Animation.h"

#include <cmath>
#include <map>
#include <numbers>
#include <set>

#include "tools/assetc/pictures/FrameSheet.h"

namespace dov {

namespace {

// Lengths are stored in twentieths of a point, so 100 points become 2000.
constexpr int twips = 20;
// The value 1.0 as a fixed-point number with 16 bits after the point.
constexpr int fixedOne = 65536;

class Bytes {
  public:
    template <typename Number>
    void put(double value) {
        // Rounding comes before the range check, so 32767.4 still fits into a signed 16-bit
        // number, while 32767.5 becomes 32768 and throws.
        const double whole = std::round(value);
        if (whole < static_cast<double>(std::numeric_limits<Number>::min()) ||
            whole > static_cast<double>(std::numeric_limits<Number>::max()))
            throw Fault({}, "the animation has a number that is too large for its file");
        const auto number = static_cast<Number>(whole);
        // The lowest byte goes first, whatever the byte order of the machine: 300 as a 16-bit
        // number becomes the bytes 44 and 1.
        for (size_t i = 0; i < sizeof(Number); i++)
            text += static_cast<char>(static_cast<uint64_t>(number) >> (8 * i) & 255);
    }
    // The length precedes the characters, and there is no terminator.
    void put(const std::string& name) {
        put<int16_t>(static_cast<double>(name.size()));
        text += name;
    }
    // The file has c before b, both with the opposite sign. A clockwise quarter turn (a = 0, b =
    // 1, c = -1, d = 0) is written as 0, 1, -1, 0, each times `one`.
    void putMatrix(const Pose& pose, int one) {
        put<int32_t>(pose.a * one);
        put<int32_t>(-pose.c * one);
        put<int32_t>(-pose.b * one);
        put<int32_t>(pose.d * one);
    }

    std::string text;
};

/// How the animation file stores a moved piece: values, and flags that describe their format.
struct Move {
    int flags = 0;
    std::string place;
    int opacity = 255;

    explicit Move(const Pose& pose) : opacity(static_cast<int>(std::lround(pose.fade * 255))) {
        enum { isFar = 0x0800, hasMatrix = 0x1000, hasTurn = 0x4000 };
        constexpr double same = 1e-4, fraction = 1000;
        Bytes bytes;
        // True for a plain rotation, including none at all. A mirrored or scaled pose fails one of
        // the tests and needs the full matrix.
        const bool isTurned = std::abs(pose.a - pose.d) < same && std::abs(pose.b + pose.c) < same &&
                              std::abs(std::hypot(pose.a, pose.b) - 1) < same;
        // In radians, with the sign reversed as in putMatrix: 30 degrees clockwise are stored as
        // -524 thousandths. A turn that would round to 0 is left out, and then neither flag is
        // set.
        const double turn = -std::atan2(pose.b, pose.a);
        if (!isTurned) {
            flags |= hasMatrix;
            bytes.putMatrix(pose, fixedOne);
        } else if (std::abs(turn) > 0.5 / fraction) {
            flags |= hasTurn;
            bytes.put<int16_t>(turn * fraction);
        }
        // 16 bits are enough below 32767 / 20 = 1638.35 points. If either coordinate is farther
        // out, both take 32 bits.
        if (std::max(std::abs(pose.x), std::abs(pose.y)) * twips < std::numeric_limits<int16_t>::max()) {
            bytes.put<int16_t>(pose.x * twips);
            bytes.put<int16_t>(pose.y * twips);
        } else {
            flags |= isFar;
            bytes.put<int32_t>(pose.x * twips);
            bytes.put<int32_t>(pose.y * twips);
        }
        place = std::move(bytes.text);
    }
};

/// Writes each frame as the changes since the previous one.
class FrameWriter {
  public:
    explicit FrameWriter(Bytes& bytes) : bytes(bytes) {}

    void write(const std::vector<Animation::Piece>& pieces, int firstNumber, const std::string& section) {
        Bytes removals, additions, moves;
        int removed = 0, added = 0, moved = 0;
        std::set<int> now;
        for (const Animation::Piece& piece : pieces) now.insert(piece.number + firstNumber);
        for (auto thing = stage.begin(); thing != stage.end();) {
            if (now.contains(thing->first)) {
                ++thing;
                continue;
            }
            removals.put<int16_t>(thing->first);
            removed++;
            thing = stage.erase(thing);
        }
        for (const Animation::Piece& piece : pieces) {
            const int number = piece.number + firstNumber;
            // A number that is not on the stage gets a new Thing, whose picture -1 differs from
            // any index, so the piece counts as added.
            Thing& thing = stage[number];
            // A changed picture is written as an addition under the same number, without a
            // removal.
            if (thing.picture != piece.picture) {
                additions.put<int16_t>(number);
                additions.put<uint8_t>(piece.picture);
                added++;
                thing.picture = piece.picture;
                // With the opacity back at 255, a piece that is still faded differs below and has
                // its colour written again.
                thing.opacity = 255;
            }
            const Move move(piece.pose);
            // This compares encoded bytes, so a shift too small to change a stored number writes
            // nothing. The flags -1 of a new Thing match no Move, so its first place is written.
            if (thing.flags == move.flags && thing.place == move.place && thing.opacity == move.opacity)
                continue;
            constexpr int hasColour = 0x2000;
            // True for a change in either direction: going back from 128 to 255 has to be written
            // too.
            const bool isFaded = thing.opacity != move.opacity;
            // The number shares these 16 bits with the flags, so it has to stay below 0x0800, the
            // lowest flag.
            moves.put<uint16_t>(number | move.flags | (isFaded ? hasColour : 0));
            moves.text += move.place;
            if (isFaded)
                for (const int part : {255, 255, 255, move.opacity}) moves.put<uint8_t>(part);
            moved++;
            thing = {piece.picture, move.flags, move.place, move.opacity};
        }

        // A frame that changes nothing and starts no named section consists of this one zero byte.
        bytes.put<uint8_t>((removed ? 1 : 0) | (added ? 2 : 0) | (moved ? 4 : 0) | (section.empty() ? 0 : 8));
        // The blocks follow in the order of their bits. An empty block has no count either, and
        // more than 255 entries in a block throw.
        for (const auto& [count, block] :
             {std::pair{removed, &removals}, {added, &additions}, {moved, &moves}}) {
            if (count == 0) continue;
            bytes.put<uint8_t>(count);
            bytes.text += block->text;
        }
        if (!section.empty()) bytes.put(section);
    }

  private:
    struct Thing {
        int picture = -1;
        int flags = -1;
        std::string place;
        int opacity = 255;
    };

    Bytes& bytes;
    std::map<int, Thing> stage;
};

}  // namespace

// The scale applies before the rotation: with a turn of 90 and a scaleX of 2, the point (1, 0)
// goes to (0, 2), which is downward.
Pose Pose::at(double x, double y, double turn, double scaleX, double scaleY) {
    const double angle = turn * std::numbers::pi / 180;
    return {std::cos(angle) * scaleX,
            std::sin(angle) * scaleX,
            -std::sin(angle) * scaleY,
            std::cos(angle) * scaleY,
            x,
            y};
}

// The offset of `other` passes through this matrix: a scale of 2 at x = 10 moves an inner offset
// of 3 to 2 · 3 + 10 = 16.
Pose Pose::operator*(const Pose& other) const {
    return {a * other.a + c * other.b, b * other.a + d * other.b,     a * other.c + c * other.d,
            b * other.c + d * other.d, a * other.x + c * other.y + x, b * other.x + d * other.y + y,
            fade * other.fade};
}

std::vector<std::string> Animation::files(const std::string& name) const {
    constexpr uint32_t magic = 0x2E53414D;
    Bytes bytes;
    bytes.put<uint32_t>(magic);
    bytes.put<uint32_t>(1);
    bytes.put<uint8_t>(framesPerSecond);
    for (const int edge : {0, 0, stage.width, stage.height}) bytes.put<int32_t>(edge * twips);

    std::vector<FrameSheet::Frame> frames;
    bytes.put<int16_t>(static_cast<double>(pictures.size()));
    for (const Picture& picture : pictures) {
        // The .sam file and the sheet must use the same name for a picture, so both take it from
        // here.
        const std::string file = name + "_" + picture.name + ".png";
        frames.push_back({file, picture.image});
        bytes.put(file);
        bytes.put<int16_t>(picture.image.size().width);
        bytes.put<int16_t>(picture.image.size().height);
        bytes.putMatrix({}, fixedOne * twips);
        bytes.put<int16_t>(0);
        bytes.put<int16_t>(0);
    }

    // The number of frames stands before the first frame, so it has to be added up in advance.
    size_t count = 0;
    for (const Section& section : sections) count += section.frames.size();
    bytes.put<int16_t>(static_cast<double>(count));
    FrameWriter writer(bytes);
    // The game interpolates between successive frames if their pieces have the same numbers, even across the
    // end of a section. So neighbouring sections use different numbers.
    constexpr int apart = 512;
    // Alternates between 0 and 512. Piece numbers have to stay below 512, or neighbouring sections
    // would share some.
    int firstNumber = 0;
    for (const Section& section : sections) {
        // Only the first frame of a section, recognised by its address, carries the section's
        // name.
        for (const auto& frame : section.frames)
            writer.write(frame, firstNumber, &frame == &section.frames.front() ? section.name : "");
        firstNumber = apart - firstNumber;
    }
    const FrameSheet sheet(std::move(frames));
    return {bytes.text, sheet.plist(name + ".png"), sheet.png()};
}

}  // namespace dov
