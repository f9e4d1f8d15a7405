#include "tools/assetc/pictures/ContactSheet.h"

#include <algorithm>

#include "tools/assetc/core/Plan.h"
#include "tools/assetc/pictures/Image.h"

namespace dov {

namespace fs = std::filesystem;

namespace {

constexpr int pageWidth = 1500, pageHeight = 1400, gap = 12, caption = 16, tallest = 420;

struct Thumbnail {
    std::string path;
    Size size;
    double scale = 1;
    int x = 0, y = 0, page = 0;
};

std::vector<Thumbnail> arranged(const fs::path& pack, const std::string& part) {
    std::vector<Thumbnail> found;
    for (const auto& file : fs::recursive_directory_iterator(pack)) {
        const std::string path = file.path().lexically_relative(pack).generic_string();
        if (path.ends_with(".png") && path.find(part) != std::string::npos) found.push_back({path, {}});
    }
    std::sort(found.begin(), found.end(),
              [](const Thumbnail& a, const Thumbnail& b) { return a.path < b.path; });
    int x = gap, y = gap, rowHeight = 0, page = 0;
    for (Thumbnail& picture : found) {
        cairo_surface_t* surface = cairo_image_surface_create_from_png((pack / picture.path).c_str());
        picture.size = {cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface)};
        cairo_surface_destroy(surface);
        picture.scale =
            std::min({1.0, tallest / std::max(1.0, static_cast<double>(picture.size.height)),
                      (pageWidth - 2 * gap) / std::max(1.0, static_cast<double>(picture.size.width))});
        const int width = std::max(110, static_cast<int>(picture.size.width * picture.scale));
        const int height = static_cast<int>(picture.size.height * picture.scale) + caption;
        if (x + width + gap > pageWidth) {
            x = gap;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        if (y + height + gap > pageHeight) {
            x = y = gap;
            rowHeight = 0;
            page++;
        }
        picture.x = x;
        picture.y = y;
        picture.page = page;
        x += width + gap;
        rowHeight = std::max(rowHeight, height);
    }
    return found;
}

}  // namespace

void drawContactSheets(const fs::path& pack, const fs::path& folder, const std::string& part) {
    const std::vector<Thumbnail> pictures = arranged(pack, part);
    if (pictures.empty()) throw Fault({pack.string()}, "has no such picture");
    inParallel(static_cast<size_t>(pictures.back().page) + 1, [&](size_t page) {
        const Image sheet({pageWidth, pageHeight});
        cairo_t* cairo = cairo_create(sheet.surface());
        cairo_set_source_rgb(cairo, 0.55, 0.68, 0.5);
        cairo_paint(cairo);
        cairo_select_font_face(cairo, "sans-serif", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
        cairo_set_font_size(cairo, 10);
        for (const Thumbnail& picture : pictures) {
            if (picture.page != static_cast<int>(page)) continue;
            cairo_surface_t* surface = cairo_image_surface_create_from_png((pack / picture.path).c_str());
            cairo_save(cairo);
            cairo_translate(cairo, picture.x, picture.y + caption);
            cairo_scale(cairo, picture.scale, picture.scale);
            cairo_set_source_surface(cairo, surface, 0, 0);
            cairo_paint(cairo);
            cairo_restore(cairo);
            cairo_surface_destroy(surface);
            cairo_set_source_rgb(cairo, 0, 0, 0);
            cairo_move_to(cairo, picture.x, picture.y + caption - 5);
            const std::string name = fs::path(picture.path).stem().string();
            cairo_show_text(cairo, (name + " " + picture.size.text()).c_str());
        }
        cairo_destroy(cairo);
        writeFile(folder / ("page" + std::to_string(page + 1) + ".png"), sheet.png());
    });
}

}  // namespace dov
