#pragma once

#include <functional>
#include <string>

namespace dov {

/// The game's lifecycle callbacks, called on the main thread.
class Application {
  public:
    Application();
    virtual ~Application();
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;

    /// The running application, or nullptr.
    static Application* current();
};

/// The operating systems, with their platform codes.
enum class Platform { iphone = 4, android = 3, linux = 9 };
/// Android by default, even on the desktop; `setPlatform` changes it.
Platform platform();
void setPlatform(Platform p);

/// Opens a URL outside the game. False if the system can't open it, or if its scheme is not https, http,
/// market or mailto.
bool openUrl(const std::string& url);
/// For tests: the last URL that `openUrl` has accepted.
const std::string& lastOpenedUrl();

/// Logs a message and shows it in the system's message box, if there is one.
void showSystemMessage(const std::string& text, const std::string& title);
/// Sets the function that opens the message box. It must not block.
void setMessageBox(std::function<void(const std::string& text, const std::string& title)> show);
/// For tests: returns the text of the last system message and forgets it; empty when there was none.
std::string takeSystemMessage();

/// The direction of gravity, in g: (0, 0, -1) while the device lies on its back.
struct Tilt {
    float x = 0, y = 0, z = -1;
};
Tilt tilt();
void setTilt(Tilt t);

}  // namespace dov
