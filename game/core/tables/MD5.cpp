#include "game/core/tables/MD5.h"

#include <bit>
#include <cmath>

namespace dov {
namespace {

constexpr size_t blockSize = 64;
constexpr int shifts[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};

const std::array<uint32_t, 64>& sines() {
    static const std::array<uint32_t, 64> table = [] {
        std::array<uint32_t, 64> made{};
        for (size_t i = 0; i < made.size(); ++i)
            made[i] = static_cast<uint32_t>(
                std::floor(std::abs(std::sin(static_cast<double>(i + 1))) * 4294967296.0));
        return made;
    }();
    return table;
}

}  // namespace

void MD5::transform(const uint8_t* block) {
    uint32_t words[blockSize / 4] = {};
    for (size_t i = 0; i < blockSize; ++i) words[i / 4] |= uint32_t{block[i]} << (8 * (i % 4));
    auto [a, b, c, d] = state;
    for (uint32_t i = 0; i < 64; ++i) {
        uint32_t mixed = 0;
        uint32_t word = 0;
        switch (i / 16) {
            case 0:
                mixed = (b & c) | (~b & d), word = i;
                break;
            case 1:
                mixed = (b & d) | (c & ~d), word = 5 * i + 1;
                break;
            case 2:
                mixed = b ^ c ^ d, word = 3 * i + 5;
                break;
            default:
                mixed = c ^ (b | ~d), word = 7 * i;
                break;
        }
        const uint32_t sum = a + mixed + words[word % 16] + sines()[i];
        a = d;
        d = c;
        c = b;
        b += std::rotl(sum, shifts[i / 16][i % 4]);
    }
    state = {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}

void MD5::update(const std::string& bytes) {
    if (isFinal) return;
    length += bytes.size();
    rest += bytes;
    size_t done = 0;
    for (; rest.size() - done >= blockSize; done += blockSize)
        transform(reinterpret_cast<const uint8_t*>(rest.data()) + done);
    rest.erase(0, done);
}

void MD5::finalize() {
    if (isFinal) return;
    const uint64_t bits = length * 8;
    std::string end(1, '\x80');
    while ((rest.size() + end.size()) % blockSize != blockSize - 8) end += '\0';
    for (int i = 0; i < 8; ++i) end += static_cast<char>(bits >> 8 * i & 0xFF);
    update(end);
    isFinal = true;
}

std::string MD5::hexdigest() const {
    if (!isFinal) return {};
    std::string out;
    for (const uint32_t word : state)
        for (int i = 0; i < 8; ++i) out += "0123456789abcdef"[word >> (8 * (i / 2) + 4 * (1 - i % 2)) & 15];
    return out;
}

}  // namespace dov
