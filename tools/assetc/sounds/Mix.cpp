/*
 * Renders a score to samples: the notes are played onto a tape, a short sound is folded to mono,
 * reverb is added, and the result is scaled to a wanted loudness. Loudness is measured in two
 * places, once with a test note for each instrument, to make instruments comparable, and once for
 * the finished tape. That second measurement has to follow the reverb, so that the echoes count
 * too. Silence at the end of a short sound is cut last, because what is audible depends on the
 * final factor.
 */
#include "tools/assetc/sounds/Mix.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <utility>

#include "tools/assetc/sounds/Tape.h"

namespace dov {

namespace {

using Samples = std::vector<float>;

/// The reverb of a room: scattered echoes that get duller each time.
class Reverb {
  public:
    explicit Reverb(size_t spread) {
        // The lengths differ so that the echoes of the walls do not fall together. The walls work
        // side by side and their outputs are added up.
        for (const size_t length : {1116, 1188, 1277, 1356, 1422, 1491})
            walls.push_back({Samples(length + spread)});
        for (const size_t length : {556, 441, 225}) corners.push_back({Samples(length + spread)});
    }

    float echo(float sample) {
        float sum = 0;
        for (Delay& wall : walls) {
            // A reference into the ring: the old sample has to be read before the new one takes
            // its place.
            float& old = wall.samples[wall.at];
            sum += old;
            // Averaging with the previous value weakens high frequencies on each trip round the
            // ring. The factor 0.8 in the next step is below 1, so that the echoes die away.
            wall.dull = old * 0.7f + wall.dull * 0.3f;
            old = sample + wall.dull * 0.8f;
            wall.advance();
        }
        // The corners work one after the other, each on the output of the one before. They scatter
        // the echoes more densely in time.
        for (Delay& corner : corners) {
            float& old = corner.samples[corner.at];
            const float out = old - sum;
            old = sum + old * 0.5f;
            sum = out;
            corner.advance();
        }
        return sum;
    }

  private:
    struct Delay {
        Samples samples;
        size_t at = 0;
        float dull = 0;
        void advance() { at = at + 1 == samples.size() ? 0 : at + 1; }
    };
    std::vector<Delay> walls, corners;
};

void addReverb(Samples& samples, double amount, size_t spread, bool isLoop) {
    Reverb reverb(spread);
    // For a loop, a first pass fills the reverb with the echoes of the loop's end.
    if (isLoop)
        for (const float sample : samples) reverb.echo(sample);
    // The reverb hears the dry sample, since `echo` gets its value before the sum is stored.
    for (float& sample : samples) sample += static_cast<float>(amount) * 0.12f * reverb.echo(sample);
}

/// A biquad filter, to weight a sound by human hearing.
struct Filter {
    // The weights of the latest inputs and outputs. They are scaled so that out[0] is 1, which is
    // why `next` leaves it out.
    std::array<double, 3> in, out;
    double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

