/*
 * Turns the command line into Options, or into an error message. Options::read walks through the
 * words, takes one value for each option that isn't a plain switch and passes it to a small
 * reader, which returns false if the value is invalid. The first bad option ends the reading.
 */
#include "desktop/Options.h"

#include <chrono>
#include <stdexcept>

#include "desktop/PhoneSettings.h"
#include "desktop/ReadNumber.h"

namespace dov {
namespace {

// Reads "639x852". Both sides must be numbers with nothing around them and lie between 64 and
// 8192.
bool readSize(const std::string& text, Options& options) {
    const size_t cross = text.find('x');
    return cross != std::string::npos && readNumber(text.substr(0, cross), options.width) &&
           readNumber(text.substr(cross + 1), options.height) && options.width >= 64 &&
           options.height >= 64 && options.width <= 8192 && options.height <= 8192;
}

bool readClock(const std::string& text, Options& options) {
    std::tm parts{};
    const char* const end = strptime(text.c_str(), "%Y-%m-%d %H:%M", &parts);
    // strptime returns null if the text doesn't match and otherwise the place where it stopped, so
    // text after the minutes is an error too.
    if (!end || *end) return false;
    using namespace std::chrono;
    // strptime accepts day 30 in February, so the calendar checks the date. tm_year counts from
    // 1900 and tm_mon from 0, hence the additions.
    if (!(year(parts.tm_year + 1900) / (parts.tm_mon + 1) / parts.tm_mday).ok()) return false;
    // -1 lets mktime find out whether daylight saving time applies at that date.
    parts.tm_isdst = -1;
    options.clock = parts;
    return true;
}

bool readPhone(const std::string& text, Options& options, std::string& problem) {
    try {
        const auto [name, value] = phoneSettings::parse(text);
        if (name == "platform") {
            options.platform = phoneSettings::toPlatform(value);
        } else {
            // If a setting is given twice, the later value wins.
            options.phone[name] = value;
        }
        return true;
    } catch (const std::runtime_error& fault) {
        // This message says more than the general one in read, which is used only if problem is
        // still empty.
        problem = fault.what();
        return false;
    }
}

bool take(std::string& place, const std::string& value) {
    place = value;
    return !value.empty();
}

}  // namespace

std::optional<Options> Options::read(int count, char** words, std::string& problem) {
    Options options;
    bool headless = false;
    for (int i = 1; i < count; ++i) {
        const std::string name = words[i];
        if (name == "--headless") {
            headless = true;
            continue;
        }
        if (name == "--debug-tools") {
            options.debugTools = true;
            continue;
        }
        // The next word is the value whatever it looks like. After the last word the value is
        // empty, which the readers reject.
        const std::string value = i + 1 < count ? words[++i] : "";
        bool good = false;
        if (name == "--size") {
            good = readSize(value, options);
        } else if (name == "--pack") {
            good = take(options.pack, value);
        } else if (name == "--data") {
            good = take(options.data, value);
        } else if (name == "--script") {
            good = take(options.script, value);
        } else if (name == "--player") {
            good = take(options.player, value);
        } else if (name == "--seed") {
            // emplace makes a number for readNumber to fill. It is unsigned, so "-1" is invalid.
            good = readNumber(value, options.seed.emplace());
        } else if (name == "--clock") {
            good = readClock(value, options);
        } else if (name == "--phone") {
            good = readPhone(value, options, problem);
        } else {
            problem = "Unknown option " + name;
            return std::nullopt;
        }
        if (!good) {
            if (problem.empty())
                problem =
                    value.empty() ? name + " needs a value" : "Invalid value for " + name + ": " + value;
            return std::nullopt;
        }
    }
    // Equal sides mean that one of the two is missing: true and true is --headless without a
    // script, false and false is a script without --headless.
    if (headless == options.script.empty()) {
        problem = "--headless and --script FILE go together";
        return std::nullopt;
    }
    return options;
}

}  // namespace dov
