#pragma once

#include <string>
#include <vector>

#include "desktop/automation/ErrorWatch.h"
#include "desktop/automation/ScriptCommand.h"

namespace dov {

/// Plays a script of taps and expectations, one command a line; `./play --help` lists them. It plays as a
/// person would, but as fast as game time can be made, and only the pictures that `shot` saves are drawn. Any
/// error that is logged during its lifetime fails the script.
class ScriptPlayer {
  public:
    /// `more` are the commands that need to know the game or the phone.
    explicit ScriptPlayer(std::vector<ScriptCommand> more = {});
    /// False when the script can't be read or understood.
    bool load(const std::string& file);
    bool takesPictures() const;
    /// Does what the script asks for before the game starts. False when that fails.
    bool prepare();
    /// False at the first line that fails. The window takes the pictures.
    bool play(Window* window);
    /// False if an error was logged after the last line, as while the game was closed.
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
