#pragma once

#include <string>

namespace dov {

/// The game's side of the frame loop: the subclass gets the three calls below on the main thread.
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

/// The numbers are fixed: the game's rules compare with them.
enum class Platform { iphone = 4, android = 3, linux = 9 };
/// Android, on the desktop too, unless a setting says otherwise.
Platform platform();
void setPlatform(Platform p);

/// Opens a web or store page outside the game: https, http, market and mailto only. False for any other
/// scheme, and when the system can't open it.
bool openUrl(const std::string& url);
/// For tests: the last page asked for.
const std::string& lastOpenedUrl();

/// A message in the system's own window, for faults outside any scene. It never stops the frames; without a
/// window it is only logged.
void showSystemMessage(const std::string& text, const std::string& title);
/// For tests: returns the text of the last system message and forgets it; empty when there was none.
std::string takeSystemMessage();

/// Tilt of the device, in g.
struct Tilt {
    float x = 0, y = 0, z = -1;
};
Tilt tilt();
void setTilt(Tilt t);

}  // namespace dov
