#pragma once

#include "engine/widget/ScrollViewEx.h"

namespace dov {

class PagerDots;

/// Pages side by side. Scrolling always ends at a whole page, and a quick flick turns exactly one.
///
///     const ref<PageScrollView> pages = PageScrollView::create(Size{470, 200}, container);
///     panel->addChild(pages);
///     pages->addArrows(panel, {20, 130}, {510, 130});
///     pages->addDots(panel, {265, 30});
class PageScrollView : public Made<PageScrollView, ScrollViewEx> {
  public:
    /// A page is as large as the view unless `setPageSize` says otherwise. The content's width sets the
    /// number of pages.
    bool init(Size view, ref<Node> content = nullptr);
    void setPageSize(Size size) { pageSize = size; }
    /// Moves all pages to the side, for a view that is wider than its pages.
    void setDefaultOffsetX(float x);

    /// Sets the content's width to that many pages, at least one, and creates an empty content if there is
    /// none.
    void setPageCount(int count);
    int getPageCount() const { return getMaxPage() + 1; }
    /// Called with the new page whenever another one comes to the middle, by finger or by code.
    void onPageChanged(std::function<void(int page)> handler) { pageChanged = std::move(handler); }

    /// Counted from 0.
    int getCurrentPage() const;
    int getMaxPage() const;
    bool canMovePrevPage() const { return getCurrentPage() > 0; }
    bool canMoveNextPage() const { return getCurrentPage() < getMaxPage(); }
    void movePrevPage(bool animated) { showPage(pageIndex - 1, animated); }
    void moveNextPage(bool animated) { showPage(pageIndex + 1, animated); }
    /// Counted from 1. An invalid page is ignored.
    void moveToPage(int page, bool animated);

    /// Adds buttons that turn the pages; each is hidden when there is no page on its side. Their pictures end
    /// in "prev.png" and "next.png".
    void addArrows(Node* panel, Vec2 previous, Vec2 next,
                   const std::string& pictures = "images/pagecontrol_btn_");
    /// Null without `addArrows`.
    Node* getPreviousArrow() const { return previousArrow.get(); }
    Node* getNextArrow() const { return nextArrow.get(); }
    /// Adds a row of PagerDots. Dots and arrows follow the content's size and are removed with the pager.
    void addDots(Node* panel, Vec2 at);

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

  protected:
    ~PageScrollView() override;
    bool touchBegan(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void relocateContainer(bool animated) override;
    void offsetChanged() override;

  private:
    void showPage(int page, bool animated);
    void contentResized();
    void refresh();
    void refreshControls();

    Size pageSize;
    float defaultOffsetX = 0;
    int pageIndex = 0;  // the page that is shown or being scrolled to
    int64_t touchBeganTime = 0;
    int knownPage = 0;  // the page last passed to arrows, dots and the handler
    int knownCount = 0;
    bool hasLeft = false;
    std::function<void(int)> pageChanged;
    weak<Node> arrows;
    weak<Node> previousArrow;
    weak<Node> nextArrow;
    weak<PagerDots> dots;
};

}  // namespace dov
