#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace dov {

/// One argument of `format`.
class FormatValue {
  public:
    FormatValue(int v) : value(static_cast<long long>(v)) {}       // NOLINT: values are passed as they are
    FormatValue(unsigned v) : value(static_cast<long long>(v)) {}  // NOLINT
    FormatValue(long v) : value(static_cast<long long>(v)) {}      // NOLINT
    FormatValue(long long v) : value(v) {}                         // NOLINT
    FormatValue(unsigned long v) : value(static_cast<long long>(v)) {}  // NOLINT
    FormatValue(double v) : value(v) {}                                 // NOLINT
    FormatValue(const char* v) : value(std::string(v ? v : "")) {}      // NOLINT
    FormatValue(std::string v) : value(std::move(v)) {}                 // NOLINT

    const std::variant<long long, double, std::string>& get() const { return value; }

  private:
    std::variant<long long, double, std::string> value;
};

/// Fills the placeholders of a text in order, like printf: %d, %s and %f, with a width, zeros or decimals as
/// in %02d and %.2f, and %% for a percent sign. Anything else is copied unchanged, as is a placeholder
/// without an argument. The letter need not match its argument: a text is always written as a text, and a
/// number as a number. So a wrong format string from a table or a download does no harm.
std::string formatValues(std::string_view text, const std::vector<FormatValue>& values);

/// Calls `formatValues`. This is an object because `std::format` would make calls of a function with this
/// name ambiguous.
inline constexpr auto format = [](std::string_view text, auto&&... values) {
    return formatValues(text, {FormatValue(std::forward<decltype(values)>(values))...});
};

}  // namespace dov
