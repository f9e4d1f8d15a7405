#include "tools/assetc/sounds/Mp3.h"

#include <lame/lame.h>

#include <algorithm>

#include "tools/assetc/core/Report.h"

namespace dov {

std::string mp3(const Sound& sound) {
    const int channels = sound.isStereo ? 2 : 1;
    const int frames = static_cast<int>(sound.samples.size()) / channels;
    lame_t encoder = lame_init();
    lame_set_in_samplerate(encoder, samplesPerSecond);
    lame_set_num_channels(encoder, channels);
    lame_set_mode(encoder, sound.isStereo ? JOINT_STEREO : MONO);
    lame_set_VBR(encoder, vbr_default);
    lame_set_VBR_quality(encoder, sound.isStereo ? 6 : 4);
    if (lame_init_params(encoder) < 0) throw Fault({}, "the MP3 encoder refuses its settings");

    std::vector<unsigned char> bytes(static_cast<size_t>(frames) * 2 + 20000);
    const int room = static_cast<int>(bytes.size());
    int size = sound.isStereo ? lame_encode_buffer_interleaved_ieee_float(encoder, sound.samples.data(),
                                                                          frames, bytes.data(), room)
                              : lame_encode_buffer_ieee_float(encoder, sound.samples.data(), nullptr, frames,
                                                              bytes.data(), room);
    if (size >= 0) size += lame_encode_flush(encoder, bytes.data() + size, room - size);
    // The first frame tells players the exact length, so that music loops without a gap.
    std::vector<unsigned char> header(5000);
    const size_t headerSize = lame_get_lametag_frame(encoder, header.data(), header.size());
    lame_close(encoder);
    if (size < 0) throw Fault({}, "the MP3 encoder failed");
    std::copy_n(header.begin(), std::min<size_t>(headerSize, static_cast<size_t>(size)), bytes.begin());
    return {bytes.begin(), bytes.begin() + size};
}

}  // namespace dov
