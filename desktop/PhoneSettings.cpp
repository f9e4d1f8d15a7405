/*
 * Checks settings against the list in a text file, so valid names and values are defined there and
 * not in code. parse splits the text and calls check, which finds the line of the name and lets
 * fits compare the value with the alternatives. toPlatform expects a value that has passed this
 * check.
 */
#include "desktop/PhoneSettings.h"

#include <sstream>
#include <stdexcept>

#include "desktop/ReadNumber.h"
#include "engine/io/Files.h"

namespace dov::phoneSettings {
namespace {

bool isWholeNumber(const std::string& text) {
    int number = 0;
    return readNumber(text, number) && number >= 0;
}

/// Whether the value fits one of the alternatives in the second column of phone-settings.txt, such as
/// "SECONDS|never".
bool fits(const std::string& value, const std::string& alternatives) {
    // With "SECONDS|never", "2.5" fits the first alternative and "never" the second, as a literal
    // word.
    std::istringstream rest(alternatives);
    for (std::string wanted; std::getline(rest, wanted, '|');) {
        if (wanted == "SECONDS") {
            if (isNonNegativeNumber(value)) return true;
        } else if (wanted == "N") {
            if (isWholeNumber(value)) return true;
        } else if (wanted == "TEXT" || wanted == "FOLDER" || wanted == value) {
            return true;
        }
    }
    return false;
}

}  // namespace

void check(const std::string& name, const std::string& value) {
    std::istringstream list(files::read(DOVRELIN_PHONE_SETTINGS));
    for (std::string line; std::getline(list, line);) {
        std::istringstream columns(line);
        std::string known;
        std::string alternatives;
        // Only the first two columns count; what follows them in the line is ignored.
        columns >> known >> alternatives;
        if (known != name) continue;
        // The first line with this name decides, so a second one would have no effect.
        if (fits(value, alternatives)) return;
        throw std::runtime_error("the phone's setting " + name + " must be " + alternatives + ", not " +
                                 value);
    }
    throw std::runtime_error("the phone has no setting " + name);
}

std::pair<std::string, std::string> parse(const std::string& text) {
    // Splits at the first equals sign, so a value may contain more of them: "a=b=c" is the name
    // "a" with the value "b=c".
    const size_t equals = text.find('=');
    if (equals == std::string::npos) throw std::runtime_error("write phone settings as NAME=VALUE");
    std::pair setting(text.substr(0, equals), text.substr(equals + 1));
    check(setting.first, setting.second);
    return setting;
}

Platform toPlatform(const std::string& value) {
    return value == "iphone" ? Platform::iphone : Platform::android;
}

}  // namespace dov::phoneSettings
