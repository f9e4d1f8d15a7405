#pragma once

#include <memory>
#include <string>

#include "desktop/DataFolder.h"
#include "desktop/Options.h"
#include "engine/app/Window.h"
#include "engine/graphics/NullDevice.h"

namespace dov {

/// The game with all that it finds on a phone: its folder, Java side, window, clock and sound. It leaves as
/// an app does, to the background, and ends with this.
class Session {
  public:
    /// A script that takes no pictures needs no window.
    Session(const Options& options, bool withWindow);
    ~Session();
    Session(const Session&) = delete;
    Session& operator=(const Session&) = delete;

    Window* window() const { return shown.get(); }
    /// Why there is no window, empty when all is well.
    const std::string& problem() const { return reason; }
    /// The game's start-up; its first scene is there from the next step on. False when the save can't be
    /// used, which that scene then says.
    bool start();

  private:
    DataFolder data;
    NullDevice nothing;
    std::unique_ptr<Window> shown;
    std::string reason;
};

}  // namespace dov
