#pragma once

#include <cstdint>
#include <ctime>
#include <map>
#include <optional>
#include <string>

#include "engine/app/Application.h"

namespace dov {

/// What the player wrote behind `./play`.
struct Options {
    int width = 639;
    int height = 852;
    std::string pack = "build/pack";
    std::string data;    // empty: the player's own folder, or a fresh one for a script
    std::string script;  // empty: a person plays
    std::string player;  // a prepared one to begin as; without `data` in a fresh folder
    std::optional<uint32_t> seed;
    std::optional<std::tm> clock;  // local time
    std::map<std::string, std::string> phone;
    Platform platform = Platform::android;
    bool debugTools = false;

    bool isScript() const { return !script.empty(); }

    /// Returns nothing when the words make no sense, and says why in `problem`.
    static std::optional<Options> read(int count, char** words, std::string& problem);
};

}  // namespace dov
