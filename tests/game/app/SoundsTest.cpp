/*
 * Records the mixer's output and judges it by numbers: sounds named in the sources must be
 * audible, music must loop without silence or a click at its seam, and ten voices together must be
 * turned down instead of clipped. File names come from a scan of the sources and from the sound
 * manager's table. Each measurement creates a recorder before it plays anything, then reduces the
 * recorded samples to a peak, a kink or a count.
 */
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <set>
#include <span>

#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "game/app/SoundManager.h"
#include "tests/support/GameTest.h"
#include "tests/support/SoundRecorder.h"

namespace dov {
namespace {

using Samples = std::span<const float>;
constexpr int rate = SoundRecorder::framesPerSecond;

/// Plays the asset pack's sounds through the real mixer.
struct Sounds : GameTest {};

/// The sound files named in the game's sources. Those in the tables are checked with the assets.
std::set<std::string> soundsInTheCode() {
    std::set<std::string> found;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(DOVRELIN_GAME_SOURCES)) {
        if (!entry.is_regular_file()) continue;
        const std::string text = files::read(entry.path());
        for (size_t at = 0; (at = text.find("\"sounds/", at)) != text.npos;) {
            // Stepping over the opening quote lets the next find stop at the closing one, and
            // keeps the search from hitting the same place again. With the quote at 10,
            // "sounds/a.mp3" is cut out from 11 on, 12 characters long.
            ++at;
            const std::string file = text.substr(at, text.find('"', at) - at);
            if (file.ends_with(".mp3") && file.find('%') == file.npos) found.insert(file);
        }
    }
    return found;
}

size_t framesOf(const std::string& file) {
    Mix_Chunk* const whole = Mix_LoadWAV(files::find(file).c_str());
    // alen counts bytes and a frame is two floats, so 8000 bytes are 1000 frames. A file that
    // can't be loaded has 0 frames.
    const size_t frames = whole ? whole->alen / (2 * sizeof(float)) : 0;
    Mix_FreeChunk(whole);
    return frames;
}

float peak(Samples samples) {
    float highest = 0;
    for (const float sample : samples) highest = std::max(highest, std::abs(sample));
    return highest;
}

/// The sharpest kink in a wave. A click is sharper than all kinks around it.
float sharpestKink(Samples samples) {
    float sharpest = 0;
    // The points 0, 0.1, 0.2 lie on a line and give 0, while 0, 0.1, 0 give 0.2. Fewer than three
    // samples give 0.
    for (size_t i = 2; i < samples.size(); ++i)
        sharpest = std::max(sharpest, std::abs(samples[i] - 2 * samples[i - 1] + samples[i - 2]));
    return sharpest;
}

TEST_F(Sounds, EachThatTheCodeAsksForIsHeard) {
    const std::set<std::string> wanted = soundsInTheCode();
    ASSERT_TRUE(wanted.contains("sounds/6_se_select.mp3"));
    for (const std::string& file : wanted) {
        SoundRecorder recorder;
        audio::play(file, true);  // streamed, so of a long piece only the beginning is decoded
        EXPECT_GT(peak(recorder.record(0.3)), 0.05f) << file;
    }
}

TEST_F(Sounds, MusicGoesRoundWithoutAGapOrAClick) {
    constexpr size_t seam = 16, nearby = rate / 50;
    int pieces = 0;
    for (const SoundManager::DataForNote& sound : SoundManager::getInstance()->getResourcesForNote()) {
        if (!sound.is_bgm) continue;
        SCOPED_TRACE(sound.filename);
        ++pieces;
        SoundRecorder recorder;
        const size_t length = framesOf("sounds/" + sound.filename);
        // Also keeps the unsigned length - nearby below from wrapping around.
        ASSERT_GT(length, nearby);
        const double seconds = static_cast<double>(length) / rate;
        const auto shown = static_cast<int>(std::lround(seconds));
        EXPECT_EQ(sound.length, format("%d:%02d", shown / 60, shown % 60)) << "the book shows another length";

        audio::play("sounds/" + sound.filename, true);
        // The extra second reaches past the end of the piece, into its second round.
        const std::vector<float> heard = recorder.record(seconds + 1);
        const Samples around = Samples(heard).subspan(length - nearby, 2 * nearby);
        const auto isSilent = [](float sample, float limit) { return std::abs(sample) < limit; };
        EXPECT_TRUE(std::ranges::search_n(around, rate / 1000, 0.0003f, isSilent).empty()) << "a gap";
        // The start of a note is a small kink, too.
        const float usual =
            std::max(sharpestKink(around.first(nearby - seam)), sharpestKink(around.last(nearby - seam)));
        // The 32 frames around the seam are left out of usual, so a click can't raise its own
        // limit.
        EXPECT_LT(sharpestKink(around.subspan(nearby - seam, 2 * seam)), 3 * usual) << "a click";
    }
    EXPECT_GT(pieces, 0);
}

TEST_F(Sounds, ManyAtOnceAreTurnedDownAndNotCutOff) {
    const auto mixOf = [](int voices) {
        SoundRecorder recorder;
        for (int i = 0; i < voices; ++i) audio::play("sounds/20_se_coin.mp3");
        return recorder.record(0.3);
    };
    const std::vector<float> one = mixOf(1), ten = mixOf(10);
    // Equal waves that start together add up, here to more than twice full scale, so the mixer has
    // something to turn down.
    ASSERT_GT(10 * peak(one), 2);
    EXPECT_LT(peak(ten), 1);
    EXPECT_GT(peak(ten), 0.9f);
    const float top = peak(ten);
    EXPECT_LT(std::ranges::count_if(ten, [=](float sample) { return std::abs(sample) > 0.99f * top; }), 100)
        << "the waves have flat tops";
}

}  // namespace
}  // namespace dov