    double next(double x) {
        const double y = in[0] * x + in[1] * x1 + in[2] * x2 - out[1] * y1 - out[2] * y2;
        x2 = std::exchange(x1, x);
        y2 = std::exchange(y1, y);
        return y;
    }
    /// Amplifies the frequencies above this one.
    static Filter shelf(double frequency, double decibels, double quality) {
        const double k = std::tan(std::numbers::pi * frequency / samplesPerSecond);
        // 4 decibels give a factor of about 1.585 for high frequencies, while the lowest keep a
        // factor of 1.
        const double high = std::pow(10, decibels / 20), middle = std::pow(high, 0.4996667741545416);
        const double whole = 1 + k / quality + k * k;
        return {{(high + middle * k / quality + k * k) / whole, 2 * (k * k - high) / whole,
                 (high - middle * k / quality + k * k) / whole},
                {1, 2 * (k * k - 1) / whole, (1 - k / quality + k * k) / whole}};
    }
    /// Removes the frequencies below this one.
    static Filter highPass(double frequency, double quality) {
        const double k = std::tan(std::numbers::pi * frequency / samplesPerSecond);
        const double whole = 1 + k / quality + k * k;
        // The input weights add up to 0, so a constant offset is removed completely.
        return {{1, -2, 1}, {1, 2 * (k * k - 1) / whole, (1 - k / quality + k * k) / whole}};
    }
};

/// Energy of each tenth of a second, weighted by ITU-R BS.1770.
std::vector<double> energies(const Samples& samples) {
    Filter shelf = Filter::shelf(1681.97, 3.99984, 0.707175), highPass = Filter::highPass(38.1355, 0.500327);
    constexpr size_t step = samplesPerSecond / 10;
    // The extra entry takes the samples left over after the last full tenth, and keeps the list
    // from being empty for an empty channel.
    std::vector<double> sums(samples.size() / step + 1);
    for (size_t i = 0; i < samples.size(); i++) {
        const double heard = highPass.next(shelf.next(samples[i]));
        sums[i / step] += heard * heard / step;
    }
    return sums;
}

/// Loudness in LUFS: for music the average without quiet parts, for a short sound that of its loudest moment.
double loudness(const std::vector<const Samples*>& channels, bool isMusic) {
    std::vector<double> tenths;
    // The energies of the channels are added, not averaged. An empty channel adds nothing, so mono
    // sounds can pass one.
    for (const Samples* channel : channels) {
        const std::vector<double> more = energies(*channel);
        tenths.resize(std::max(tenths.size(), more.size()));
        for (size_t i = 0; i < more.size(); i++) tenths[i] += more[i];
    }
    constexpr size_t moment = 4;
    // Guarantees at least one moment of 0.4 seconds. A shorter sound is averaged together with
    // silence and so counts as quieter.
    tenths.resize(std::max(tenths.size(), moment));
    std::vector<double> moments;
    // Moments overlap, each beginning a tenth of a second after the one before.
    for (size_t i = 0; i + moment <= tenths.size(); i++)
        moments.push_back((tenths[i] + tenths[i + 1] + tenths[i + 2] + tenths[i + 3]) / moment);
    // The tiny addend keeps the logarithm finite for silence, which comes out at about -120.7.
    const auto inUnits = [](double energy) { return -0.691 + 10 * std::log10(energy + 1e-12); };
    if (!isMusic) return inUnits(*std::max_element(moments.begin(), moments.end()));
    double floor = 1e-7;
    // The first round averages what is above a fixed floor, and the second what is above a tenth
    // of that average. With moments of 0.01 and 0.0001 the first average is 0.00505, the floor
    // becomes 0.000505, and the quiet moment drops out.
    for (int round = 0; round < 2; round++) {
        double sum = 0;
        int count = 0;
        for (const double energy : moments)
            if (energy > floor) sum += energy, count++;
        if (count == 0) break;
        if (round == 1) return inUnits(sum / count);
        floor = std::max(floor, sum / count / 10);
    }
    return inUnits(0);
}

/// The factor that makes all instruments equally loud, so that volumes in a score are comparable.
double balance(const Instrument& instrument) {
    constexpr double seconds = 0.5, level = -20;
    Tape tape(seconds, false);
    tape.play({&instrument, 0, seconds, instrument.lowest + 7, instrument.lowest + 7, 1}, 1);
    // Decibels become a factor: a test note measured at -26 is 6 too quiet and gives about 2.
    return std::pow(10, (level - loudness({&tape.left, &tape.right}, false)) / 20);
}

}  // namespace

Sound mix(const Score& score, bool isMusic) {
    constexpr double tail = 2.5;
    // A short sound gets extra time to fade out. Music keeps its exact length, since its end has
    // to meet its start.
    Tape tape(score.seconds + (isMusic ? 0 : tail), isMusic);
    std::map<const Instrument*, double> balances;
    // A fixed start value makes the variation the same in each run.
    unsigned seed = 1;
    for (Note note : score.notes) {
        // In music, varies the volume a little, like a human player.
        seed = seed * 1103515245 + 12345;
        // The random part is from 0 to 255, so the volume is multiplied by 0.92 to 1.08.
        if (isMusic) note.volume *= 0.92 + 0.16 * (seed >> 16 & 255) / 255;
        const auto [known, isNew] = balances.try_emplace(note.instrument);
        // Rendering a test note takes time, so it is done once for each instrument in the score.
        if (isNew) known->second = balance(*note.instrument);
        note.volume *= known->second;
        tape.play(note, seed);
    }
    if (!isMusic) {
        for (size_t i = 0; i < tape.left.size(); i++) tape.left[i] = (tape.left[i] + tape.right[i]) / 2;
        // An empty right channel passes through the reverb and the measurements below without
        // effect.
        tape.right.clear();
    }
    // The right channel's echoes are this many samples longer, so they differ from the left ones
    // and the room sounds wide.
    constexpr size_t apart = 23;
    if (score.room > 0) {
        addReverb(tape.left, score.room, 0, isMusic);
        addReverb(tape.right, score.room, apart, isMusic);
    }

    constexpr double musicLevel = -21, effectLevel = -18, highest = 0.8;
    const double wanted = isMusic ? musicLevel : effectLevel;
    double factor = score.volume * std::pow(10, (wanted - loudness({&tape.left, &tape.right}, isMusic)) / 20);
    double peak = 0;
    for (const Samples* channel : {&tape.left, &tape.right})
        for (const float sample : *channel) peak = std::max(peak, std::abs(static_cast<double>(sample)));
    // With a peak of 0.5 a factor of 2 is lowered to 1.6, so that the highest sample ends at 0.8.
    // For silence the division gives infinity and the factor stays as it is.
    factor = std::min(factor, highest / peak);

    Sound sound{.samples = {}, .isStereo = isMusic, .isLoop = isMusic};
    size_t end = tape.left.size();
    constexpr double inaudible = 0.0008;
    while (!isMusic && end > 1 && std::abs(tape.left[end - 1]) * factor < inaudible) end--;
    // Music is stored with left and right samples in turn, a short sound as a single channel.
    for (size_t i = 0; i < end; i++) {
        sound.samples.push_back(static_cast<float>(tape.left[i] * factor));
        if (isMusic) sound.samples.push_back(static_cast<float>(tape.right[i] * factor));
    }
    return sound;
}

}  // namespace dov
