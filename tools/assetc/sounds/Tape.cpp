/*
 * Renders notes into a stereo buffer by adding up decaying sine waves and filtered noise. A note
 * is computed sample by sample, while its pitch and the loudness of its tones are renewed once per
 * block. Notes are added to what the tape already holds, so they may overlap.
 */
#include "tools/assetc/sounds/Tape.h"

#include <algorithm>
#include <cmath>
#include <complex>
#include <numbers>

#include "tools/assetc/sounds/Mp3.h"

namespace dov {

namespace {

constexpr double circle = 2 * std::numbers::pi;
/// Samples between two updates of pitch and loudness.
constexpr int block = 32;
/// -60 dB counts as silent: e^-6.9 is 0.001.
constexpr double silence = 6.9;

double frequencyOf(double pitch) { return 440 * std::exp2((pitch - 69) / 12); }

/// The gain of a frequency in a voice with these formants.
double through(const std::vector<double>& throat, double frequency) {
    if (throat.empty()) return 1;
    // The small base keeps tones between the formants faintly audible. Each formant adds 1 at its
    // middle and half that at the distance by which `away` is scaled, 150 Hz for a middle of 1000.
    double sum = 0.04;
    for (const double middle : throat) {
        const double away = (frequency - middle) / (60 + middle * 0.09);
        sum += 1 / (1 + away * away);
    }
    return sum;
}

/// Band-pass noise around one frequency.
class Hiss {
  public:
    explicit Hiss(unsigned seed) : random(seed * 2654435761u + 1) {}

    double next(double frequency, double narrow) {
        random = random * 1664525 + 1013904223;
        const double white = static_cast<double>(random) / 2147483648.0 - 1;
        // This kind of filter becomes unstable when f grows too large, so the frequency stops at
        // 9000 Hz, where f is about 1.2.
        const double f = 2 * std::sin(std::numbers::pi * std::min(frequency, 9000.0) / samplesPerSecond);
        low += f * band;
        band += f * (white - low - band / narrow);
        return band;
    }

  private:
    unsigned random;
    double low = 0, band = 0;
};

}  // namespace

// `right` takes its size from `left`, which relies on `left` being declared first.
Tape::Tape(double seconds, bool isLoop)
    : left(static_cast<size_t>(seconds * samplesPerSecond)), right(left.size()), isLoop(isLoop) {}

void Tape::play(const Note& note, unsigned seed) {
    const Instrument& played = *note.instrument;
    // Each tone is a rotating complex number that shrinks as the tone fades; high tones fade faster than low
    // ones.
    struct Wave {
        std::complex<double> now, turn;
        double loss, level;
    };
    const double first = frequencyOf(note.pitch);
    std::vector<Wave> waves;
    for (const Instrument::Tone& tone : played.tones) {
        // The instrument's fade holds for 262 Hz; an octave higher it is 0.78 times as long. A
        // fade of 0 means that the tone doesn't decay.
        const double fade = played.fade * std::pow(262 / (first * tone.ratio), 0.35);
        // Starting at -i makes the real part a sine that begins at 0, so the tone starts without a
        // click.
        waves.push_back({{0, -1}, {}, played.fade > 0 ? silence / fade : 0, 0});
    }
    Hiss hiss(seed);

    const double end = note.length + played.release;
    const auto count = static_cast<long>(end * samplesPerSecond);
    const long begin = std::lround(note.start * samplesPerSecond), size = static_cast<long>(left.size());
    const double toLeft = note.volume * std::sqrt(1 - played.pan),
                 toRight = note.volume * std::sqrt(1 + played.pan);
    double band = 0;
    for (long i = 0; i < count; i++) {
        const double time = static_cast<double>(i) / samplesPerSecond;
        // Only the turn per sample changes here, not the wave's position, so a change of pitch
        // leaves no jump.
        if (i % block == 0) {
            const double way = std::min(1.0, time / std::max(note.length, 1e-3));
            const double pitch =
                note.pitch + (note.lastPitch - note.pitch) * way +
                played.bend * std::exp(-4 * time / played.bendTime) +
                played.depth * std::min(1.0, time * 3) * std::sin(circle * played.vibrato * time);
            const double frequency = frequencyOf(pitch);
            for (size_t tone = 0; tone < waves.size(); tone++) {
                const double height = frequency * played.tones[tone].ratio;
                // Tones above 19845 Hz are muted, as those beyond half the sample rate would fold
                // back as false lower ones.
                waves[tone].level = height > 0.45 * samplesPerSecond
                                        ? 0
                                        : played.tones[tone].level * through(played.throat, height);
                waves[tone].turn = std::polar(std::exp(-waves[tone].loss / samplesPerSecond),
                                              circle * height / samplesPerSecond);
            }
            // A middle below 20 is a multiple of the note's frequency, otherwise it is in Hz.
            band = played.noise.middle < 20 ? frequency * played.noise.middle : played.noise.middle;
        }
        double sample = 0;
        for (Wave& wave : waves) {
            sample += wave.now.real() * wave.level;
            wave.now *= wave.turn;
        }
        if (played.noise.level > 0) {
            const double loss = played.noise.fade > 0 ? std::exp(-silence * time / played.noise.fade) : 1;
            sample += hiss.next(band, played.noise.narrow) * played.noise.level * loss;
        }
        if (time < played.attack) sample *= time / played.attack;
        // Falls to 0 at the end of the release. Without a release the loop ends before this can
        // divide by zero.
        if (time > note.length) sample *= (end - time) / played.release;

        const long at = begin + i;
        if (at >= size && !isLoop) break;
        left[static_cast<size_t>(at % size)] += static_cast<float>(sample * toLeft);
        right[static_cast<size_t>(at % size)] += static_cast<float>(sample * toRight);
    }
}

}  // namespace dov
