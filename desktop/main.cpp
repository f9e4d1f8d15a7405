#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <memory>

#include "desktop/DataFolder.h"
#include "desktop/Options.h"
#include "desktop/VirtualMachine.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/ScriptPlayer.h"
#include "engine/app/Seed.h"
#include "engine/app/Window.h"
#include "engine/audio/Audio.h"
#include "engine/graphics/NullDevice.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/app/GameApplication.h"

using namespace dov;

namespace {

enum ExitCode { played = 0, failed = 1, badOptions = 2, noDisplay = 3 };

int say(ExitCode code, const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
    return code;
}

}  // namespace

int main(int argc, char** argv) {
    std::string problem;
    std::optional<Options> options = Options::read(argc, argv, problem);
    if (!options) return say(badOptions, problem + "; ./play --help lists the options.");
    const bool isScript = !options->script.empty();
    if (isScript) setenv("TZ", "JST-9", 1);
    ScriptPlayer script;
    if (isScript && !script.load(options->script)) return say(failed, script.problem());

    const DataFolder data(options->data, isScript);
    const std::string pack = std::filesystem::absolute(options->pack);
    if (isScript) options->phone.emplace("ads", "off");
    virtualMachine::start({data.path() / "phone", pack, options->phone});

    NullDevice nothing;
    GraphicsDevice::set(&nothing);
    director().setWindowShape({static_cast<float>(options->width), static_cast<float>(options->height)});
    const bool hasWindow = !isScript || script.takesPictures();
    std::unique_ptr<Window> window;
    if (hasWindow) window = Window::open({options->width, options->height, isScript, !isScript}, problem);
    virtualMachine::join();
    if (hasWindow && !window) return say(noDisplay, "No window can be opened: " + problem);

    files::setWritableFolder(data.path());
    files::setPack(pack);
    settings().load();
    if (options->seed) seed::fix(*options->seed);
    if (options->clock) {
        deviceClock::hold(std::mktime(&*options->clock));
    } else if (isScript) {
        deviceClock::hold(std::time(nullptr));
    }
    audio::open(isScript);

    GameApplication game;
    bool good = game.applicationDidFinishLaunching();
    if (good && isScript) good = script.play(window.get());
    if (good && !isScript) frameLoop::run(*window);
    game.applicationDidEnterBackground();
    frameLoop::clear();
    audio::close();
    return good ? played : say(failed, script.problem());
}
