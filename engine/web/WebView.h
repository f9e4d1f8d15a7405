#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/widget/ScrollViewEx.h"

namespace dov {

class ColorLayer;
struct HttpResponse;
namespace web {
class Page;
class PageNode;
}  // namespace web

/// Shows pages of one trusted host (see Limits.h): texts, lists, tables and PNG pictures, without scripts. A
/// page is as wide as the view and scrolls by finger and wheel.
///
/// Nothing is fetched from another scheme, host or port, not even by a redirect. A link that keeps all three
/// opens here, any other https link in the system's browser, and the rest not at all.
class WebView final : public Made<WebView, ScrollViewEx> {
  public:
    WebView();
    /// Text uses the system font, bold text the given one.
    bool init(Size view, const std::string& boldFont = systemFont);
    /// The old page stays visible until the new one and its pictures have arrived.
    void load(const std::string& address);
    /// Called in a later frame for a page that can't be fetched, is not a text, or exceeds the limits in
    /// Limits.h.
    void onFailure(std::function<void()> handler) { failed = std::move(handler); }

  protected:
    ~WebView() override;
    void touchEnded(const Touch& touch) override;
    void offsetChanged() override;

  private:
    static constexpr const char* systemFont = "sans-serif";
    struct Visit;
    /// Receives the response and its URL, which differs from the requested one after a redirect.
    using Arrival = std::function<void(const HttpResponse&, const std::string& from)>;
    void fetch(const std::string& address, Arrival arrived, int redirects = 0);
    void layOut();
    void show(std::unique_ptr<web::Page> laidOut);
    void follow(const std::string& link);
    void scrollTo(float fromTop);
    void fail();

    std::string bold;
    std::function<void()> failed;
    std::shared_ptr<Visit> coming;  // the page that is being fetched
    std::unique_ptr<web::Page> page;
    std::string pageAddress;
    float zoom = 1;
    ColorLayer* paper = nullptr;
    web::PageNode* pageNode = nullptr;
};

}  // namespace dov
