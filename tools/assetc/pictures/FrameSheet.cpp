/*
 * Arranges pictures in rows, tallest first, as soon as the sheet is constructed. png() and plist()
 * only read the stored positions, so the picture and its list agree.
 */
#include "tools/assetc/pictures/FrameSheet.h"

#include <algorithm>

#include "tools/assetc/core/PropertyList.h"

namespace dov {

FrameSheet::FrameSheet(std::vector<Frame> pictures) : placed(std::move(pictures)) {
    constexpr int gap = 2;
    int widest = 0, area = 0;
    for (const Frame& frame : placed) {
        widest = std::max(widest, frame.image.size().width);
        area += (frame.image.size().width + gap) * (frame.image.size().height + gap);
    }
    // The row width is a power of two from 64 up that fits the widest picture and whose square
    // covers the total area. Two 50x50 pictures need 2 * 52 * 52 = 5408, more than 64 * 64 = 4096,
    // so the limit becomes 128.
    int limit = 64;
    while (limit < widest || limit * limit < area) limit *= 2;

    // Sorting pointers leaves `placed` in the caller's order. The stable sort keeps pictures of
    // equal height in that order too, so the layout is reproducible.
    std::vector<Frame*> order;
    order.reserve(placed.size());
    for (Frame& frame : placed) order.push_back(&frame);
    std::stable_sort(order.begin(), order.end(), [](const Frame* a, const Frame* b) {
        return a->image.size().height > b->image.size().height;
    });
    int x = 0, y = 0, rowHeight = 0;
    for (Frame* frame : order) {
        const Size size = frame->image.size();
        if (x > 0 && x + size.width > limit) {
            y += rowHeight + gap;
            x = rowHeight = 0;
        }
        frame->x = x;
        frame->y = y;
        // Measured without the gap, so the sheet has no empty margin at its right and bottom
        // edges.
        used = {std::max(used.width, x + size.width), std::max(used.height, y + size.height)};
        x += size.width + gap;
        rowHeight = std::max(rowHeight, size.height);
    }
}

std::string FrameSheet::png() const {
    Image sheet(used);
    for (const Frame& frame : placed) sheet.draw(frame.image, frame.x, frame.y);
    return sheet.png();
}

std::string FrameSheet::plist(const std::string& picture) const {
    PropertyList list;
    list.text("picture", picture);
    list.open("frames");
    for (const Frame& frame : placed) {
        list.open(frame.name);
        list.number("x", frame.x);
        list.number("y", frame.y);
        list.number("width", frame.image.size().width);
        list.number("height", frame.image.size().height);
        list.close();
    }
    list.close();
    return list.written();
}

}  // namespace dov
