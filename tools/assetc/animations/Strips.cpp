#include "tools/assetc/animations/Strips.h"

#include <algorithm>

#include "tools/assetc/animations/Animations.h"

namespace dov {

namespace {

constexpr int pageWidth = 1500, pageHeight = 1000, frames = 10, caption = 14;

struct Strip {
    std::string title;
    std::shared_ptr<const Animation> animation;
    size_t section;
};

void drawFrame(cairo_t* cairo, const Animation& animation, const std::vector<Animation::Piece>& pieces) {
    cairo_rectangle(cairo, 0, 0, animation.stage.width, animation.stage.height);
    cairo_set_source_rgba(cairo, 1, 1, 1, 0.14);
    cairo_fill(cairo);
    for (const Animation::Piece& piece : pieces) {
        const Pose& pose = piece.pose;
        const cairo_matrix_t matrix{pose.a, pose.b, pose.c, pose.d, pose.x, pose.y};
        cairo_save(cairo);
        cairo_transform(cairo, &matrix);
        cairo_set_source_surface(
            cairo, animation.pictures[static_cast<size_t>(piece.picture)].image.surface(), 0, 0);
        cairo_paint_with_alpha(cairo, pose.fade);
        cairo_restore(cairo);
    }
}

void drawStrip(cairo_t* cairo, const Strip& strip, double scale) {
    const Animation& animation = *strip.animation;
    const auto& all = animation.sections[strip.section].frames;
    cairo_set_source_rgb(cairo, 0, 0, 0);
    cairo_move_to(cairo, 4, caption - 3);
    cairo_show_text(cairo, strip.title.c_str());
    for (int i = 0; i < frames; i++) {
        cairo_save(cairo);
        cairo_translate(cairo, i * pageWidth / frames, caption);
        cairo_scale(cairo, scale, scale);
        // The last frame of most sections is the first of the next round, and tells nothing new.
        drawFrame(cairo, animation, all[static_cast<size_t>(i) * (all.size() - 1) / frames]);
        cairo_restore(cairo);
    }
}

}  // namespace

void drawStrips(Project& project, const std::filesystem::path& folder, const std::string& part) {
    std::vector<Actor> cast = readCast(project);
    std::erase_if(cast, [&](const Actor& actor) { return actor.name.find(part) == std::string::npos; });
    if (cast.empty()) throw Fault({"animations/list.txt"}, "no animation has " + part + " in its name");
    std::vector<std::shared_ptr<const Animation>> animations(cast.size());
    inParallel(cast.size(), [&](size_t i) {
        project.guarded([&] {
            Reader reader(project.sources);
            animations[i] = std::make_shared<Animation>(cast[i].puppet.animation(reader));
        });
    });

    cairo_t* cairo = nullptr;
    std::unique_ptr<Image> page;
    int pages = 0, y = pageHeight;
    const auto finish = [&] {
        if (!page) return;
        cairo_destroy(cairo);
        writeFile(folder / ("strips" + std::to_string(++pages) + ".png"), page->png());
    };
    for (size_t i = 0; i < cast.size(); i++) {
        if (!animations[i]) continue;
        const Animation& animation = *animations[i];
        const double scale = std::min(1.0, static_cast<double>(pageWidth) / frames / animation.stage.width);
        const int height = static_cast<int>(animation.stage.height * scale) + caption + 4;
        for (size_t section = 0; section < animation.sections.size(); section++) {
            if (y + height > pageHeight) {
                finish();
                page = std::make_unique<Image>(Size{pageWidth, pageHeight});
                cairo = cairo_create(page->surface());
                cairo_set_source_rgb(cairo, 0.55, 0.68, 0.5);
                cairo_paint(cairo);
                y = 0;
            }
            const double seconds = static_cast<double>(animation.sections[section].frames.size() - 1) /
                                   animation.framesPerSecond;
            cairo_save(cairo);
            cairo_translate(cairo, 0, y);
            drawStrip(
                cairo,
                {cast[i].name + " " + animation.sections[section].name + " " + numberText(seconds) + " s",
                 animations[i], section},
                scale);
            cairo_restore(cairo);
            y += height;
        }
    }
    finish();
}

}  // namespace dov
