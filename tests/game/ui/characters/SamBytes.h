#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <utility>

namespace dov {

/// Builds the bytes of a character animation (.sam), so that a test shows the file's contents.
class SamBytes {
  public:
    SamBytes& u8(int value) { return number(value, 1); }
    SamBytes& i16(int value) { return number(value, 2); }
    SamBytes& i32(int value) { return number(value, 4); }
    SamBytes& text(const std::string& words) {
        i16(static_cast<int>(words.size()));
        bytes += words;
        return *this;
    }

    /// The header, including the number of pictures; the size is in pixels.
    static SamBytes header(int framesPerSecond, int width, int height, int pictures) {
        SamBytes file;
        file.i32(0x2E53414D).i32(1).u8(framesPerSecond);
        return file.i32(0).i32(0).i32(width * 20).i32(height * 20).i16(pictures);
    }
    /// A picture without a transformation of its own.
    SamBytes& picture(const std::string& name, int width, int height) {
        constexpr int one = 65536 * 20;
        return text(name).i16(width).i16(height).i32(one).i32(0).i32(0).i32(one).i16(0).i16(0);
    }

    /// A file with sections of these lengths in frames, in which nothing is drawn.
    static std::string empty(int framesPerSecond,
                             std::initializer_list<std::pair<const char*, int>> sections) {
        SamBytes file = header(framesPerSecond, 100, 100, 0);
        int count = 0;
        for (const auto& section : sections) count += section.second;
        file.i16(count);
        for (const auto& [name, frames] : sections) {
            file.u8(8).text(name);
            for (int i = 1; i < frames; ++i) file.u8(0);
        }
        return file.bytes;
    }

    std::string bytes;

  private:
    SamBytes& number(int value, int size) {
        for (int i = 0; i < size; ++i) bytes += static_cast<char>(static_cast<uint32_t>(value) >> (8 * i));
        return *this;
    }
};

}  // namespace dov
