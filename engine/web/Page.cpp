/*
 * Lays out a page with litehtml and keeps the result as a flat list of items. litehtml parses the
 * page and places its boxes; meanwhile it calls back into Layout to measure text and to get
 * pictures and style sheets by name, and finally to draw, which appends to the list. All of this
 * happens in the constructor, so the public methods only read the result. Links and ids are looked
 * up in litehtml's document, which therefore lives as long as the page.
 */
#include "engine/web/Page.h"

#include <litehtml/litehtml.h>

#include <algorithm>
#include <cmath>
#include <deque>

#include "engine/base/Utf8.h"
#include "engine/text/Fonts.h"
#include "engine/text/Typesetter.h"
#include "engine/web/Limits.h"

namespace dov::web {
namespace {

namespace html = litehtml;

// Elements without a display rule are laid out inline, so without this sheet headings and
// paragraphs would run together. It is loaded before the document is created, and the page's own
// styles can override it.
constexpr const char* plainStyle = R"(
    html, body, div, p, pre, blockquote, hr, h1, h2, h3, h4, h5, h6, ul, ol, dl, dt, dd, br, address,
        header, footer, main, nav, section, article, aside, figure, figcaption { display: block }
    head, title, meta, link, style, script, template, iframe, object { display: none }
    body { margin: 8px }
    p, pre, ul, ol, dl, hr, h1, h2, h3, h4, h5, h6 { margin: 0.8em 0 }
    h1, h2, h3, h4, h5, h6, b, strong, th { font-weight: bold }
    h1 { font-size: 1.8em }
    h2 { font-size: 1.4em }
    h3 { font-size: 1.15em }
    small { font-size: 0.8em }
    pre { white-space: pre-wrap }
    hr { border-top: 1px solid gray }
    a:link { color: #1558b0; text-decoration: underline }
    img { display: inline-block }
    ul, ol, dd, blockquote { padding-left: 1.8em }
    ul { list-style-type: disc }
    ol { list-style-type: decimal }
    li { display: list-item }
    table { display: table; border-collapse: separate; border-spacing: 2px }
    caption { display: table-caption }
    thead, tbody, tfoot { display: table-row-group; vertical-align: middle }
    tr { display: table-row; vertical-align: inherit }
    td, th { display: table-cell; vertical-align: inherit; padding: 1px }
)";

constexpr int usualFontSize = 16;
constexpr int largestFontSize = 64;
constexpr int boldFrom = 600;
/// Longer words, such as URLs, are split into pieces of this length.
constexpr size_t longestWord = 24;

Color colorOf(html::web_color c) { return {c.red, c.green, c.blue, c.alpha}; }

Rect rectOf(int x, int y, int width, int height) {
    return {static_cast<float>(x), static_cast<float>(y), static_cast<float>(width),
            static_cast<float>(height)};
}
Rect rectOf(const html::position& p) { return rectOf(p.x, p.y, p.width, p.height); }

int whole(float pixels) { return static_cast<int>(std::lround(pixels)); }

/// How often litehtml lays out a box's content. For a table cell, it tries the narrowest and the widest width
/// before the final one. Other boxes that are as wide as their content are laid out twice.
int passesOver(const html::element& box) {
    const html::style_display display = box.get_display();
    if (display == html::display_none) return 0;
    const bool shrinks = display == html::display_table || display == html::display_inline_table ||
                         display == html::display_inline_block || box.get_float() != html::float_none ||
                         box.get_element_position() == html::element_position_absolute ||
                         box.get_element_position() == html::element_position_fixed;
    // The two factors multiply: a floating table cell counts 3 * 2 = 6 passes, an inline block 2
    // and a plain block 1.
    return (display == html::display_table_cell ? 3 : 1) * (shrinks ? 2 : 1);
}

/// The number of layout steps. Nested boxes multiply them: a dozen levels would block the game for seconds.
double placingsOf(const html::element& box) {
    double content = 0;
    for (int i = 0; i < static_cast<int>(box.get_children_count()); ++i)
        content += placingsOf(*box.get_child(i));
    // A word in a table counts 1, its cell 1 + 3 * 1 = 4, the row 5, the row group 6 and the table
    // 1 + 2 * 6 = 13. A second such table around it already brings 85.
    return 1 + passesOver(box) * content;
}

}  // namespace

/// Measures text for litehtml and records what litehtml draws.
class Page::Layout final : public html::document_container {
  public:
    Layout(const std::string& text, Resources given) : resources(std::move(given)) {
        context.load_master_stylesheet(plainStyle);
        document = html::document::createFromUTF8(text.c_str(), this, &context);
        // The estimate needs the finished element tree, but must come before render, whose time it
        // limits. If it is too high, nothing is drawn and the list of items stays empty.
        isLaidOut = placingsOf(*document->root()) <= mostPlacings;
        if (!isLaidOut) return;
        document->render(whole(resources.view.width));
        // Draws the page once, unscrolled and without a clip rectangle, so the list also has what
        // lies below the view.
        document->draw(0, 0, 0, nullptr);
    }
    virtual ~Layout() { document.reset(); }  // its destructor calls `delete_font` on this object

