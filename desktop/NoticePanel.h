#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// A text panel of the simulated phone, such as the leaderboard. It covers the game until a tap, the back key
/// or a timeout closes it.
class NoticePanel final : public Made<NoticePanel, ColorLayer> {
  public:
    static void show(const std::string& text, const std::string& title);
    /// 0 seconds means no timeout.
    bool init(const std::string& title, const std::string& text, double seconds, std::function<void()> ended);

  private:
    void end();

    std::function<void()> callback;
};

}  // namespace dov
