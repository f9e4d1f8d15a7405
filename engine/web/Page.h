#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/graphics/Texture.h"

namespace dov::web {

/// A page of HTML, laid out for one width: what is to be drawn where, and which link lies under a point. It
/// runs no script and fetches nothing. All measures are the page's own pixels, counted from its upper left
/// corner.
class Page {
  public:
    struct Text {
        std::string words;
        std::string font;
        float size;
    };
    struct Box {};
    struct Bullet {};
    struct Item {
        Rect place;
        Color color;
        std::variant<Box, Bullet, Text, ref<Picture>> what;
    };

    /// What a page is laid out with. The two functions supply the files that the page refers to, by the names
    /// it uses, and return nothing for those that are not loaded.
    struct Resources {
        Size view;
        std::string font;
        std::string boldFont;
        std::function<ref<Picture>(const std::string& name)> picture;
        std::function<std::string(const std::string& name)> styleSheet;
    };

    /// The text must be within the limits (Limits.h).
    Page(const std::string& html, Resources resources);
    ~Page();

    /// False for a page that would take too long; it stays empty. Its style sheets have a say in that, so the
    /// text alone doesn't tell.
    bool isLaidOut() const;
    /// Wider than the view where something could not be wrapped.
    Size size() const;
    Color background() const;
    /// From back to front.
    const std::vector<Item>& items() const;
    /// The link's target as the page spells it.
    std::optional<std::string> linkAt(Vec2 point) const;
    /// How far down the element with this id begins.
    std::optional<float> topOf(const std::string& id) const;

  private:
    class Layout;
    std::unique_ptr<Layout> layout;
};

}  // namespace dov::web