    // As the first member, this would be destroyed last, after the context and the faces; the
    // reset in the destructor releases it while they still exist.
    html::document::ptr document;
    bool isLaidOut = false;
    std::vector<Item> items;
    Color background = colors::white;

  private:
    using Handle = html::uint_ptr;
    struct Face {
        std::string name;
        ref<Font> font;
        float size;
        bool isUnderlined;
    };

    Handle create_font(const char*, int size, int weight, html::font_style, unsigned decoration,
                       html::font_metrics* metrics) override {
        // The family name and the slant are ignored: a page has just these two fonts.
        const std::string& name = weight >= boldFrom ? resources.boldFont : resources.font;
        const Face& face = faces.emplace_back(Face{name, fonts::get(name),
                                                   static_cast<float>(std::clamp(size, 1, largestFontSize)),
                                                   (decoration & html::font_decoration_underline) != 0});
        // Both fonts get the same metrics, so that bold and normal words share a baseline.
        metrics->height = whole(face.size * 1.2f);
        // For size 16, the height is 19, the ascent 16, the descent 3 and the x-height 8.
        // NodeMaker relies on the ascent being the font size when it places a label.
        metrics->ascent = whole(face.size);
        metrics->descent = metrics->height - metrics->ascent;
        metrics->x_height = whole(face.size / 2);
        return faces.size();
    }
    // For a handle of 0, the index wraps around to the largest number, and at() throws instead of
    // reading outside the list.
    const Face& faceOf(Handle handle) const { return faces.at(handle - 1); }

    int text_width(const char* text, Handle handle) override {
        const Face& face = faceOf(handle);
        float width = 0;
        for (const Glyph& glyph : typesetter::shape(utf8::decode(text), face.font)) width += glyph.advance;
        // Advances are in units of the font size. Rounding once per word keeps the errors of
        // single glyphs from adding up: three advances of 0.55 at size 16 make 26.4 and thus 26,
        // while rounding each would give 27.
        return whole(width * face.size);
    }

    /// litehtml can't break Japanese lines, so it gets the pieces between which our labels would wrap.
    void split_text(const char* text, const std::function<void(const char*)>& onWord,
                    const std::function<void(const char*)>& onSpace) override {
        std::u32string word;
        const auto endWord = [&] {
            // Empties the word for the next one and skips empty words, such as those between two
            // spaces. The encoded string lives until the callback returns.
            if (!word.empty()) onWord(utf8::encode(std::exchange(word, {})).c_str());
        };
        for (const char32_t c : utf8::decode(text)) {
            const bool isSpace = c == U' ' || (c >= U'\t' && c <= U'\r');
            // The word ends before c is added, so 60 letters without a possible break become
            // pieces of 24, 24 and 12.
            if (isSpace || word.size() >= longestWord ||
                (!word.empty() && typesetter::mayBreak(word.back(), c)))
                endWord();
            if (isSpace) {
                onSpace(utf8::encode(c).c_str());
            } else {
                word += c;
            }
        }
        endWord();
    }

