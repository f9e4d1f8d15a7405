#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace dov {

/// One value for a place in a text.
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

/// Fills the places of a text in order: %d, %s, %f, with a width, zeros or a number of decimals as in %02d
/// and
/// %.2f; %% is one percent sign. Anything else is copied as it stands, and a place without a value, too.
/// Texts are data (looked up, downloaded), so no text can make this read what it was not given. A value of
/// another kind than its place is written in its own way.
std::string formatValues(std::string_view text, const std::vector<FormatValue>& values);

template <class... Values>
std::string format(std::string_view text, Values&&... values) {
    return formatValues(text, {FormatValue(std::forward<Values>(values))...});
}

}  // namespace dov
