/*
 * Plays generated wave files through SDL's dummy driver and checks the bookkeeping of sounds:
 * which ids still play, how often a file was played and what is logged. The fixture writes the
 * files into a temporary pack, each test opens the audio itself, muted or not, and the destructor
 * closes it. The second argument of play() marks music, of which one piece sounds at a time, while
 * effects overlap.
 */
#include "engine/audio/Audio.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <thread>

#include "engine/io/Files.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

/// A mono wave file of silence.
std::string wave(uint32_t seconds) {
    // At one byte a sample, the sample rate is also the byte rate, which is why it is written
    // twice below.
    constexpr uint32_t rate = 8000;
    std::string out;
    // Wave files store numbers with the lowest byte first, whatever the order of the machine.
    const auto number = [&](uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i) out += static_cast<char>(value >> 8 * i & 0xFF);
    };
    const uint32_t size = seconds * rate;
    out += "RIFF";
    // The RIFF size leaves out its own first 8 of the 44 header bytes. For 9 seconds, size is
    // 72000 and this number 72036.
    number(36 + size, 4);
    out += "WAVEfmt ";
    number(16, 4);
    number(1, 2);
    number(1, 2);
    number(rate, 4);
    number(rate, 4);
    number(1, 2);
    number(8, 2);
    out += "data";
    number(size, 4);
    // Samples of 8 bits are unsigned, so silence is the middle value 0x80 and not 0.
    return out + std::string(size, '\x80');
}

struct Audio : testing::Test {
    Audio() {
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        files::setPack(folder.path);
        // Nine seconds are long enough that no sound ends by itself while a test still expects it
        // to play.
        files::write(folder.path + "home.wav", wave(9));
        files::write(folder.path + "hunt.wav", wave(9));
        files::write(folder.path + "step.wav", wave(9));
    }
    // Closes the audio and lets go of the pack before the folder member is destroyed.
    ~Audio() override {
        audio::close();
        files::setPack("");
    }
    TemporaryFolder folder;
};

TEST_F(Audio, EffectsSoundSideBySideAndMusicAlone) {
    audio::open(false);
    const int home = audio::play("home.wav", true);
    const int first = audio::play("step.wav");
    const int second = audio::play("step.wav");
    EXPECT_EQ(audio::playCount("step.wav"), 2);
    audio::stop(first);
    EXPECT_FALSE(audio::isPlaying(first));
    EXPECT_TRUE(audio::isPlaying(second));
    EXPECT_TRUE(audio::isPlaying(home));
    const int hunt = audio::play("hunt.wav", true);
    EXPECT_FALSE(audio::isPlaying(home));
    EXPECT_TRUE(audio::isPlaying(hunt));
    EXPECT_TRUE(audio::isPlaying(second));
    audio::stop(audio::none);
    // The music "hunt" has already replaced this one, so its id is stale and must not hit the
    // successor.
    audio::stop(home);
    EXPECT_TRUE(audio::isPlaying(hunt)) << "an expired id must stop nothing";
    audio::stopAll();
    EXPECT_FALSE(audio::isPlaying(hunt));
    EXPECT_FALSE(audio::isPlaying(second));
}

// A paused sound still counts as playing. Starting music ends the effects held by pauseAll(), but
// not one started after the pause.
TEST_F(Audio, NewMusicDropsTheEffectsThatWereHeld) {
    audio::open(false);
    const int held = audio::play("step.wav");
    audio::pauseAll();
    const int later = audio::play("step.wav");
    EXPECT_TRUE(audio::isPlaying(held));
    audio::play("home.wav", true);
    EXPECT_FALSE(audio::isPlaying(held));
    EXPECT_TRUE(audio::isPlaying(later));
}

TEST_F(Audio, PreloadsWhileTheMainThreadPlays) {
    audio::open(false);
    std::thread worker([] {
        for (int i = 0; i < 20; ++i) audio::preload("step.wav");
    });
    // Odd turns play the step, 10 of 20. Turns 0, 4, 8, 12 and 16 play the other file as music.
    // The 20 preloads on the worker must not add to the count.
    for (int i = 0; i < 20; ++i) audio::play(i % 2 ? "step.wav" : "hunt.wav", i % 4 == 0);
    worker.join();
    EXPECT_EQ(audio::playCount("step.wav"), 10);
}

TEST_F(Audio, SilenceKeepsIdsAndCounts) {
    audio::open(true);
    const int home = audio::play("home.wav", true);
    EXPECT_NE(home, audio::none);
    EXPECT_NE(audio::play("step.wav"), home);
    EXPECT_TRUE(audio::isPlaying(home));
    EXPECT_EQ(audio::playCount("step.wav"), 1);
    audio::stop(home);
    EXPECT_FALSE(audio::isPlaying(home));
}

// Four failing calls name two files, so two errors are expected: a file that failed once is not
// reported again, not even when asked for as music.
TEST_F(Audio, AMissingOrBrokenFileIsSilentAndSaidOnce) {
    files::write(folder.path + "broken.wav", "no sound");
    audio::open(false);
    for (const char* file : {"missing.wav", "missing.wav", "broken.wav"}) {
        EXPECT_EQ(audio::play(file), audio::none);
        EXPECT_EQ(audio::playCount(file), 0);
    }
    EXPECT_EQ(audio::play("broken.wav", true), audio::none);
    EXPECT_EQ(tests::takeErrors().size(), 2u);
}

}  // namespace
}  // namespace dov
