/*
 * Parses a binary animation into complete frames that can be drawn without replaying the file. The
 * file stores only changes, so the reader keeps the current stage in onStage, applies each frame's
 * blocks to it and copies the result to the flat list of pieces. Once two neighbouring frames
 * exist, their pieces are linked for interpolation. Any broken demand throws a Fault, which
 * SamFile::read turns into false and a reason.
 */
#include "game/ui/characters/SamFile.h"

#include <cmath>
#include <map>
#include <type_traits>

namespace dov {
namespace {

constexpr uint32_t magic = 0x2E53414D;
constexpr float twips = 20;
constexpr float fixedOne = 65536;
constexpr size_t mostPieces = 500'000;  // a small file can describe more than fits into memory

// Leaves the nested read functions at once, so they need no error results of their own.
struct Fault {
    std::string reason;
};

void demand(bool holds, const char* reason) {
    if (!holds) throw Fault{reason};
}

// Consumes the file from the front. It holds only a view, so the bytes must outlive it.
class Bytes {
  public:
    explicit Bytes(std::string_view file) : rest(file) {}

    template <class Number>
    Number number() {
        demand(rest.size() >= sizeof(Number), "it ends too early");
        // The lowest byte comes first: 34 12 in hexadecimal gives 0x1234. Collecting in an
        // unsigned type keeps shifts into the top bit well defined; FF FF read as int16_t then
        // becomes -1.
        std::make_unsigned_t<Number> value = 0;
        for (size_t i = 0; i < sizeof(Number); ++i)
            value |= static_cast<std::make_unsigned_t<Number>>(static_cast<uint8_t>(rest[i])) << (8 * i);
        rest.remove_prefix(sizeof(Number));
        return static_cast<Number>(value);
    }
    template <class Number>
    float fraction(float one) {
        return static_cast<float>(number<Number>()) / one;
    }
    std::string text() {
        // A negative length counts as 0 and gives an empty text.
        const size_t length = static_cast<size_t>(std::max<int>(0, number<int16_t>()));
        demand(rest.size() >= length, "it ends too early");
        std::string words(rest.substr(0, length));
        rest.remove_prefix(length);
        return words;
    }
    /// Reads a transform without its translation.
    CutoutAnimTransform matrix(float one) {
        // Each read consumes bytes, so these statements must stay in the order of the file: a, c,
        // b, d.
        CutoutAnimTransform m;
        m.a = fraction<int32_t>(one);
        m.c = -fraction<int32_t>(one);
        m.b = -fraction<int32_t>(one);
        m.d = fraction<int32_t>(one);
        return m;
    }
    bool atEnd() const { return rest.empty(); }

  private:
    std::string_view rest;
};

/// Flips the y axis of a space with that height: y points down in files, up in the game.
CutoutAnimTransform upsideDown(float height) { return {1, 0, 0, -1, 0, height}; }

class Reader {
  public:
    Reader(std::string_view bytes, SamFile& result) : file(bytes), sam(result) {}

    void read() {
        readHeader();
        const int images = file.number<int16_t>();
        demand(images >= 0, "its number of pictures is negative");
        for (int i = 0; i < images; ++i) readImage();
        const int frames = file.number<int16_t>();
        demand(frames > 0, "it has no frames");
        // This list has one entry more than there are frames. Frames with 3 and 2 pieces give 0,
        // 3, 5, so the second frame owns the pieces 3 and 4.
        sam.frameStarts.push_back(0);
        for (int frame = 0; frame < frames; ++frame) {
            readFrame(frame);
            keepFrame();
            // Linking lags one frame behind, because it needs the pieces of both frames.
            if (frame > 0) linkFrames(frame - 1);
        }
        demand(file.atEnd(), "it goes on after the last frame");
        // No later section closes the last one, so it runs to the final frame.
        if (!sam.sections.empty()) sam.sections.back().last = frames - 1;
    }

  private:
    /// A piece on the stage. It keeps its state until the file changes it.
    struct Thing {
        int image = 0;
        CutoutAnimTransform place;
        Color color;
    };

    void readHeader() {
        demand(file.number<uint32_t>() == magic, "it is no animation");
        demand(file.number<uint32_t>() == 1, "its version is unknown");
        sam.framesPerSecond = file.number<uint8_t>();
        demand(sam.framesPerSecond > 0, "its frame rate is 0");
        // These bytes must still be consumed, or the stage size would be read from the wrong
        // place.
        file.number<int32_t>();  // the stage's corner, not used
        file.number<int32_t>();
        // Lengths are stored in twentieths and cut to whole units: 8010 gives 400.5 and then 400.
        sam.stage.width = std::trunc(file.fraction<int32_t>(twips));
        sam.stage.height = std::trunc(file.fraction<int32_t>(twips));
        demand(sam.stage.width > 0 && sam.stage.height > 0, "it has no stage");
    }

    void readImage() {
        CutoutAnimImage image;
        image.name = file.text();
        image.size.width = file.number<int16_t>();
        image.size.height = file.number<int16_t>();
        demand(image.size.width > 0 && image.size.height > 0, "a picture has no size");
        // This matrix has an extra factor of 20: here 1310720 stands for 1, while in readMove
        // 65536 does.
        CutoutAnimTransform inPiece = file.matrix(fixedOne * twips);
        inPiece.tx = file.fraction<int16_t>(twips);
        inPiece.ty = file.fraction<int16_t>(twips);
        placeInPiece.push_back(inPiece * upsideDown(image.size.height));
        sam.images.push_back(std::move(image));
    }

