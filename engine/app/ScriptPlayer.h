#pragma once

#include <string>
#include <vector>

namespace dov {

class Window;
struct ScriptCommand;

/// Plays a script of taps and looks, one command a line; `./play --help` lists them. It plays as a person
/// would, but as fast as game time can be made, and only the pictures that `shot` saves are drawn.
class ScriptPlayer {
  public:
    /// False when the script can't be read or understood.
    bool load(const std::string& file);
    bool takesPictures() const;
    /// False at the first line that fails. The window takes the pictures.
    bool play(Window* window);
    /// What went wrong, as "FILE:LINE: reason".
    const std::string& problem() const { return reason; }

  private:
    struct Line {
        int number;
        const ScriptCommand* command;
        std::vector<std::string> values;
    };
    bool fail(int line, const std::string& why);

    std::string script;
    std::vector<Line> lines;
    std::string reason;
};

}  // namespace dov
