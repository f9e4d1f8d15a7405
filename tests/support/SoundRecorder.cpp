#include "tests/support/SoundRecorder.h"

#include <SDL_mixer.h>
#include <fcntl.h>
#include <sys/ioctl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <thread>

#include "engine/audio/Audio.h"

namespace dov {

SoundRecorder::SoundRecorder() {
    const std::string path = folder.path + "loudspeaker";
    mkfifo(path.c_str(), 0600);
    pipe = open(path.c_str(), O_RDONLY | O_NONBLOCK);  // doesn't wait for the mixer to open its end
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", path.c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "0", 1);
    audio::open(false);
    fcntl(pipe, F_SETFL, 0);
    // Waits until the pipe is full and the mixer blocks, so that sounds played next begin together.
    for (int filled = 0; Mix_QuerySpec(nullptr, nullptr, nullptr) && filled < fcntl(pipe, F_GETPIPE_SZ);) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        ioctl(pipe, FIONREAD, &filled);
    }
}

SoundRecorder::~SoundRecorder() {
    // The mixer's thread can't end while it blocks on a full pipe.
    std::thread drain([this] {
        char bytes[4096];
        while (read(pipe, bytes, sizeof bytes) > 0) {
        }
    });
    audio::close();
    drain.join();
    close(pipe);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
}

std::vector<float> SoundRecorder::readFrames(size_t count) {
    std::vector<float> both(2 * count);
    const size_t size = both.size() * sizeof(float);
    for (size_t done = 0; done < size;) {
        const ssize_t got = read(pipe, reinterpret_cast<char*>(both.data()) + done, size - done);
        if (got <= 0) throw std::runtime_error("The mixer has not been opened");
        done += static_cast<size_t>(got);
    }
    std::vector<float> left(count);
    for (size_t i = 0; i < count; ++i) left[i] = both[2 * i];
    return left;
}

std::vector<float> SoundRecorder::record(double seconds) {
    const auto count = static_cast<size_t>(seconds * framesPerSecond);
    // The pipe still holds a fifth of a second from before the sound was played.
    std::vector<float> heard = readFrames(framesPerSecond);
    heard.erase(heard.begin(), std::ranges::find_if(heard, [](float sample) { return sample != 0; }));
    if (heard.size() < count) {
        const std::vector<float> rest = readFrames(count - heard.size());
        heard.insert(heard.end(), rest.begin(), rest.end());
    }
    heard.resize(count);
    return heard;
}

}  // namespace dov
