#pragma once

#include <memory>
#include <string>

#include "desktop/DataFolder.h"
#include "desktop/Options.h"
#include "engine/app/Window.h"
#include "engine/graphics/NullDevice.h"

namespace dov {

/// Runs the game with everything that a phone provides: data folder, Java side, window, clock and sound. The
/// destructor sends the game to the background and ends it, as a phone does.
class Session {
  public:
    /// `withWindow` is false for scripts that take no screenshots.
    Session(const Options& options, bool withWindow);
    ~Session();
    Session(const Session&) = delete;
    Session& operator=(const Session&) = delete;

    Window* window() const { return shown.get(); }
    /// Why the window could not be opened; empty on success.
    const std::string& problem() const { return reason; }
    /// Starts the game; its first scene appears with the next step. Returns false if the save can't be used;
    /// the first scene then explains the problem.
    bool start();

  private:
    DataFolder data;
    NullDevice nothing;
    std::unique_ptr<Window> shown;
    std::string reason;
};

}  // namespace dov
