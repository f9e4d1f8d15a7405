#pragma once

#include "engine/widget/ScrollViewEx.h"

namespace dov {

class PagerDots;

/// Pages side by side: it always comes to rest on a whole one, and a quick flick turns exactly one.
///
///     const ref<PageScrollView> pages = PageScrollView::create(Size{470, 200}, container);
///     panel->addChild(pages);
///     pages->addArrows(panel, {20, 130}, {510, 130});
///     pages->addDots(panel, {265, 30});
class PageScrollView : public Made<PageScrollView, ScrollViewEx> {
  public:
    /// A page is as large as the view unless `setPageSize` says otherwise. The content's width tells how many
    /// there are.
    bool init(Size view, ref<Node> content = nullptr);
    void setPageSize(Size size) { pageSize = size; }
    /// Moves all pages to the side, for a view that is wider than its pages.
    void setDefaultOffsetX(float x);

    /// Makes the content as wide as that many pages; an empty one where there is none yet.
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
    /// Counted from 1. A page that isn't there changes nothing.
    void moveToPage(int page, bool animated);

    /// Buttons that turn the pages, each there only while it leads somewhere. Their pictures end in
    /// "prev.png" and "next.png".
    void addArrows(Node* panel, Vec2 previous, Vec2 next,
                   const std::string& pictures = "images/pagecontrol_btn_");
    /// Null without `addArrows`.
    Node* getPreviousArrow() const { return previousArrow.get(); }
    Node* getNextArrow() const { return nextArrow.get(); }
    /// A dot for each page. Dots and arrows follow the content's size, and go when the pager goes.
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
    int pageIndex = 0;  // shown, or on its way
    int64_t touchBeganTime = 0;
    int knownPage = 0;  // what arrows, dots and the handler were last told
    int knownCount = 0;
    bool hasLeft = false;
    std::function<void(int)> pageChanged;
    weak<Node> arrows;
    weak<Node> previousArrow;
    weak<Node> nextArrow;
    weak<PagerDots> dots;
};

}  // namespace dov
