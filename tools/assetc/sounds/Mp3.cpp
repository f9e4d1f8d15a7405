#include "tools/assetc/sounds/Mp3.h"

#include <lame/lame.h>

#include <algorithm>
#include <span>
#include <string_view>

#include "tools/assetc/core/Report.h"

namespace dov {
namespace {

/// The encoder distorts both ends of its input, so a loop would click where it starts again. Therefore this
/// many samples from the loop's end are added before it, and as many from its start after it. Players are
/// told to skip them.
constexpr int overlap = 1152;

std::vector<float> withOverlap(const std::vector<float>& loop, int channels) {
    const int count = overlap * channels;
    std::vector<float> samples(loop.end() - count, loop.end());
    samples.insert(samples.end(), loop.begin(), loop.end());
    samples.insert(samples.end(), loop.begin(), loop.begin() + count);
    return samples;
}

unsigned crc16(std::span<const unsigned char> bytes) {
    unsigned crc = 0;
    for (const unsigned char byte : bytes) {
        crc ^= byte;
        for (int bit = 0; bit < 8; bit++) crc = crc & 1 ? crc >> 1 ^ 0xA001 : crc >> 1;
    }
    return crc;
}

/// Stores the numbers of samples to skip at the beginning and at the end in the encoder's tag, in twelve bits
/// each.
void skipOverlap(std::span<unsigned char> header) {
    constexpr size_t skipsInTag = 21, checksumInTag = 34;
    const auto tag = std::ranges::search(header, std::string_view("LAME")).begin();
    if (tag == header.end()) throw Fault({}, "the MP3 encoder has written no tag");
    const auto skips = tag + skipsInTag, checksum = tag + checksumInTag;
    const int both = (skips[0] << 16 | skips[1] << 8 | skips[2]) + (overlap << 12 | overlap);
    for (int i = 0; i < 3; i++) skips[i] = static_cast<unsigned char>(both >> (16 - 8 * i));
    const unsigned crc = crc16({header.begin(), checksum});
    checksum[0] = static_cast<unsigned char>(crc >> 8);
    checksum[1] = static_cast<unsigned char>(crc);
}

}  // namespace

std::string mp3(const Sound& sound) {
    const int channels = sound.isStereo ? 2 : 1;
    const bool overlaps = sound.isLoop && std::ssize(sound.samples) / channels >= overlap;
    const std::vector<float> samples = overlaps ? withOverlap(sound.samples, channels) : sound.samples;
    const int frames = static_cast<int>(samples.size()) / channels;
    lame_t encoder = lame_init();
    lame_set_in_samplerate(encoder, samplesPerSecond);
    lame_set_num_channels(encoder, channels);
    lame_set_mode(encoder, sound.isStereo ? JOINT_STEREO : MONO);
    lame_set_VBR(encoder, vbr_default);
    lame_set_VBR_quality(encoder, sound.isStereo ? 6 : 4);
    if (lame_init_params(encoder) < 0) throw Fault({}, "the MP3 encoder refuses its settings");

    std::vector<unsigned char> bytes(static_cast<size_t>(frames) * 2 + 20000);
    const int room = static_cast<int>(bytes.size());
    int size =
        sound.isStereo
            ? lame_encode_buffer_interleaved_ieee_float(encoder, samples.data(), frames, bytes.data(), room)
            : lame_encode_buffer_ieee_float(encoder, samples.data(), nullptr, frames, bytes.data(), room);
    if (size >= 0) size += lame_encode_flush(encoder, bytes.data() + size, room - size);
    // The first frame tells players the exact length, so that music loops without a gap.
    std::vector<unsigned char> header(5000);
    const size_t headerSize = lame_get_lametag_frame(encoder, header.data(), header.size());
    lame_close(encoder);
    if (size < 0) throw Fault({}, "the MP3 encoder failed");
    if (overlaps) skipOverlap(header);
    std::copy_n(header.begin(), std::min<size_t>(headerSize, static_cast<size_t>(size)), bytes.begin());
    return {bytes.begin(), bytes.begin() + size};
}

}  // namespace dov
