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

/// An HTML page, laid out for one width: a list of items to draw, and the links. It runs no scripts and
/// fetches nothing. All measures are page pixels, counted from the upper left corner.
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

    /// The input for the layout. The two functions return the files that the page refers to, by the names it
    /// uses, and nothing for those that are not loaded.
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

    /// False if the layout would take too long; the page is then empty.
    bool isLaidOut() const;
    /// Wider than the view if some content can't be wrapped.
    Size size() const;
    Color background() const;
    /// The items from back to front.
    const std::vector<Item>& items() const;
    /// The link's target as the page spells it.
    std::optional<std::string> linkAt(Vec2 point) const;
    /// The distance from the top of the page to the element with this id.
    std::optional<float> topOf(const std::string& id) const;

  private:
    class Layout;
    std::unique_ptr<Layout> layout;
};

}  // namespace dov::web
