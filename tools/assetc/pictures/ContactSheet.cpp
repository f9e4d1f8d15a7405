/*
 * Shows the finished pictures of a pack on a few large pages. `arranged` finds and loads them,
 * stretches those with a slice and gives each one a page and a position. Only then are the pages
 * drawn through `inParallel`: each call has its own surface and output file and merely reads the
 * common list of thumbnails.
 */
#include "tools/assetc/pictures/ContactSheet.h"

#include <algorithm>
#include <array>

#include "tools/assetc/core/Plan.h"
#include "tools/assetc/pictures/Image.h"
#include "tools/assetc/pictures/Pictures.h"

namespace dov {

namespace fs = std::filesystem;

namespace {

// All in pixels. `caption` is the strip above a picture that holds its name, and `tallest` limits
// the drawn height of a picture without it.
constexpr int pageWidth = 1500, pageHeight = 1400, gap = 12, caption = 16, tallest = 420;

Image readPng(const fs::path& path) {
    cairo_surface_t* surface = cairo_image_surface_create_from_png(path.c_str());
    Image image({cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface)});
    cairo_t* cairo = cairo_create(image.surface());
    cairo_set_source_surface(cairo, surface, 0, 0);
    cairo_paint(cairo);
    cairo_destroy(cairo);
    cairo_surface_destroy(surface);
    return image;
}

/// Stretches the picture's slice far enough to show any defects.
Image stretched(const Image& image, const Slice& slice) {
    const Size size = image.size();
    // The width always grows, but the height only if the slice leaves a margin above or below. A
    // 100x40 picture whose slice has the full height becomes 320x40.
    const Size grown{size.width + 220, size.height + (slice.height < size.height ? 110 : 0)};
    // `from` and `length` are in the source picture, `to` and `target` in the stretched one.
    struct Span {
        int from, length, to, target;
    };
    // Cuts one axis into margin, middle and margin; only the middle changes its length. Start 20,
    // length 60, whole 100 and target 320 give 0+20 to 0+20, 20+60 to 20+280 and 80+20 to 300+20.
    const auto spans = [](int start, int length, int whole, int target) {
        const int end = start + length;
        return std::array<Span, 3>{Span{0, start, 0, start},
                                   Span{start, length, start, target - whole + length},
                                   Span{end, whole - end, target - whole + end, whole - end}};
    };
    Image result(grown);
    cairo_t* cairo = cairo_create(result.surface());
    for (const Span& across : spans(slice.x, slice.width, size.width, grown.width))
        for (const Span& down : spans(slice.y, slice.height, size.height, grown.height)) {
            // A slice that touches an edge has an empty margin, and the scale below would divide
            // by zero.
            if (across.length == 0 || down.length == 0) continue;
            cairo_save(cairo);
            cairo_rectangle(cairo, across.to, down.to, across.target, down.target);
            // The whole picture is painted for each of the nine fields, so the clip has to keep it
            // inside its field. It is set before the scaling, in the result's pixels.
            cairo_clip(cairo);
            cairo_translate(cairo, across.to, down.to);
            cairo_scale(cairo, static_cast<double>(across.target) / across.length,
                        static_cast<double>(down.target) / down.length);
            cairo_set_source_surface(cairo, image.surface(), -across.from, -down.from);
            // Smoothing would mix in pixels from beyond the cut at the edges of a field.
            cairo_pattern_set_filter(cairo_get_source(cairo), CAIRO_FILTER_NEAREST);
            cairo_paint(cairo);
            cairo_restore(cairo);
        }
    cairo_destroy(cairo);
    return result;
}

struct Thumbnail {
    std::string path;
    Image image;
    double scale = 1;
    int x = 0, y = 0, page = 0;
};

std::vector<Thumbnail> arranged(Sources& sources, const fs::path& pack, const std::string& part) {
    const std::map<std::string, Slice> slices = readSlices(sources);
    std::vector<std::string> paths;
    for (const auto& file : fs::recursive_directory_iterator(pack)) {
        // Relative and with forward slashes, in the same form as the keys of `slices`.
        const std::string path = file.path().lexically_relative(pack).generic_string();
        if (path.ends_with(".png") && path.find(part) != std::string::npos) paths.push_back(path);
    }
    // The folder is listed in no fixed order; sorting gives the same pages each time.
    std::sort(paths.begin(), paths.end());
    std::vector<Thumbnail> pictures;
    int x = gap, y = gap, rowHeight = 0, page = 0;
    for (const std::string& path : paths) {
        Image image = readPng(pack / path);
        if (const auto slice = slices.find(path); slice != slices.end())
            image = stretched(image, slice->second);
        Thumbnail picture{path, image};
        const double drawnWidth = image.size().width, drawnHeight = image.size().height;
        // Pictures are shrunk but never enlarged: 900x840 gets min(1, 0.5, 1.64) = 0.5.
        picture.scale = std::min({1.0, tallest / drawnHeight, (pageWidth - 2 * gap) / drawnWidth});
        // Estimates the caption at 6 pixels per character, with 8 more characters for the size. A
        // five-letter name takes 78 pixels, so a narrow picture still gets room for its text.
        const int nameWidth = static_cast<int>(fs::path(path).stem().string().size() + 8) * 6;
        const int width = std::max(nameWidth, static_cast<int>(drawnWidth * picture.scale));
        const int height = static_cast<int>(drawnHeight * picture.scale) + caption;
        if (x + width + gap > pageWidth) {
            x = gap;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        // Comes after the row break, because that changes `y`. It can also happen within a row, if
        // a picture is taller than those before it. An empty page has room for any picture, since
        // none is taller than 436 pixels with its caption.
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
        pictures.push_back(std::move(picture));
    }
    return pictures;
}

}  // namespace

void drawContactSheets(Sources& sources, const fs::path& pack, const fs::path& folder,
                       const std::string& part) {
    const std::vector<Thumbnail> pictures = arranged(sources, pack, part);
    // Also needed because `back()` below requires at least one picture.
    if (pictures.empty()) throw Fault({pack.string()}, "has no such picture");
    // Page numbers only go up along the list, so the last picture has the highest one.
    inParallel(static_cast<size_t>(pictures.back().page) + 1, [&](size_t page) {
        const Image sheet({pageWidth, pageHeight});
        cairo_t* cairo = cairo_create(sheet.surface());
        cairo_set_source_rgb(cairo, 0.55, 0.68, 0.5);
        cairo_paint(cairo);
        cairo_select_font_face(cairo, "sans-serif", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
        cairo_set_font_size(cairo, 10);
        for (const Thumbnail& picture : pictures) {
            if (picture.page != static_cast<int>(page)) continue;
            cairo_save(cairo);
            cairo_translate(cairo, picture.x, picture.y + caption);
            cairo_scale(cairo, picture.scale, picture.scale);
            cairo_set_source_surface(cairo, picture.image.surface(), 0, 0);
            cairo_paint(cairo);
            // Ends the scaling, so that the caption is placed in page pixels and has the same size
            // for every picture.
            cairo_restore(cairo);
            cairo_set_source_rgb(cairo, 0, 0, 0);
            cairo_move_to(cairo, picture.x, picture.y + caption - 5);
            // The size is that of the loaded picture before scaling. For a picture with a slice,
            // it is the stretched size.
            cairo_show_text(
                cairo, (fs::path(picture.path).stem().string() + " " + picture.image.size().text()).c_str());
        }
        cairo_destroy(cairo);
        writeFile(folder / ("page" + std::to_string(page + 1) + ".png"), sheet.png());
    });
}

}  // namespace dov
