#include "desktop/Options.h"

#include <charconv>
#include <chrono>

#include "desktop/VirtualMachine.h"

namespace dov {
namespace {

template <class Number>
bool read(const std::string& text, Number& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

bool readSize(const std::string& text, Options& options) {
    const size_t cross = text.find('x');
    return cross != std::string::npos && read(text.substr(0, cross), options.width) &&
           read(text.substr(cross + 1), options.height) && options.width >= 64 && options.height >= 64 &&
           options.width <= 8192 && options.height <= 8192;
}

bool readClock(const std::string& text, Options& options) {
    std::tm parts{};
    const char* const end = strptime(text.c_str(), "%Y-%m-%d %H:%M", &parts);
    if (!end || *end) return false;
    using namespace std::chrono;
    if (!(year(parts.tm_year + 1900) / (parts.tm_mon + 1) / parts.tm_mday).ok()) return false;
    parts.tm_isdst = -1;
    options.clock = parts;
    return true;
}

bool readPlatform(const std::string& name, Options& options) {
    options.platform = name == "iphone" ? Platform::iphone : Platform::android;
    return name == "iphone" || name == "android";
}

bool readPhone(const std::string& text, Options& options) {
    const size_t equals = text.find('=');
    if (equals == std::string::npos) return false;
    const std::string name = text.substr(0, equals);
    const std::string value = text.substr(equals + 1);
    if (name == "platform") return readPlatform(value, options);
    options.phone[name] = value;
    return virtualMachine::mayKnow(name);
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
            good = dov::read(value, options.seed.emplace());
        } else if (name == "--clock") {
            good = readClock(value, options);
        } else if (name == "--phone") {
            good = readPhone(value, options);
        } else {
            problem = "There is no option " + name;
            return std::nullopt;
        }
        if (!good) {
            problem = name + " can't be " + (value.empty() ? "without a value" : value);
            return std::nullopt;
        }
    }
    if (headless == options.script.empty()) {
        problem = "--headless and --script FILE go together";
        return std::nullopt;
    }
    return options;
}

}  // namespace dov
