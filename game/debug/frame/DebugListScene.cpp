/*
 * Shows the DebugRow records in a ListView and carries out their taps. The list view asks for the
 * row count, the contents and the tap handling through callbacks that read `rows` at that moment.
 * A change of the rows therefore needs only a reload, which setRows does.
 */
#include "game/debug/frame/DebugListScene.h"

#include "engine/graphics/Sprite.h"
#include "game/ui/paging/ListView.h"

namespace dov {

namespace {

constexpr Color oddRowColor{200, 200, 200};
constexpr int barTag = 100;
constexpr int cellTag = 101;
constexpr float indexX = 20;
constexpr float labelMargin = 50;

}  // namespace

bool DebugListScene::init(DebugRows list, const DebugListLook& style) {
    if (!DebugScreen::init()) return false;
    // Rows and look are stored before the list is created, because its callbacks and its frame use
    // them.
    rows = std::move(list);
    look = style;
    addBackButton();
    // With 40 free above and 500 below, a visible height of 1000 leaves a frame 460 high that
    // starts 500 above the bottom.
    const Rect frame{visibleOrigin + Vec2{0, look.freeBelow},
                     {visibleSize.width, visibleSize.height - look.freeAbove - look.freeBelow}};
    table = kit::list(this, frame,
                      {.height = look.rowHeight,
                       .count = [this] { return static_cast<int>(rows.size()); },
                       .fill = [this](Node& row, int index) { fill(row, index); },
                       .tapped = [this](int index) { run(index); }});
    return true;
}

// Needs a finished `init`, since `table` is null before that.
void DebugListScene::setRows(DebugRows list) {
    rows = std::move(list);
    table->reload();
}

void DebugListScene::fill(Node& row, int index) const {
    const ref<Sprite> bar = Sprite::create(row.size());
    bar->setAnchor({0, 0});
    bar->setColor(index % 2 == 0 ? colors::white : oddRowColor);
    row.addChild(bar, 0, barTag);

    const DebugRow& shown = rows.at(index);
    const Vec2 center = row.size().center();
    if (look.isIndexed) debug::text(row, format("%d:", index), {indexX, center.y}, {15, debug::fromLeft});
    if (!shown.label.empty())
        debug::text(row, shown.label, center,
                    {.size = look.fontSize, .maxWidth = row.size().width - 2 * labelMargin});
    if (const ref<Node> cell = shown.cell ? shown.cell() : nullptr) row.addChild(cell, 0, cellTag);
}

void DebugListScene::run(int index) {
    const DebugRow row = rows.at(index);  // a copy: the action may replace the rows
    if (row.action) row.action();
    if (!row.confirmation.empty()) debug::tell(row.confirmation, row.title);
    // Looked up after the action, which may have reloaded the list. Without a row in view or a
    // cell in it, nothing more happens.
    const Node* const shown = table->cellInView(index);
    if (DebugCell* const cell = shown ? shown->childByTag<DebugCell>(cellTag) : nullptr) cell->touched();
}

}  // namespace dov
