#include "tools/assetc/animations/Animation.h"

#include <cmath>
#include <map>
#include <numbers>

#include "tools/assetc/pictures/FrameSheet.h"

namespace dov {

namespace {

constexpr int twips = 20;
constexpr int fixedOne = 65536;

class Bytes {
  public:
    template <typename Number>
    void put(double value) {
        const double whole = std::round(value);
        if (whole < static_cast<double>(std::numeric_limits<Number>::min()) ||
            whole > static_cast<double>(std::numeric_limits<Number>::max()))
            throw Fault({}, "the animation holds a number that its file has no room for");
        const auto number = static_cast<Number>(whole);
        for (size_t i = 0; i < sizeof(Number); i++)
            text += static_cast<char>(static_cast<uint64_t>(number) >> (8 * i) & 255);
    }
    void put(const std::string& name) {
        put<int16_t>(static_cast<double>(name.size()));
        text += name;
    }
    void putMatrix(const Pose& pose, int one) {
        put<int32_t>(pose.a * one);
        put<int32_t>(-pose.c * one);
        put<int32_t>(-pose.b * one);
        put<int32_t>(pose.d * one);
    }

    std::string text;
};

/// Writes a frame as what changed since the one before.
class FrameWriter {
  public:
    explicit FrameWriter(Bytes& bytes) : bytes(bytes) {}

    void write(const std::vector<Animation::Piece>& pieces, int firstNumber, const std::string& section) {
        std::map<int, Animation::Piece> now;
        for (Animation::Piece piece : pieces) {
            piece.number += firstNumber;
            if (!now.emplace(piece.number, piece).second)
                throw Fault({}, "two pieces of section " + section + " share a number");
        }
        std::vector<int> removed;
        std::vector<const Animation::Piece*> added, moved;
        for (const auto& [number, piece] : stage)
            if (!now.contains(number)) removed.push_back(number);
        for (const int number : removed) stage.erase(number);
        for (const auto& [number, piece] : now) {
            const auto [before, isNew] =
                stage.try_emplace(number, Animation::Piece{number, piece.picture, {}});
            if (isNew || before->second.picture != piece.picture) {
                added.push_back(&piece);
                before->second.pose.colour = Pose().colour;
            }
            if (before->second.pose != piece.pose) moved.push_back(&piece);
            before->second = piece;
        }

        bytes.put<uint8_t>((removed.empty() ? 0 : 1) | (added.empty() ? 0 : 2) | (moved.empty() ? 0 : 4) |
                           (section.empty() ? 0 : 8));
        if (!removed.empty()) bytes.put<uint8_t>(static_cast<double>(removed.size()));
        for (const int number : removed) bytes.put<int16_t>(number);
        if (!added.empty()) bytes.put<uint8_t>(static_cast<double>(added.size()));
        for (const auto* piece : added) {
            bytes.put<int16_t>(piece->number);
            bytes.put<uint8_t>(piece->picture);
        }
        if (!moved.empty()) bytes.put<uint8_t>(static_cast<double>(moved.size()));
        for (const auto* piece : moved) {
            constexpr int hasMatrix = 0x1000, isFar = 0x0800, hasColour = 0x2000;
            bytes.put<uint16_t>(piece->number | hasMatrix | isFar | hasColour);
            bytes.putMatrix(piece->pose, fixedOne);
            bytes.put<int32_t>(piece->pose.x * twips);
            bytes.put<int32_t>(piece->pose.y * twips);
            for (const int part : piece->pose.colour) bytes.put<uint8_t>(part);
        }
        if (!section.empty()) bytes.put(section);
    }

  private:
    Bytes& bytes;
    std::map<int, Animation::Piece> stage;
};

}  // namespace

Pose Pose::around(double fromX, double fromY, double toX, double toY, double turn, double scaleX,
                  double scaleY) {
    const double angle = turn * std::numbers::pi / 180;
    Pose pose;
    pose.a = std::cos(angle) * scaleX;
    pose.b = std::sin(angle) * scaleX;
    pose.c = -std::sin(angle) * scaleY;
    pose.d = std::cos(angle) * scaleY;
    pose.x = toX - pose.a * fromX - pose.c * fromY;
    pose.y = toY - pose.b * fromX - pose.d * fromY;
    return pose;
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
        const std::string file = name + "_" + picture.name + ".png";
        frames.push_back({file, picture.image});
        bytes.put(file);
        bytes.put<int16_t>(picture.image.size().width);
        bytes.put<int16_t>(picture.image.size().height);
        bytes.putMatrix({}, fixedOne * twips);
        bytes.put<int16_t>(0);
        bytes.put<int16_t>(0);
    }

    size_t count = 0;
    for (const Section& section : sections) count += section.frames.size();
    bytes.put<int16_t>(static_cast<double>(count));
    FrameWriter writer(bytes);
    // The player glides from each frame to the next even across the end of a section, unless the pieces there
    // carry other numbers.
    constexpr int apart = 512;
    int firstNumber = 0;
    for (const Section& section : sections) {
        for (const auto& frame : section.frames)
            writer.write(frame, firstNumber, &frame == &section.frames.front() ? section.name : "");
        firstNumber = apart - firstNumber;
    }
    const FrameSheet sheet(std::move(frames));
    return {bytes.text, sheet.plist(name + ".png"), sheet.png()};
}

}  // namespace dov