    /// litehtml draws word by word; words that follow each other on a line are joined again.
    void draw_text(Handle, const char* words, Handle handle, html::web_color color,
                   const html::position& at) override {
        const Face& face = faceOf(handle);
        const Rect place = rectOf(at);
        // The top of a Rect is y plus height, which on a page is the lower edge, so the underline
        // takes the last row of pixels. It must be added before the pointer below is taken,
        // because a growing vector may move its items.
        if (face.isUnderlined) fill({place.x, place.top() - 1, place.width, 1}, color);
        Item* const line = lastLine < items.size() ? &items[lastLine] : nullptr;
        // A word joins the line only if it looks the same and starts exactly where the line ends:
        // one at x = 40 joins a line that starts at 10 and is 30 wide. Comparing floats for
        // equality works because all these values are whole pixels. Underlines in between don't
        // matter, since lastLine is the index of a text, not of the newest item.
        if (line && lastFace == handle && line->color == colorOf(color) && line->place.y == place.y &&
            line->place.right() == place.x) {
            std::get<Text>(line->what).words += words;
            line->place.width += place.width;
        } else {
            lastLine = items.size();
            lastFace = handle;
            items.push_back({place, colorOf(color), Text{words, face.name, face.size}});
        }
    }

    void fill(const Rect& place, html::web_color color) {
        // Drops what would be invisible. The borders rely on this, as they pass a width of 0 for
        // an edge without a line.
        if (color.alpha > 0 && place.width > 0 && place.height > 0)
            items.push_back({place, colorOf(color), Box{}});
    }

    void draw_list_marker(Handle, const html::list_marker& marker) override {
        items.push_back({rectOf(marker.pos), colorOf(marker.color), Bullet{}});
    }

    /// litehtml calls this for each <img>, too. Backgrounds are not tiled.
    void draw_background(Handle, const html::background_paint& paint) override {
        // The root's color becomes no item but the background, with which WebView fills its whole
        // area, even where the page is shorter.
        if (!paint.is_root) {
            fill(rectOf(paint.clip_box), paint.color);
        } else if (paint.color.alpha > 0) {
            background = colorOf(paint.color);
        }
        // A picture that isn't loaded yet draws nothing, but asking for its name is how WebView
        // learns that the page needs it.
        if (const ref<Picture> picture = paint.image.empty() ? nullptr : resources.picture(paint.image)) {
            const Rect place =
                rectOf(paint.position_x, paint.position_y, paint.image_size.width, paint.image_size.height);
            items.push_back({place, colors::white, picture});
        }
    }

    /// Every style of line is drawn solid, and corners are square.
    void draw_borders(Handle, const html::borders& all, const html::position& at, bool) override {
        const auto width = [](const html::border& border) {
            // litehtml's enumeration starts with the styles none and hidden, so the greater values
            // are the visible ones.
            return border.style > html::border_style_hidden ? static_cast<float>(border.width) : 0;
        };
        const Rect box = rectOf(at);
        const float bottom = box.y + box.height;
        fill({box.x, box.y, box.width, width(all.top)}, all.top.color);
        fill({box.x, bottom - width(all.bottom), box.width, width(all.bottom)}, all.bottom.color);
        // The sides have the full height and are drawn after the top and bottom, so their color
        // wins in the corners.
        fill({box.x, box.y, width(all.left), box.height}, all.left.color);
        fill({box.right() - width(all.right), box.y, width(all.right), box.height}, all.right.color);
    }

    void get_image_size(const char* name, const char*, html::size& size) override {
        // Until a picture is loaded it measures 0 by 0, so its arrival can move everything around
        // it. WebView therefore repeats the layout with all files.
        const ref<Picture> picture = resources.picture(name);
        size.width = picture ? whole(picture->size().width) : 0;
        size.height = picture ? whole(picture->size().height) : 0;
    }

