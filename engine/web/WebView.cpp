#include "engine/web/WebView.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/app/Application.h"
#include "engine/base/Log.h"
#include "engine/event/Wheel.h"
#include "engine/net/Http.h"
#include "engine/scene/ColorLayer.h"
#include "engine/web/Address.h"
#include "engine/web/Limits.h"
#include "engine/web/Page.h"
#include "engine/web/PageNode.h"

namespace dov {
namespace {

/// Points per page pixel. With this zoom a page is 400 pixels wide in a window of 9:16, and wider in others.
constexpr float usualZoom = 1.6f;
constexpr float smallestZoom = 0.5f;
constexpr float pointsPerNotch = 120;
constexpr int mostRedirects = 5;

ref<Picture> decodePicture(const std::string& bytes, const std::string& address) {
    int width = 0;
    int height = 0;
    if (!Pixels::readPngSize(bytes, width, height) || std::max(width, height) > web::widestPicture)
        return nullptr;
    const Pixels pixels = Pixels::decodePng(bytes);
    if (pixels.empty()) return nullptr;
    return Picture::create(Texture::create(width, height, pixels.bytes.data()),
                           Rect{0, 0, static_cast<float>(width), static_cast<float>(height)}, address);
}

/// Whether all items are within the tallest page. Absurd sizes overflow in the layout and place items far
/// outside it.
bool hasSaneMeasures(const web::Page& page) {
    return page.size().height <= web::tallestPage &&
           std::ranges::all_of(page.items(), [](const web::Page::Item& item) {
               return std::abs(item.place.y) <= web::tallestPage;
           });
}

}  // namespace

/// A page that is being loaded, with the files it refers to.
struct WebView::Visit {
    struct File {
        bool isAskedFor = false;
        std::string text;
        ref<Picture> picture;
    };

    /// Returns a file of the page. New names are registered and then fetched, unless the page may not load
    /// them.
    const File& file(const std::string& name) {
        static const File none;
        const std::string full = web::resolve(address, name);
        const bool hasRoom = files.size() < web::mostFiles || files.contains(full);
        return hasRoom && web::isSameOrigin(address, full) ? files[full] : none;
    }

    std::string address;
    std::string section;  // the part of the URL after the "#"
    std::string html;
    std::map<std::string, File> files;  // by URL
    int awaited = 0;
};

WebView::WebView() = default;

WebView::~WebView() = default;

bool WebView::init(Size view, const std::string& boldFont) {
    if (!ScrollViewEx::init(view)) return false;
    bold = boldFont;
    setDirection(Direction::vertical);
    setBounces(false);
    const ref<ColorLayer> fill = ColorLayer::create(colors::white, view);
    paper = fill;
    addChild(fill, -1);
    on(events::wheelTurned, [this](float notches) {
        if (isRunning() && page) scrollTo(offset().y - minOffset().y - notches * pointsPerNotch);
    });
    return true;
}

void WebView::load(const std::string& address) {
    const size_t mark = address.find('#');
    coming = std::make_shared<Visit>();
    coming->address = address.substr(0, mark);
    if (mark != address.npos) coming->section = address.substr(mark + 1);
    fetch(coming->address, [this](const HttpResponse& response, const std::string& from) {
        if (!response.isOk() || !web::isWithinLimits(response.body)) return fail();
        coming->address = from;
        coming->html = response.body;
        layOut();
    });
}

/// Ignores the response if the view is gone or no longer loads the same page by then. A redirect to another
/// scheme, host or port is not followed and counts as a failure.
void WebView::fetch(const std::string& address, Arrival arrived, int redirects) {
    http::send({.url = address, .followsRedirects = false},
               [self = weak(this), visit = std::weak_ptr(coming), address, arrived = std::move(arrived),
                redirects](const HttpResponse& response) {
                   if (!self || !self->coming || self->coming != visit.lock()) return;
                   if (redirects < mostRedirects && web::isSameOrigin(address, response.redirect)) {
                       self->fetch(response.redirect, arrived, redirects + 1);
                   } else {
                       arrived(response, address);
                   }
               });
}

/// Only the layout shows which files a page needs, so the page is laid out again once they have arrived.
void WebView::layOut() {
    const std::shared_ptr<Visit> visit = coming;
    auto laidOut = std::make_unique<web::Page>(
        visit->html,
        web::Page::Resources{size() / usualZoom, systemFont, bold,
                             [visit](const std::string& name) { return visit->file(name).picture; },
                             [visit](const std::string& name) { return visit->file(name).text; }});
    if (!laidOut->isLaidOut() || !hasSaneMeasures(*laidOut)) return fail();
    for (auto& [address, file] : visit->files) {
        if (std::exchange(file.isAskedFor, true)) continue;
        ++visit->awaited;
        fetch(address, [this, address = address](const HttpResponse& response, const std::string&) {
            Visit::File& arrived = coming->files[address];
            if (response.isOk()) arrived.picture = decodePicture(response.body, address);
            if (response.isOk() && !arrived.picture && response.body.size() <= web::longestText)
                arrived.text = response.body;
            if (--coming->awaited == 0) layOut();
        });
    }
    if (visit->awaited == 0) show(std::move(laidOut));
}

void WebView::show(std::unique_ptr<web::Page> laidOut) {
    const std::shared_ptr<Visit> visit = std::move(coming);
    page = std::move(laidOut);
    pageAddress = visit->address;
    zoom = std::clamp(size().width / std::max(1.f, page->size().width), smallestZoom, usualZoom);
    paper->setColor(page->background());
    const ref<web::PageNode> node = web::PageNode::create(*page, zoom);
    pageNode = node;
    setContainer(node);
    scrollTo(page->topOf(visit->section).value_or(0) * zoom);
    offsetChanged();
}

void WebView::fail() {
    log::warning("Can't show the page " + coming->address);
    coming = nullptr;
    if (failed) failed();
}

void WebView::touchEnded(const Touch& touch) {
    const bool isTap = !isDragging();
    ScrollViewEx::touchEnded(touch);
    if (!isTap || !page) return;
    const Vec2 at = touch.in(*pageNode);
    if (const auto link = page->linkAt(Vec2{at.x, pageNode->size().height - at.y} / zoom)) follow(*link);
}

void WebView::follow(const std::string& link) {
    if (link.starts_with('#')) return scrollTo(page->topOf(link.substr(1)).value_or(0) * zoom);
    const std::string target = web::resolve(pageAddress, link);
    if (web::isSameOrigin(pageAddress, target)) {
        load(target);
    } else if (target.starts_with("https://")) {
        openUrl(target);
    }
}

void WebView::scrollTo(float fromTop) { setOffset(restingPlace({0, minOffset().y + fromTop})); }

void WebView::offsetChanged() {
    if (pageNode) pageNode->showOnly({Vec2{} - offset(), size()});
}

}  // namespace dov
