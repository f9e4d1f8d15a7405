/*
 * Sets up the virtual machine, the window, files, clock and sound for one run of the game and
 * takes them down again. The constructor prepares everything, start then launches the game, and
 * the destructor ends it before the sound that it uses.
 */
#include "desktop/Session.h"

#include <ctime>
#include <filesystem>

#include "desktop/NoticePanel.h"
#include "desktop/VirtualMachine.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/Seed.h"
#include "engine/audio/Audio.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/app/startup/StartupHook.h"

namespace dov {

Session::Session(const Options& options, bool withWindow)
    : data(options.data, options.isScript() || !options.player.empty()) {
    const std::string pack = std::filesystem::absolute(options.pack);
    virtualMachine::Settings phone = options.phone;
    // insert and emplace keep existing entries, so a value given with --phone wins over these
    // defaults.
    if (options.isScript()) phone.insert({{"ads", "off"}, {"notices", "off"}});
    if (!options.isScript()) phone.emplace("cloud", DataFolder::sharedCloud());
    virtualMachine::start({data.path() / "phone", pack, phone});

    GraphicsDevice::set(&nothing);
    director().setWindowShape({static_cast<float>(options.width), static_cast<float>(options.height)});
    if (withWindow)
        shown =
            Window::open({options.width, options.height, options.isScript(), !options.isScript()}, reason);
    // Comes before the return below, so the virtual machine is joined even if the window failed to
    // open.
    virtualMachine::join();
    // With a reason set, the files, settings, clock and audio stay unprepared.
    if (!reason.empty()) return;

    files::setWritableFolder(data.path());
    files::setPack(pack);
    settings().load();
    setPlatform(options.platform);
    if (!options.isScript()) setMessageBox(NoticePanel::show);
    // By default, scripts have a fixed seed and clock, so that each run is the same.
    if (options.seed || options.isScript()) seed::fix(options.seed.value_or(1));
    if (options.clock) {
        // mktime changes its argument, and the options are const, so it gets a copy.
        std::tm local = *options.clock;
        deviceClock::hold(std::mktime(&local));
    } else if (options.isScript()) {
        constexpr int64_t morning = 1768435200;  // 15 January 2026, 9:00 in Japan
        deviceClock::hold(morning);
    }
    audio::open(options.isScript());
}

bool Session::start() {
    dovrelin_app_init(nullptr);
    return Application::current()->applicationDidFinishLaunching();
}

Session::~Session() {
    // There is no application if start was never called.
    if (Application* const game = Application::current()) game->applicationDidEnterBackground();
    frameLoop::clear();
    releaseApplication();  // waits for the thread that preloads sounds
    audio::close();
}

}  // namespace dov
