/*
 * Holds the state that the game shares with the system around it: the running application, the
 * platform, the tilt, and the last URL and message. It is plain data without locks. Outside
 * effects go through SDL or the message box function, and the last URL and message are recorded
 * first, so they can be read back even if nothing was shown.
 */
#include "engine/app/Application.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <array>
#include <string_view>
#include <utility>

#include "engine/app/Window.h"
#include "engine/base/Log.h"

namespace dov {
namespace {

Application* running = nullptr;
Platform chosen = Platform::android;
Tilt measured;
std::string lastMessage;
std::function<void(const std::string& text, const std::string& title)> messageBox;

std::string& lastUrl() {
    static std::string url;
    return url;
}

bool mayOpen(const std::string& url) {
    constexpr std::array<std::string_view, 4> allowed{"https:", "http:", "market:", "mailto:"};
    // Ignores case, and includes the colon so that a longer scheme with the same beginning doesn't
    // match.
    return std::any_of(allowed.begin(), allowed.end(), [&](std::string_view scheme) {
        return SDL_strncasecmp(url.c_str(), scheme.data(), scheme.size()) == 0;
    });
}

}  // namespace

Application::Application() { running = this; }

Application::~Application() {
    // A newer application may have taken over; its entry must stay.
    if (running == this) running = nullptr;
}

Application* Application::current() { return running; }

Platform platform() { return chosen; }
void setPlatform(Platform p) { chosen = p; }

bool openUrl(const std::string& url) {
    if (!mayOpen(url)) {
        log::warning("The game may not open this URL: " + url);
        return false;
    }
    lastUrl() = url;
    // While `Window::isSeen()` is false, nothing is opened and the call counts as a success.
    return !Window::isSeen() || SDL_OpenURL(url.c_str()) == 0;
}

const std::string& lastOpenedUrl() { return lastUrl(); }

void showSystemMessage(const std::string& text, const std::string& title) {
    log::warning(title + ": " + text);
    lastMessage = text;
    if (messageBox) messageBox(text, title);
}

void setMessageBox(std::function<void(const std::string& text, const std::string& title)> show) {
    messageBox = std::move(show);
}

std::string takeSystemMessage() { return std::exchange(lastMessage, {}); }

Tilt tilt() { return measured; }
void setTilt(Tilt t) { measured = t; }

}  // namespace dov
