/*
 * Makes contact sheets of animations as PNG pages. `drawStrips` loads the chosen animations in
 * parallel and builds one `Strip` per section. Each strip picks ten frames and measures how much
 * room their pieces need, which fixes its scale and height. The strips are then stacked onto pages
 * in a single thread, and the pages are drawn in parallel. Pages point to strips and strips point
 * into their animation, so the nested `strips` vectors must stay unchanged once the pages are
 * being filled.
 */
#include "tools/assetc/animations/Strips.h"

#include <algorithm>
#include <cmath>

#include "tools/assetc/animations/Animations.h"

namespace dov {

namespace {

constexpr int pageWidth = 1500, pageHeight = 1000, frames = 10, caption = 14, gap = 4;
constexpr double cell = static_cast<double>(pageWidth) / frames;

/// Some frames of a section side by side.
class Strip {
  public:
    // `section` must belong to `played`, because `shown` keeps pointers to its frames and only the
    // shared `animation` keeps them alive. It needs at least one frame, as `size() - 1` is
    // unsigned. With 61 frames at 30 per second, the title says 2 s and the frames shown are 0, 6,
    // 12 and so on up to 54.
    Strip(const std::string& name, std::shared_ptr<const Animation> played, const Animation::Section& section)
        : animation(std::move(played)) {
        const double seconds = static_cast<double>(section.frames.size() - 1) / animation->framesPerSecond;
        title = name + " " + section.name + " " + numberText(std::round(seconds * 100) / 100) + " s";
        // Leaves out the last frame, which in a loop is the same as the first.
        for (size_t i = 0; i < frames; i++)
            shown.push_back(&section.frames[i * (section.frames.size() - 1) / frames]);
        for (const auto* frame : shown)
            for (const Animation::Piece& piece : *frame) reach(piece);
    }

    int height() const { return static_cast<int>((bottom - top) * scale()) + caption + gap; }

    void draw(cairo_t* cairo) const {
        cairo_set_source_rgb(cairo, 0, 0, 0);
        cairo_move_to(cairo, 4, caption - 3);
        cairo_show_text(cairo, title.c_str());
        for (size_t i = 0; i < frames; i++) {
            cairo_save(cairo);
            // The last call applies first: the view's top left corner moves to the origin, is
            // scaled, and then lands in cell `i` below the caption.
            cairo_translate(cairo, static_cast<double>(i) * cell, caption);
            cairo_scale(cairo, scale(), scale());
            cairo_translate(cairo, -left, -top);
            cairo_rectangle(cairo, left, top, right - left, bottom - top);
            // The clip keeps pieces that reach beyond the view out of the neighbouring cells.
            // `cairo_restore` lifts it again.
            cairo_clip(cairo);
            cairo_rectangle(cairo, 0, 0, animation->stage.width, animation->stage.height);
            cairo_set_source_rgba(cairo, 1, 1, 1, 0.14);
            cairo_fill(cairo);
            for (const Animation::Piece& piece : *shown[i]) draw(cairo, piece);
            cairo_restore(cairo);
        }
    }

  private:
    const Image& picture(const Animation::Piece& piece) const {
        return animation->pictures[static_cast<size_t>(piece.picture)].image;
    }

    /// Extends the view to pieces beside the stage, on each side by at most 60 % of its size.
    void reach(const Animation::Piece& piece) {
        const double most = 0.6;
        const Size size = picture(piece).size();
        const Pose& pose = piece.pose;
        for (const auto& [x, y] :
             {std::pair{0, 0}, {size.width, 0}, {0, size.height}, {size.width, size.height}}) {
            // Maps a corner of the picture to the stage with the same matrix that `draw` hands to
            // cairo. All four corners count, since a turned picture can reach furthest with any of
            // them.
            const double atX = pose.a * x + pose.c * y + pose.x, atY = pose.b * x + pose.d * y + pose.y;
            const Size stage = animation->stage;
            // On a stage 400 wide, `left` can sink to -240 and `right` can grow to 640. The view
            // includes the whole stage even if the pieces cover less of it.
            left = std::min(left, std::max(atX, -most * stage.width));
            top = std::min(top, std::max(atY, -most * stage.height));
            right = std::max({right, 1.0 * stage.width, std::min(atX, (1 + most) * stage.width)});
            bottom = std::max({bottom, 1.0 * stage.height, std::min(atY, (1 + most) * stage.height)});
        }
    }

    // Shrinks a wide view to its cell less the gap, but enlarges nothing. A view of 880 gets 146 /
    // 880, about 0.17. As `right` starts at 1, the divisor isn't zero even without pieces.
    double scale() const { return std::min(1.0, (cell - gap) / (right - left)); }

    void draw(cairo_t* cairo, const Animation::Piece& piece) const {
        const Pose& pose = piece.pose;
        const cairo_matrix_t matrix{pose.a, pose.b, pose.c, pose.d, pose.x, pose.y};
        cairo_save(cairo);
        cairo_transform(cairo, &matrix);
        cairo_set_source_surface(cairo, picture(piece).surface(), 0, 0);
        cairo_paint_with_alpha(cairo, pose.fade);
        cairo_restore(cairo);
    }

    std::shared_ptr<const Animation> animation;
    std::string title;
    std::vector<const std::vector<Animation::Piece>*> shown;
    double left = 0, top = 0, right = 1, bottom = 1;
};

}  // namespace

void drawStrips(Project& project, const std::filesystem::path& folder, const std::string& part) {
    std::vector<Actor> cast = readCast(project);
    std::erase_if(cast, [&](const Actor& actor) { return actor.name.find(part) == std::string::npos; });
    if (cast.empty()) throw Fault({"animations/list.txt"}, "no animation has " + part + " in its name");
    // There is one slot per actor from the start, so the threads write without a lock and the
    // pages follow the order of the cast.
    std::vector<std::vector<Strip>> strips(cast.size());
    inParallel(cast.size(), [&](size_t i) {
        project.guarded([&] {
            Reader reader(project.sources);
            const auto animation = std::make_shared<Animation>(cast[i].puppet.animation(reader));
            for (const Animation::Section& section : animation->sections)
                strips[i].emplace_back(cast[i].name, animation, section);
        });
    });

    std::vector<std::vector<const Strip*>> pages;
    // Starting with a full page makes the first strip open page one.
    int y = pageHeight;
    for (const auto& sections : strips)
        for (const Strip& strip : sections) {
            // A strip that would end at 1020 moves to a new page. One taller than a whole page is
            // still placed there, and its lower part is cut off.
            if (y + strip.height() > pageHeight) {
                pages.emplace_back();
                y = 0;
            }
            pages.back().push_back(&strip);
            y += strip.height();
        }
    inParallel(pages.size(), [&](size_t number) {
        const Image page({pageWidth, pageHeight});
        cairo_t* cairo = cairo_create(page.surface());
        cairo_set_source_rgb(cairo, 0.55, 0.68, 0.5);
        cairo_paint(cairo);
        for (const Strip* strip : pages[number]) {
            strip->draw(cairo);
            cairo_translate(cairo, 0, strip->height());
        }
        cairo_destroy(cairo);
        writeFile(folder / ("strips" + std::to_string(number + 1) + ".png"), page.png());
    });
}

}  // namespace dov
