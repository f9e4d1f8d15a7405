#pragma once

#include <cstdint>
#include <ctime>
#include <map>
#include <optional>
#include <string>

#include "engine/app/Application.h"

namespace dov {

/// The command-line options of `./play`.
struct Options {
    int width = 639;
    int height = 852;
    std::string pack = "build/pack";
    std::string data;    // empty: the user's own folder, or a temporary one for scripts and prepared players
    std::string script;  // empty: interactive play
    std::string player;  // a prepared player (see PreparedPlayer.h) to start with; empty: none
    std::optional<uint32_t> seed;
    std::optional<std::tm> clock;  // local time
    std::map<std::string, std::string> phone;
    Platform platform = Platform::android;
    bool debugTools = false;

    bool isScript() const { return !script.empty(); }

    /// Returns nothing if the options are invalid, and an error message in `problem`.
    static std::optional<Options> read(int count, char** words, std::string& problem);
};

}  // namespace dov
