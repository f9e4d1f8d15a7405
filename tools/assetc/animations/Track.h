#pragma once

#include <string>
#include <vector>

#include "tools/assetc/core/Text.h"

namespace dov {

/// The values of one channel of a piece during a section. Examples: "head turn 0 6 0 -6 0", "head look
/// 0:plain 1.5:blink 1.6:plain", "ground y thrown 0 -40 0 x3".
class Track {
  public:
    /// Reads the keys from the word `firstKey` on. Keys without a time are spread evenly over the section or,
    /// if the track repeats, over each repetition.
    Track(const ListLine& line, size_t firstKey, double seconds, bool isNumeric);

    double number(double time) const;
    /// The word that applies at that time.
    const std::string& word(double time) const;
    std::vector<std::string> words() const;

  private:
    /// The interpolation between two keys: eased, linear, or like the rise and fall of a thrown object.
    enum class Way { smooth, even, thrown };
    struct Key {
        double time = 0, number = 0;
        std::string word;
        /// Change per second at this key.
        double speed = 0;
    };
    double inRound(double time) const;
    size_t before(double time) const;
    void shape();

    Way way = Way::smooth;
    double period;
    std::vector<Key> keys;
};

}  // namespace dov
