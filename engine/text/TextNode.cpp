/*
 * Lays out a text and draws it letter by letter. A new text or font is shaped once; arrange() then
 * condenses the letters, breaks the lines, places the glyphs and sets the node's size. Pictures
 * are fetched only in draw(), when the layout, the outline or the glyph pages have changed.
 * start() has to come first, because arrange() needs the font that it sets. Letter proxies are
 * child nodes whose transform, colour and opacity are applied while the text draws their glyphs.
 */
#include <algorithm>
#include <cmath>

#include "engine/base/Utf8.h"
#include "engine/graphics/Canvas.h"
#include "engine/scene/Director.h"
#include "engine/text/Fonts.h"
#include "engine/text/GlyphPages.h"
#include "engine/text/Label.h"
#include "engine/text/Typesetter.h"

namespace dov {
namespace {

/// Letters are condensed to no less than this fraction of their width.
constexpr float narrowest = 0.8f;

/// The proxy node for one letter. The label draws all letters itself, so that no outline covers a neighbour.
class Letter : public Made<Letter, Node> {
  public:
    bool init(const Rect& box) {
        setAnchor({0.5f, 0.5f});
        settle(box);
        return true;
    }
    /// Moves to the letter's new place in the layout, but keeps an offset that the game has set.
    void settle(const Rect& box) {
        // From a centre of (10, 0) to one of (30, 0), a letter that the game shows at (10, 5) goes
        // to (30, 5). `home` must change last, since the offset is measured from the old one.
        setPosition(position() + box.center() - home.center());
        setSize(box.size());
        home = box;
    }
    /// Transforms from the letter's place in the layout to where it is shown.
    Affine moved() const { return toParent() * Affine{1, 0, 0, 1, -home.x, -home.y}; }

  private:
    Rect home;
};

// Multiplies two colour channels, where 255 stands for 1: 200 and 128 give 100.
uint8_t times(int a, int b) { return static_cast<uint8_t>(a * b / 255); }

// At 1.5 pixels per point, 3.5 points are 5.25 pixels, which become 5 pixels or 3.33 points.
float wholePixels(float points) {
    const float scale = glyphPages::pixelScale();
    return std::round(points * scale) / scale;
}

/// Letters that are not scaled are only sharp if they begin on a whole pixel.
Affine onWholePixels(Affine world) {
    if (world.a != 1 || world.b != 0 || world.c != 0 || world.d != 1) return world;
    // The rounded distance is the one from the visible corner, not from the origin of the
    // coordinates.
    const Vec2 corner = director().visibleOrigin();
    world.tx = corner.x + wholePixels(world.tx - corner.x);
    world.ty = corner.y + wholePixels(world.ty - corner.y);
    return world;
}

}  // namespace

struct TextNode::Setting : Ref {
    // `glyph` is an index into `glyphs`, and `pen` its start on the baseline, in the node's
    // coordinates.
    struct Placed {
        int glyph;
        Vec2 pen;
    };
    // The picture's box is already at its place in the node; `letter` finds the proxy.
    struct Drawn {
        GlyphPicture picture;
        int letter;
    };

    std::string text;
    std::u32string characters;
    TextStyle style;
    ref<Font> font;
    Color outline;
    float outlineWidth = 0;

    // Measures are fractions of the font size, so a new size or spacing needs no new shaping.
    std::vector<Glyph> glyphs;
    std::vector<Placed> placed;  // the glyphs on the lines, in the order of the text
    int lines = 1;
    float letterWidth = 1;             // fraction of a letter's own width; below 1 if the spacing is negative
    float letterSpacing = 0;           // the spacing that remains after condensing
    std::vector<ref<Letter>> proxies;  // by letter; empty until one is requested

    std::vector<Drawn> outlines;
    std::vector<Drawn> faces;
    unsigned generation = 0;  // of the pages that the pictures come from; 0 is none

