/*
 * Stateless text helpers that convert line breaks, format weights and recognise picture names.
 */
#include "game/core/tables/MyStringUtils.h"

#include "engine/base/Format.h"

namespace dov {

std::string MyStringUtils::replaceBreakString(const std::string& text) {
    std::string out;
    out.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i) {
        // The length check comes before the look ahead, so a backslash at the very end is kept as
        // it is.
        const bool isBreak = text[i] == '\\' && i + 1 < text.size() && text[i + 1] == 'n';
        out += isBreak ? '\n' : text[i];
        // Skips the n, which belongs to the break.
        if (isBreak) ++i;
    }
    return out;
}

std::string MyStringUtils::toWeightString(int weight) {
    // Two digits keep the leading zero of the hundredths: 7 gives "0.07".
    return format("%d.%02d", weight / 100, weight % 100);
}

bool MyStringUtils::isPictureName(const std::string& text) {
    constexpr size_t ending = 3;
    return text.size() > ending && text.ends_with("png") && text.find('\n') == std::string::npos;
}

}  // namespace dov
