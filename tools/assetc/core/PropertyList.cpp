/*
 * Builds the XML by appending to one string, so entries stand in the order of the calls, and each
 * `open` needs its own `close`.
 */
#include "tools/assetc/core/PropertyList.h"

#include <cmath>

#include "tools/assetc/core/Text.h"

namespace dov {

void PropertyList::open(const std::string& key) { body += "\n<key>" + escaped(key) + "</key><dict>"; }

void PropertyList::number(const std::string& key, double value) {
    // 3 becomes an integer and 2.5 a real.
    put(key, value == std::floor(value) ? "integer" : "real", numberText(value));
}

void PropertyList::flag(const std::string& key, bool value) {
    body += "<key>" + escaped(key) + (value ? "</key><true/>" : "</key><false/>");
}

void PropertyList::put(const std::string& key, const std::string& type, const std::string& value) {
    body += "<key>" + escaped(key) + "</key><" + type + ">" + escaped(value) + "</" + type + ">";
}

std::string PropertyList::written() const {
    // Closes only the outermost dict; nested ones must be closed by now.
    return "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\"><dict>" + body +
           "\n</dict></plist>\n";
}

}  // namespace dov