    void readFrame(int frame) {
        // One bit for each block that follows. Blocks carry no byte length, so they must be read
        // in exactly this order. Removals come first, which lets a number be freed and used again
        // within one frame.
        enum { removals = 1, additions = 2, moves = 4, section = 8 };
        const int blocks = file.number<uint8_t>();
        if (blocks & removals) {
            for (int i = file.number<uint8_t>(); i > 0; --i) onStage.erase(file.number<int16_t>());
        }
        if (blocks & additions) {
            for (int i = file.number<uint8_t>(); i > 0; --i) readAddition();
        }
        if (blocks & moves) {
            for (int i = file.number<uint8_t>(); i > 0; --i) readMove();
        }
        if (blocks & section) {
            // A section ends just before the next one starts: starts at 0 and 12 in 30 frames give
            // 0 to 11 and 12 to 29.
            if (!sam.sections.empty()) sam.sections.back().last = frame - 1;
            sam.sections.push_back({file.text(), frame, frame});
        }
    }

    void readAddition() {
        constexpr int numberBits = 0x7FF;
        // Only the low 11 bits are the piece's number; the others are ignored. The entry is
        // created if the number is new.
        Thing& thing = onStage[file.number<int16_t>() & numberBits];
        thing.image = file.number<uint8_t>();
        thing.color = {};
        // keepFrame uses this index without a check of its own, so it must be validated here.
        demand(thing.image < static_cast<int>(sam.images.size()), "a piece has an unknown picture");
    }

    void readMove() {
        // The flags share a word with the number. 0x2805, for example, is piece 5 with a 32-bit
        // translation and a colour, but no matrix or turn.
        enum { numberBits = 0x3FF, isFar = 0x800, hasMatrix = 0x1000, hasColor = 0x2000, hasTurn = 0x4000 };
        const int word = file.number<uint16_t>();
        const auto found = onStage.find(word & numberBits);
        demand(found != onStage.end(), "something moves that is not on the stage");
        // A move replaces the whole transform; nothing is added to the earlier one. The colour, in
        // contrast, stays unless the word announces a new one.
        CutoutAnimTransform place;
        if (word & hasMatrix) {
            place = file.matrix(fixedOne);
        } else if (word & hasTurn) {
            // Angles are in thousandths of a radian: 1571 is about a quarter turn.
            const float radians = file.fraction<int16_t>(1000);
            place = {std::cos(radians), -std::sin(radians), std::sin(radians), std::cos(radians), 0, 0};
        }
        place.tx = word & isFar ? file.fraction<int32_t>(twips) : file.fraction<int16_t>(twips);
        place.ty = word & isFar ? file.fraction<int32_t>(twips) : file.fraction<int16_t>(twips);
        found->second.place = place;
        if (word & hasColor) {
            Color& color = found->second.color;
            for (uint8_t* part : {&color.r, &color.g, &color.b, &color.a}) *part = file.number<uint8_t>();
        }
    }

    void keepFrame() {
        // Checked before anything is appended, since every frame repeats all pieces on the stage,
        // even those that didn't change.
        demand(sam.pieces.size() + onStage.size() <= mostPieces, "it is too large");
        const CutoutAnimTransform stage = upsideDown(sam.stage.height);
        for (const auto& [number, thing] : onStage) {
            // Read from right to left: from the picture's box to the piece, to the stage, and to
            // the game's upward y axis.
            sam.pieces.push_back({stage * thing.place * placeInPiece[thing.image], thing.color,
                                  static_cast<uint16_t>(number), static_cast<uint16_t>(thing.image)});
        }
        sam.frameStarts.push_back(static_cast<int>(sam.pieces.size()));
    }

    /// Finds each piece in the next frame. Both frames are sorted by number, so one pass is enough.
    void linkFrames(int frame) {
        // If frame 0 holds the numbers 1, 2, 4 at indices 0 to 2 and frame 1 holds 2, 4 at 3 and
        // 4, then piece 1 gets no link, piece 2 links to 3 and piece 4 to 4.
        int next = sam.frameStarts[frame + 1];
        for (int i = sam.frameStarts[frame]; i < sam.frameStarts[frame + 1]; ++i) {
            CutoutAnimObject& piece = sam.pieces[i];
            while (next < sam.frameStarts[frame + 2] && sam.pieces[next].number < piece.number) ++next;
            // The next frame has no higher numbers, so the remaining pieces have no successor.
            if (next == sam.frameStarts[frame + 2]) return;
            // The picture must match too, or a piece would be blended towards the place of a
            // different picture.
            if (sam.pieces[next].number == piece.number && sam.pieces[next].image == piece.image)
                piece.next = next;
        }
    }

    Bytes file;
    SamFile& sam;
    // The transform from each picture's box to its piece.
    std::vector<CutoutAnimTransform> placeInPiece;
    // The map's order by number carries over to each frame's pieces, and linkFrames depends on it.
    std::map<int, Thing> onStage;
};

}  // namespace

// If names repeat, the first section wins. The pointer refers into `sections`, so it is valid only
// until the file is read again or destroyed.
const CutoutAnimLabel* SamFile::section(std::string_view name) const {
    for (const CutoutAnimLabel& each : sections) {
        if (each.name == name) return &each;
    }
    return nullptr;
}

bool SamFile::read(std::string_view bytes, std::string& fault) {
    *this = {};
    try {
        Reader(bytes, *this).read();
        return true;
    } catch (const Fault& found) {
        // After a failure the object may still hold what was read before the fault.
        fault = found.reason;
        return false;
    }
}

}  // namespace dov
