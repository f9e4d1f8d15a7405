/*
 * Turns the words of one track into timed keys and tells the channel's number or word at a given
 * time. The constructor reads the keys for a single repetition, and `shape` then gives smooth
 * tracks their speeds. A query first maps its time into that repetition with `inRound`, then finds
 * the key that applies with `before`. Both rely on key times that rise strictly, which the
 * constructor enforces.
 */
#include "tools/assetc/animations/Track.h"

#include <algorithm>
#include <cmath>

namespace dov {

Track::Track(const ListLine& line, size_t firstKey, double seconds, bool isNumeric) : period(seconds) {
    std::vector<std::string> words(line.words.begin() + static_cast<long>(firstKey), line.words.end());
    // Only number tracks know these two words; in a track of words they are ordinary keys.
    if (!words.empty() && isNumeric && (words.front() == "even" || words.front() == "thrown")) {
        way = words.front() == "even" ? Way::even : Way::thrown;
        words.erase(words.begin());
    }
    // With 6 seconds, "x3" gives a period of 2. A lone word is kept as a key, even if it starts
    // with "x".
    if (words.size() > 1 && words.back().starts_with("x")) {
        period /= readInt(words.back().substr(1), line.place);
        words.pop_back();
    }
    if (words.empty()) throw Fault(line.place, "the keys are missing");

    for (const std::string& word : words) {
        const size_t colon = word.find(':');
        const bool isTimed = colon != std::string::npos;
        const auto index = static_cast<double>(keys.size());
        // Five keys in a period of 2 get the times 0, 0.5, 1, 1.5 and 2. Timed keys count in this
        // spacing, too.
        Key key{words.size() > 1 ? period * index / static_cast<double>(words.size() - 1) : 0, 0,
                isTimed ? word.substr(colon + 1) : word};
        if (isTimed) key.time = readNumber(word.substr(0, colon), line.place);
        if (isNumeric) key.number = readNumber(key.word, line.place);
        if (!keys.empty() && key.time <= keys.back().time)
            throw Fault(line.place, "key " + word + " does not come after the one before");
        if (key.time > period + 1e-9) throw Fault(line.place, "key " + word + " comes after the end");
        keys.push_back(std::move(key));
    }
    if (way == Way::smooth) shape();
}

/// Sets the speeds at the keys, so that a smooth track doesn't stop where it keeps its direction. If its last
/// value equals the first, this is also true for its ends.
void Track::shape() {
    const size_t last = keys.size() - 1;
    const bool isClosed = last > 0 && keys.front().number == keys.back().number;
    const auto slope = [&](size_t i) {
        return (keys[i + 1].number - keys[i].number) / (keys[i + 1].time - keys[i].time);
    };
    for (size_t i = 0; i <= last; i++) {
        if ((i == 0 || i == last) && !isClosed) continue;
        const double in = slope(i == 0 ? last - 1 : i - 1), out = slope(i == last ? 0 : i);
        // The harmonic mean stays below twice the smaller slope: 2 and 6 give 3. Where the
        // direction turns or a side is flat, the speed remains 0, so the curve rests at its peak.
        if (in * out > 0) keys[i].speed = 2 * in * out / (in + out);
    }
}

/// The time within the current repetition. The moment between two repetitions belongs to the first of them.
double Track::inRound(double time) const {
    // With a period of 2, the time 2.5 becomes 0.5, but 2 stays 2 and thus shows the last key.
    return time - period * std::max(0.0, std::ceil(time / period - 1e-6) - 1);
}

size_t Track::before(double time) const {
    // The tolerance lets a time that falls short of a key by a rounding error count as having
    // reached it.
    const auto after = std::upper_bound(keys.begin(), keys.end(), time + 1e-9,
                                        [](double now, const Key& key) { return now < key.time; });
    return after == keys.begin() ? 0 : static_cast<size_t>(after - keys.begin()) - 1;
}

double Track::number(double time) const {
    const double now = inRound(time);
    const size_t index = before(now);
    const Key &from = keys[index], &to = keys[std::min(index + 1, keys.size() - 1)];
    const double length = to.time - from.time, change = to.number - from.number;
    // Holds the first value before the first key and the last value after the last, where `to` is
    // `from` and the length is 0.
    if (length <= 0 || now <= from.time) return from.number;
    const double t = (now - from.time) / length;
    if (way == Way::even) return from.number + change * t;
    // Upward is negative: a rising object slows down, a falling one gets faster.
    if (way == Way::thrown) return from.number + change * (change < 0 ? 1 - (1 - t) * (1 - t) : t * t);
    // A cubic Hermite curve. The speeds are per second, so `length` converts them to the scale of
    // `t`.
    return from.number + change * t * t * (3 - 2 * t) + from.speed * length * t * (1 - t) * (1 - t) -
           to.speed * length * t * t * (1 - t);
}

const std::string& Track::word(double time) const { return keys[before(inRound(time))].word; }

std::vector<std::string> Track::words() const {
    std::vector<std::string> all;
    all.reserve(keys.size());
    for (const Key& key : keys) all.push_back(key.word);
    return all;
}

}  // namespace dov