    /// Imports each style sheet only once, because one may import itself.
    void import_css(std::string& text, const std::string& name, std::string&) override {
        if (std::ranges::find(imported, name) != imported.end()) return;
        // The name is noted at the first import; a later one leaves the text as it is, which ends
        // a cycle.
        imported.push_back(name);
        text = resources.styleSheet(name);
    }

    void get_client_rect(html::position& client) const override {
        client = {0, 0, whole(resources.view.width), whole(resources.view.height)};
    }
    void get_media_features(html::media_features& media) const override {
        media.type = html::media_type_screen;
        media.width = media.device_width = whole(resources.view.width);
        media.height = media.device_height = whole(resources.view.height);
    }
    // In CSS, 72 points are as long as 96 pixels, so 12 points become 16 pixels.
    int pt_to_px(int points) const override { return whole(static_cast<float>(points) * 4 / 3); }
    int get_default_font_size() const override { return usualFontSize; }
    const char* get_default_font_name() const override { return "sans-serif"; }

    // Not needed by our pages

    void delete_font(Handle) override {}
    // Nothing is loaded ahead: get_image_size and draw_background ask for a picture when they need
    // it.
    void load_image(const char*, const char*, bool) override {}
    void set_caption(const char*) override {}
    void set_base_url(const char*) override {}
    void link(const html::document::ptr&, const html::element::ptr&) override {}
    void on_anchor_click(const char*, const html::element::ptr&) override {}
    void set_cursor(const char*) override {}
    void transform_text(std::string&, html::text_transform) override {}
    void set_clip(const html::position&, const html::border_radiuses&, bool, bool) override {}
    void del_clip() override {}
    void get_language(std::string&, std::string&) const override {}
    html::element::ptr create_element(const char*, const html::string_map&,
                                      const html::document::ptr&) override {
        // With null, litehtml creates its own element for the tag.
        return nullptr;
    }

    Resources resources;
    html::context context;
    std::deque<Face> faces;  // a handle is the index plus one
    std::vector<std::string> imported;
    // The index of the text that the next word may join. The initial value is beyond the end of
    // the list, so the first word starts a new item.
    size_t lastLine = SIZE_MAX;
    Handle lastFace = 0;
};

Page::Page(const std::string& text, Resources resources)
    : layout(std::make_unique<Layout>(text, std::move(resources))) {}

// Defined here because unique_ptr can only delete a Layout where that class is complete.
Page::~Page() = default;

bool Page::isLaidOut() const { return layout->isLaidOut; }

Size Page::size() const { return rectOf(0, 0, layout->document->width(), layout->document->height()).size(); }

Color Page::background() const { return layout->background; }

const std::vector<Page::Item>& Page::items() const { return layout->items; }

std::optional<std::string> Page::linkAt(Vec2 point) const {
    const int x = whole(point.x);
    const int y = whole(point.y);
    // Starts at the innermost element under the point and climbs, since a tap may hit bold text or
    // a picture inside the link. The point is passed twice, as document and as window position,
    // because the page is laid out unscrolled.
    for (auto element = layout->document->root()->get_element_by_point(x, y, x, y); element;
         element = element->parent()) {
        const char* const target = element->get_attr("href");
        if (target && std::string_view(element->get_tagName()) == "a") return target;
    }
    return std::nullopt;
}

std::optional<float> Page::topOf(const std::string& id) const {
    // Compares the ids itself instead of putting the id into a selector, where characters such as
    // a dot would have a meaning. If an id occurs twice, the first match counts.
    for (const html::element::ptr& element : layout->document->root()->select_all("[id]")) {
        // Includes the margin above the element: with its box at 100 and a margin of 12, the
        // result is 88.
        if (element->get_attr("id", "") == id)
            return rectOf(element->get_placement()).y - static_cast<float>(element->margin_top());
    }
    return std::nullopt;
}

}  // namespace dov::web
