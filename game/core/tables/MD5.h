#pragma once

#include <array>
#include <cstdint>
#include <string>

namespace dov {

/// The digest under whose name packed files lie and which stands for ids and passwords.
class MD5 {
  public:
    MD5() = default;
    explicit MD5(const std::string& text) {
        update(text);
        finalize();
    }

    void update(const std::string& bytes);
    void finalize();
    /// 32 lower-case hexadecimal characters; empty before `finalize`.
    std::string hexdigest() const;

  private:
    void transform(const uint8_t* block);

    std::array<uint32_t, 4> state{0x67452301, 0xEFCDAB89, 0x98BADCFE, 0x10325476};
    std::string rest;  // bytes that don't fill a block yet
    uint64_t length = 0;
    bool isFinal = false;
};

inline std::string md5(const std::string& text) { return MD5(text).hexdigest(); }

}  // namespace dov
