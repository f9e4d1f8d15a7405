#include <cstddef>
#include <cstdint>

#include "game/ui/characters/SamFile.h"

/// Reads any bytes as a character animation. If they are valid, also reads the frames of its sections.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    dov::SamFile sam;
    std::string fault;
    if (!sam.read({reinterpret_cast<const char*>(data), size}, fault)) return 0;
    volatile float sum = 0;
    for (const dov::CutoutAnimLabel& section : sam.sections) {
        for (int frame = section.first; frame <= section.last; ++frame) {
            for (const auto& piece : sam.frame(frame)) {
                sum = sum + piece.place.tx + sam.images.at(piece.image).size.width;
                if (piece.next != dov::CutoutAnimObject::none) sum = sum + sam.pieces.at(piece.next).place.tx;
            }
        }
    }
    return 0;
}
