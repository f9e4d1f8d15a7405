#pragma once

#include <cstddef>
#include <string>

/// Limits for the size of a page, which is laid out within one frame and by recursion. They stop a page that
/// has grown too large by mistake, not a malicious one: with unusual styles, a few tags are enough to hang or
/// crash litehtml. Show only pages of a trusted host.
namespace dov::web {

inline constexpr size_t longestText = 256 << 10;  // bytes of a page or a style sheet
inline constexpr size_t mostFiles = 48;           // pictures and style sheets of one page
inline constexpr int widestPicture = 1024;
/// Boxes and words to lay out, each counted once per layout pass.
inline constexpr double mostPlacings = 100000;
inline constexpr float tallestPage = 200000;  // pixels; far beyond it, positions lose their precision

/// Whether this is valid text: not empty, too large or too deeply nested. Invalid markup is allowed.
bool isWithinLimits(const std::string& html);

}  // namespace dov::web
