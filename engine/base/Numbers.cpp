/*
 * Parses with strtod_l in a fixed C locale, so the decimal separator is a point; without a number,
 * end stays at the start and nothing is removed.
 */
#include "engine/base/Numbers.h"

#include <locale.h>
#include <stdlib.h>

#include <string>

namespace dov {

double takeNumber(std::string_view& text) {
    static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
    const std::string copy(text);  // null-terminated, as strtod_l requires
    char* end = nullptr;
    const double number = strtod_l(copy.c_str(), &end, plain);
    text.remove_prefix(static_cast<size_t>(end - copy.c_str()));
    return number;
}

}  // namespace dov
