#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// A screen of the phone's own with something to read, such as the leaderboard. It lies above the whole game
/// until a tap or the back key ends it, or its time is over.
class NoticePanel final : public Made<NoticePanel, ColorLayer> {
  public:
    /// Opens one that waits for the player.
    static void show(const std::string& text, const std::string& title);
    /// With 0 seconds it waits for the player.
    bool init(const std::string& title, const std::string& text, double seconds, std::function<void()> ended);

  private:
    void end();

    std::function<void()> callback;
};

}  // namespace dov
