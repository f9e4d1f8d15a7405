#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/text/Label.h"

namespace dov {

/// A brown label with the time that is left. It calls `secondsLeft` when it is created, when it enters the
/// running scene and, while it is there, with every tick of the game's clock. It never shows less than zero.
///
///     CountdownLabel::addTo(panel, {309, 173}, 38, CountdownLabel::hours, [] { return getLeftTime(); });
class CountdownLabel final : public Made<CountdownLabel, Label> {
  public:
    /// The formats, with 3,725 and 65 seconds as examples. The first number is not limited.
    enum Form {
        hours,         // 01:02:05, 00:01:05
        minutes,       // 62:05, 01:05
        shortMinutes,  // 62:05, 1:05
    };
    using SecondsLeft = std::function<int64_t()>;

    static std::string textOf(int64_t seconds, Form form);
    static CountdownLabel* addTo(Node* parent, Vec2 at, float fontSize, Form form, SecondsLeft secondsLeft);
    bool init(float fontSize, Form form, SecondsLeft secondsLeft);

    /// The callback runs when the time is over. It can run again if there was time left in between.
    void whenOver(std::function<void()> callback) { onOver = std::move(callback); }
    /// Updates the text without waiting for the next tick. Returns the seconds shown.
    int64_t refresh();

    void onEnter() override;

  private:
    void tick();

    Form shownForm = hours;
    SecondsLeft askSecondsLeft;
    std::function<void()> onOver;
    bool wasOver = false;
};

}  // namespace dov
