/*
 * Reads the command line, opens a session, and lets either the frame loop or a script drive the
 * game. A step that fails leaves its reason as text; `say` prints that to stderr and hands back
 * the exit code. The script object is created before the session and outlives it, so errors logged
 * while the session closes still count.
 */
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>

#include "desktop/GameCommands.h"
#include "desktop/Options.h"
#include "desktop/Session.h"
#include "desktop/automation/ScriptPlayer.h"
#include "engine/app/FrameLoop.h"
#include "game/debug/DebugOverlays.h"

using namespace dov;

namespace {

/// On `noDisplay`, ./play runs a scripted tour without a window.
enum ExitCode { played = 0, failed = 1, badOptions = 2, noDisplay = 3 };

int say(ExitCode code, const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
    return code;
}

std::vector<ScriptCommand> commands() {
    std::vector<ScriptCommand> all = gameCommands();
    all.push_back({"debug tools", [](const ScriptCommand::Values&, Window*) {
                       DebugOverlays::switchOn();
                       return std::string();
                   }});
    return all;
}

int play(const Options& options, ScriptPlayer& script) {
    if (!std::filesystem::is_directory(std::filesystem::path(options.pack) / "master_data_enc"))
        return say(failed, "There is no asset pack in " + options.pack + "; ./play builds one");
    if (options.isScript()) {
        // POSIX turns the sign round: `JST-9` means nine hours ahead of UTC. Script runs thus get
        // the same local time on any machine.
        setenv("TZ", "JST-9", 1);
        if (!script.load(options.script)) return say(failed, script.problem());
    }
    // Normal play needs a window, a script only for pictures, so the script has to be loaded by
    // now.
    Session session(options, !options.isScript() || script.takesPictures());
    if (!session.problem().empty())
        return say(Window::hasDisplay() ? failed : noDisplay, "Can't open a window: " + session.problem());
    if (!options.player.empty()) {
        if (const std::string why = beginAsPlayer(options.player); !why.empty()) return say(failed, why);
    }
    if (!script.prepare()) return say(failed, script.problem());
    if (!session.start()) {
        if (!options.isScript()) frameLoop::run(*session.window());  // the first scene explains the problem
        return say(failed, "The game did not start, because it can't use the save");
    }
    if (options.debugTools) DebugOverlays::switchOn();
    if (!options.isScript()) {
        frameLoop::run(*session.window());
    } else if (!script.play(session.window())) {
        return say(failed, script.problem());
    }
    return played;
}

}  // namespace

int main(int argc, char** argv) {
    std::string problem;
    const std::optional<Options> options = Options::read(argc, argv, problem);
    if (!options) return say(badOptions, problem + "; ./play --help lists the options.");
    try {
        ScriptPlayer script(commands());
        const int code = play(*options, script);
        // `play` has destroyed its session by now, so an error during closing can still fail a
        // script that passed. A script that failed earlier keeps its own reason.
        if (code == played && options->isScript() && !script.hasCleanLog())
            return say(failed, script.problem());
        return code;
    } catch (const std::exception& fault) {
        return say(failed, fault.what());
    }
}