    void shape() { glyphs = typesetter::shape(characters, font); }
    void fitLetters();
    float advance(const Glyph& glyph) const { return glyph.advance * style.size * letterWidth; }
    std::vector<float> advances() const;
    Rect boxOf(const Placed& each) const;
    void drawGlyphs();
    Letter* proxy(int letter, const Node& label) const;
    void dropProxies(const Node& label);
    void draw(Canvas& canvas, const std::vector<Drawn>& pictures, const Affine& world, Color color,
              const Node& label);
};

/// A negative spacing condenses the letters, which would otherwise overlap.
void TextNode::Setting::fitLetters() {
    // At size 20, a spacing of -2 gives a width of 0.9 and leaves no spacing. A spacing of -6
    // stops at 0.8 and leaves -6 + 0.2 * 20 = -2, so the letters move together by the rest.
    letterWidth = style.size > 0 ? std::clamp(1 + style.spacing / style.size, narrowest, 1.f) : 1;
    letterSpacing = style.spacing + (1 - letterWidth) * style.size;
}

// The width of each character, for breakLines(). Glyphs of the same letter add up, but the spacing
// counts once. A character without a glyph, like a line break, stays at 0.
std::vector<float> TextNode::Setting::advances() const {
    std::vector<float> widths(characters.size());
    int last = -1;
    for (const Glyph& glyph : glyphs) {
        widths[glyph.letter] += advance(glyph);
        if (glyph.letter != last) widths[glyph.letter] += letterSpacing;
        last = glyph.letter;
    }
    return widths;
}

// With y up, the top is one ascent above the pen, and subtracting the height gives the lower edge
// where the box begins.
Rect TextNode::Setting::boxOf(const Placed& each) const {
    const float height = font->lineHeight() * style.size;
    return {each.pen.x, each.pen.y + font->ascent() * style.size - height, advance(glyphs[each.glyph]),
            height};
}

void TextNode::Setting::drawGlyphs() {
    // Read before any picture is fetched: fetching can fill the pages and have them discarded. The
    // generation then no longer matches, and the next draw() fetches all pictures again.
    generation = glyphPages::generation();
    outlines.clear();
    faces.clear();
    const float pixel = 1 / glyphPages::pixelScale();
    float line = 0;
    float end = -1e6f;  // right edge of the previous letter on that line
    long moved = 0;     // pixels by which that letter was shifted
    for (const Placed& each : placed) {
        const Glyph& glyph = glyphs[each.glyph];
        Vec2 place{wholePixels(each.pen.x + glyph.shift.x * style.size * letterWidth),
                   wholePixels(each.pen.y + glyph.shift.y * style.size)};
        // Captures `place` by reference, so that the outline and the face both get the shift
        // computed below.
        const auto add = [&](std::vector<Drawn>& pictures, GlyphPicture picture) {
            picture.box.x += place.x;
            picture.box.y += place.y;
            pictures.push_back({std::move(picture), glyph.letter});
        };
        GlyphPicture face = glyph.font->picture(glyph.id, style.size, 0, letterWidth);
        // Blanks have no picture. Skipping them leaves `end` and `moved` as the last visible
        // letter set them.
        if (!face.page) continue;
        // Rounding to whole pixels can make two letters overlap by more than their pictures' transparent
        // borders. The second one is then shifted, but not by more than the rounding error, because kerned
        // letters may overlap.
        const long overlap = std::lround((end - place.x - face.box.x) / pixel) - 1;
        // With a pixel of 1, an end at 20 and a face that begins at 18 overlap by 2 - 1 = 1, and
        // the letter moves by one. Two pixels are corrected only if the previous letter was
        // shifted itself, as its shift adds to the overlap. Anything larger counts as kerning and
        // leaves the letter in place.
        moved = each.pen.y == line && overlap > 0 && overlap <= std::min(moved + 1, 2L) ? overlap : 0;
        place.x += pixel * static_cast<float>(moved);
        line = each.pen.y;
        end = place.x + face.box.right();
        if (outlineWidth > 0) {
            GlyphPicture rim = glyph.font->picture(glyph.id, style.size, outlineWidth, letterWidth);
            if (rim.page) add(outlines, std::move(rim));
        }
        add(faces, std::move(face));
    }
}

// A proxy counts only while it is a child of this label. Once the game removes it, its letter is
// drawn as if it had none, and letter() makes a new one.
Letter* TextNode::Setting::proxy(int letter, const Node& label) const {
    if (proxies.empty()) return nullptr;
    Letter* const node = proxies[letter];
    return node && node->parent() == &label ? node : nullptr;
}

void TextNode::Setting::dropProxies(const Node& label) {
    // The list is emptied before the nodes are removed, and the exchanged copy keeps them alive
    // during the loop.
    for (const ref<Letter>& node : std::exchange(proxies, {})) {
        if (node && node->parent() == &label) node->removeFromParent();
    }
}

void TextNode::Setting::draw(Canvas& canvas, const std::vector<Drawn>& pictures, const Affine& world,
                             Color color, const Node& label) {
    for (const Drawn& each : pictures) {
        const GlyphPicture& picture = each.picture;
        const Letter* const node = proxy(each.letter, label);
        if (!node) {
            canvas.picturePart(*picture.page, picture.part, world, picture.box, color);
        } else if (node->isVisible() && node->opacity() > 0) {
            const Color tint = node->color();
            const Color own{times(color.r, tint.r), times(color.g, tint.g), times(color.b, tint.b),
                            times(color.a, node->opacity())};
            // The proxy's own transform applies first, within the label, and then the label's.
            canvas.picturePart(*picture.page, picture.part, world * node->moved(), picture.box, own);
        }
    }
}

TextNode::TextNode() : setting(new Setting()) { setAnchor({0.5f, 0.5f}); }

TextNode::~TextNode() = default;

void TextNode::start(const std::string& text, const TextStyle& style) {
    setting->text = text;
    setting->characters = utf8::decode(text);
    // The first call finds no font yet and therefore shapes the text, so the characters must be
    // set by then.
    setStyle(style);
}

const std::string& TextNode::text() const { return setting->text; }

void TextNode::setText(const std::string& text) {
    // Comes before the comparison, so setting the same text also resets all letters. The proxies
    // are indexed by the old characters and cannot outlast them.
    setting->dropProxies(*this);
    if (text == setting->text) return;
    setting->text = text;
    setting->characters = utf8::decode(text);
    setting->shape();
    arrange();
}

const TextStyle& TextNode::style() const { return setting->style; }

void TextNode::setStyle(const TextStyle& style) {
    // Compared before the style is overwritten. Only another font needs new glyphs; all else is
    // handled by arrange().
    const bool newFont = !setting->font || style.font != setting->style.font;
    setting->style = style;
    // The negated test also turns a size that is not a number into 0.
    if (!(style.size > 0)) setting->style.size = 0;
    if (newFont) {
        setting->font = fonts::get(style.font);
        setting->shape();
    }
    arrange();
}

void TextNode::setAlign(Align align, VAlign valign) {
    setting->style.align = align;
    setting->style.valign = valign;
    arrange();
}

void TextNode::setLineHeight(float height) {
    setting->style.lineHeight = height;
    arrange();
}

void TextNode::setSpacing(float spacing) {
    setting->style.spacing = spacing;
    arrange();
}

void TextNode::outlineWith(Color color, float width) {
    setting->outline = color;
    setting->outlineWidth = width;
    // The outline does not affect the layout, so it is enough that the next draw() fetches the
    // pictures again.
    setting->generation = 0;
}

int TextNode::letterCount() const { return static_cast<int>(setting->characters.size()); }

int TextNode::lineCount() const { return setting->lines; }

Node* TextNode::letter(int index) {
    Setting& s = *setting;
    if (index < 0 || index >= letterCount() || typesetter::isBlank(s.characters[index])) return nullptr;
    if (Letter* const known = s.proxy(index, *this)) return known;
    const auto letterOf = [&](const Setting::Placed& each) { return s.glyphs[each.glyph].letter; };
    // The placed glyphs are sorted by letter, which allows a binary search for the letter's first
    // one. An accent that was merged into the letter before it has no glyph of its own and yields
    // null.
    const auto each = std::ranges::lower_bound(s.placed, index, {}, letterOf);
    if (each == s.placed.end() || letterOf(*each) != index) return nullptr;
    s.proxies.resize(s.characters.size());
    s.proxies[index] = Letter::create(s.boxOf(*each));
    addChild(s.proxies[index]);
    return s.proxies[index];
}

void TextNode::arrange() {
    Setting& s = *setting;
    const TextStyle& style = s.style;
    // Must precede advances(), which uses the width and spacing set here.
    s.fitLetters();
    const std::vector<float> advances = s.advances();
    const std::vector<typesetter::Line> lines =
        typesetter::breakLines(s.characters, advances, style.box.width);
    s.lines = static_cast<int>(lines.size());

    const float lineHeight = style.lineHeight > 0 ? style.lineHeight : s.font->lineHeight() * style.size;
    const float height = lineHeight * static_cast<float>(lines.size());
    // There is always a maximum, as breakLines() returns one line even for an empty text.
    const float widest = std::ranges::max(lines, {}, &typesetter::Line::width).width;
    const Size room{style.box.width > 0 ? style.box.width : widest,
                    style.box.height > 0 ? style.box.height : height};
    setSize(room);

    // The share of the free space that is before the text.
    const auto share = [](auto place) { return static_cast<float>(place) / 2; };
    // The enum values 0, 1 and 2 become shares of 0, 0.5 and 1. A text of height 40 centred in a
    // room of 100 has its top at 100 - 60 * 0.5 = 70, and the first baseline is one ascent below.
    Vec2 pen{0, room.height - (room.height - height) * share(style.valign) - s.font->ascent() * style.size};
    s.placed.clear();
    int next = 0;
    const int count = static_cast<int>(s.glyphs.size());
    for (const typesetter::Line& line : lines) {
        // A line wider than the box has negative free space, so when centred it sticks out equally
        // on both sides.
        pen.x = (room.width - line.width) * share(style.align);
        while (next < count && s.glyphs[next].letter < line.begin) ++next;
        // Blanks dropped at a break lie between one line's end and the next one's beginning; the
        // loop above skips them, and they get no place.
        for (; next < count && s.glyphs[next].letter < line.end; ++next) {
            s.placed.push_back({next, pen});
            pen.x += s.advance(s.glyphs[next]);
            // The spacing follows a letter's last glyph, once per letter as in advances(), so the
            // pen's path matches the line's width.
            const bool letterEnds = next + 1 == count || s.glyphs[next + 1].letter != s.glyphs[next].letter;
            if (letterEnds) pen.x += s.letterSpacing;
        }
        pen.y -= lineHeight;
    }
    s.generation = 0;
    // Proxies that the game already holds follow their letters to the new layout.
    for (const Setting::Placed& each : s.placed) {
        if (Letter* const node = s.proxy(s.glyphs[each.glyph].letter, *this)) node->settle(s.boxOf(each));
    }
}

void TextNode::draw(Canvas& canvas, const Affine& world, Color shown) {
    if (!GraphicsDevice::get().draws()) return;
    Setting& s = *setting;
    // The pages count from 1, so the 0 set by arrange() and outlineWith() leads to new pictures.
    if (s.generation != glyphPages::generation()) s.drawGlyphs();
    const Color& rim = s.outline;
    const Affine place = onWholePixels(world);
    s.draw(canvas, s.outlines, place, {rim.r, rim.g, rim.b, times(rim.a, shown.a)}, *this);
    s.draw(canvas, s.faces, place, shown, *this);
}

}  // namespace dov
