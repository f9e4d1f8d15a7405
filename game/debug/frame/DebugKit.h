#pragma once

#include <functional>
#include <string>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Scene.h"
#include "engine/text/Label.h"
#include "engine/widget/MenuItem.h"

namespace dov {

/// Plain widgets for the debug tools, and actions that many of their rows share.
namespace debug {

inline constexpr char messageTitle[] = "デバッグ";
inline constexpr Vec2 centered{0.5f, 0.5f};
inline constexpr Vec2 fromLeft{0, 0.5f};
inline constexpr Vec2 fromRight{1, 0.5f};

/// Shows a message in the system's own message box.
void tell(const std::string& text, const std::string& title = messageTitle);

struct TextLook {
    float size = 30;
    Vec2 anchor = centered;
    float maxWidth = 0;  // a wider text gets a smaller size
    Color color = colors::black;
};
/// A text in the fallback font.
Label* text(Node& parent, const std::string& words, Vec2 at, const TextLook& look = {});
/// A button that is only a text.
ref<MenuItem> textItem(const std::string& words, std::function<void()> tapped, float size = 30,
                       Color color = colors::white);

/// An action that opens a scene above the running one.
template <class SceneClass, class... Args>
std::function<void()> opens(Args... args) {
    return [args...] { director().pushScene(SceneClass::createScene(args...)); };
}
/// An action that replaces the running scene: `leadsTo(routes::clockStory, 2)`.
template <class Route, class... Args>
std::function<void()> leadsTo(Route route, Args... args) {
    return [route, args...] { director().replaceScene(route(args...)); };
}

/// Formats a time as "1h 02m 05s", with a minus sign if it has passed.
std::string formatLeftTime(int64_t seconds);
/// The time from now until a moment of the game's clock, formatted by `formatLeftTime`.
std::string timeUntil(int64_t moment);
int64_t now();

}  // namespace debug

}  // namespace dov
