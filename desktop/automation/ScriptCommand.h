#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"

namespace dov {

class Window;

struct ScriptCommand {
    /// The arguments of one script line: the words that stand for the placeholders of `form`, in order.
    struct Values {
        const std::vector<std::string>& words;

        const std::string& text(size_t i) const { return words[i]; }
        double number(size_t i) const;
        Vec2 point(size_t i) const {
            return {static_cast<float>(number(i)), static_cast<float>(number(i + 1))};
        }
    };

    /// The command's syntax. Words in capitals stand for a number, except NAME and FILE, which stand for any
    /// word; "text" is a text in quotation marks.
    const char* form;
    /// Returns an error message, or an empty string on success.
    std::function<std::string(const Values&, Window*)> run;
    /// The command runs before the game is started, so it must be the first one of its script.
    bool isBeforeStart = false;
};

}  // namespace dov
