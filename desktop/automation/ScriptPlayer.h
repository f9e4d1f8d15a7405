#pragma once

#include <string>
#include <vector>

#include "desktop/automation/ErrorWatch.h"
#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// Runs a script of taps and expectations, one command per line; `./play --help` lists them. The game runs as
/// fast as possible and draws only for screenshots. Any error that is logged while this object exists fails
/// the script.
class ScriptPlayer {
  public:
    /// `more` adds commands that depend on the game or the phone.
    explicit ScriptPlayer(std::vector<ScriptCommand> more = {});
    /// Returns false if the script can't be read or is invalid.
    bool load(const std::string& file);
    bool takesPictures() const;
    /// Runs the command that has to run before the game starts, if there is one. Returns false if it fails.
    bool prepare();
    /// Runs the other commands. Returns false at the first one that fails. The window is needed for pictures.
    bool play(Window* window);
    /// False if an error was logged, even after the last command, for example while the game was closing.
    bool hasCleanLog() { return checkLog(lines.empty() ? 0 : lines.back().number); }
    /// What went wrong, as "FILE:LINE: reason".
    const std::string& problem() const { return reason; }

  private:
    struct Line {
        int number;
        const ScriptCommand* command;
        std::vector<std::string> values;
    };
    bool fail(int line, const std::string& why);
    bool run(const Line& line, Window* window);
    bool checkLog(int line);

    ErrorWatch errors;
    std::vector<ScriptCommand> commands;
    std::string script;
    std::vector<Line> lines;
    std::string reason;
};

}  // namespace dov
