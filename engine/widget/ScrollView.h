#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace dov {

/// A window on a larger content. What lies outside its rectangle is neither drawn nor touched. Dragging moves
/// the content, letting go lets it glide and spring back.
class ScrollView : public Made<ScrollView, Layer> {
  public:
    enum class Direction { horizontal, vertical, both };

    bool init(Size view, ref<Node> content = nullptr);
    /// The content is a direct child; the view moves it.
    Node* container() const { return content; }
    void setContainer(ref<Node> content);
    void setDirection(Direction d) { direction = d; }
    Direction scrollDirection() const { return direction; }
    void setBounces(bool on) { bounces = on; }
    void setViewSize(Size view) { setSize(view); }
    Size contentSize() const;
    /// After the container's own size has changed.
    void setContentSize(Size size);

    /// Where the container's lower left corner is in the view: 0 at the end of a vertical list, negative at
    /// its top.
    Vec2 offset() const;
    virtual void setOffset(Vec2 offset, bool animated = false);
    Vec2 minOffset() const;
    Vec2 maxOffset() const;
    void showTop() { setOffset({offset().x, minOffset().y}); }
    /// Called whenever the offset changes, also by code.
    void onScroll(std::function<void()> handler) { scrolled = std::move(handler); }

    bool isDragging() const { return dragging; }
    bool hasMoved() const { return moved; }
    void setTouchEnabled(bool on) { touchEnabled = on; }
    void setSwallowsTouches(bool on) { touch().swallows = on; }

    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    bool letsTouchThrough(Vec2 world) const override;
    void update(float seconds) override;

  protected:
    virtual bool touchBegan(const Touch& touch);
    virtual void touchMoved(const Touch& touch);
    virtual void touchEnded(const Touch& touch);
    virtual void touchCancelled(const Touch& touch);
    /// Brings the content back to where it may rest, when a drag or its glide has ended.
    virtual void relocateContainer(bool animated);

  private:
    void place(Vec2 offset);

    Node* content = nullptr;
    Direction direction = Direction::both;
    bool bounces = true;
    bool touchEnabled = true;
    bool dragging = false;
    bool moved = false;
    bool gliding = false;
    Vec2 speed;
    std::function<void()> scrolled;
};

class TableView;

/// One row of a table. Rows that leave the view are used again, so a cell builds itself from its index each
/// time.
class TableCell : public Made<TableCell, Node> {
  public:
    int index() const { return row; }

  private:
    friend class TableView;
    int row = -1;
};

/// What a table shows.
class TableSource {
  public:
    virtual int cellCount(TableView& table) = 0;
    virtual Size cellSize(TableView& table, int index) = 0;
    /// Take a cell from `table.reuse()` where there is one.
    virtual ref<TableCell> cellAt(TableView& table, int index) = 0;
    virtual void cellTouched(TableView&, TableCell&) {}

  protected:
    ~TableSource() = default;
};

/// A list of rows, first row on top, that makes only the rows in view.
class TableView : public Made<TableView, ScrollView> {
  public:
    /// The source outlives the table: as a rule it is the popup that holds it.
    bool init(TableSource& rows, Size view);
    ref<TableCell> reuse();
    /// Keeps the offset where it can.
    void reload();
    TableCell* cellInView(int index) const;
    void setOffset(Vec2 offset, bool animated = false) override;

  protected:
    void touchEnded(const Touch& touch) override;

  private:
    void fillView();
    TableSource* source = nullptr;
    std::vector<float>
        tops;  // distance of each row's upper edge from the list's top, and the total at the end
    std::vector<ref<TableCell>> shown;
    std::vector<ref<TableCell>> spare;
};

}  // namespace dov
