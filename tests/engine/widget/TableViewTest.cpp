#include <map>

#include "engine/widget/Menu.h"
#include "engine/widget/ScrollViewEx.h"
#include "engine/widget/SpriteItem.h"
#include "engine/widget/TableView.h"
#include "engine/widget/ToggleItem.h"
#include "tests/engine/widget/Finger.h"

namespace dov {
namespace {

constexpr float rowHeight = 100;
Event<> ring{"TestRing"};

/// Listens for an event from its creation on, as the shop's cells do.
class Row : public Made<Row, TableCell> {
  public:
    bool init(int& heard) {
        on(ring, [&] { ++heard; });
        return true;
    }
};

/// A table 300 points high, so that three rows fit.
class TableViewTest : public FingerFixture, public TableSource {
  protected:
    int cellCount(TableView&) override { return count; }
    Size cellSize(TableView&, int) override { return {200, rowHeight}; }
    ref<TableCell> cellAt(TableView& table, int) override {
        if (ref<TableCell> used = table.reuse()) return used;
        ++made;
        return Row::create(heard);
    }
    void cellTouched(TableView& table, TableCell& cell) override {
        touched.push_back(cell.index());
        if (react) react(table);
    }

    ref<TableView> addTable(int rows) {
        count = rows;
        return show(TableView::create(*this, Size{200, 300}));
    }
    /// The lower edge of each visible row, relative to the lower edge of the view.
    static std::map<int, float> rowsOf(const TableView& table) {
        std::map<int, float> rows;
        for (int i = 0; i < 1000; ++i) {
            if (const TableCell* cell = table.cellInView(i)) rows[i] = cell->position().y + table.offset().y;
        }
        return rows;
    }

    static ref<MenuItem> addButton(TableCell& cell, int& taps) {
        const ref<Node> face = Node::create();
        face->setSize({200, rowHeight});
        ref<MenuItem> button = SpriteItem::create(face, nullptr, [&](MenuItem&) { ++taps; });
        button->setPosition(100, 50);
        const ref<Menu> menu = Menu::create(std::vector{button});
        cell.addChild(menu);
        return button;
    }

    int count = 0;
    int made = 0;
    int heard = 0;
    std::vector<int> touched;
    std::function<void(TableView&)> react;
};

using Rows = std::map<int, float>;

TEST_F(TableViewTest, ShowsTheRowsInViewFromTheTop) {
    const struct {
        const char* what;
        int rows;
        float offset;
        Rows shown;
    } cases[] = {
        {"the top", 10, -700, {{0, 200}, {1, 100}, {2, 0}}},
        {"between rows", 10, -650, {{0, 250}, {1, 150}, {2, 50}, {3, -50}}},
        {"the end", 10, 0, {{7, 200}, {8, 100}, {9, 0}}},
        {"past the end", 10, 90, {{7, 200}, {8, 100}, {9, 0}}},
        {"fewer rows than fit", 2, 0, {{0, 200}, {1, 100}}},
        {"none", 0, 0, {}},
    };
    for (const auto& c : cases) {
        count = c.rows;
        const ref<TableView> table = TableView::create(*this, Size{200, 300});
        table->setOffset({0, c.offset});
        show(table);
        EXPECT_EQ(rowsOf(*table), c.shown) << c.what;
        table->removeFromParent();
    }
    EXPECT_EQ(rowsOf(*addTable(10)), (Rows{{0, 200}, {1, 100}, {2, 0}}));
}

TEST_F(TableViewTest, UsesCellsAgainAndTheyKeepListening) {
    const ref<TableView> table = addTable(500);
    for (float y = table->offset().y; y < 0; y += 130) table->setOffset({0, y});
    EXPECT_LE(made, 7);
    ring.send();
    EXPECT_EQ(heard, static_cast<int>(rowsOf(*table).size())) << "only the rows in view may listen";
}

TEST_F(TableViewTest, ATapTouchesARowAndADragDoesNot) {
    const ref<TableView> table = addTable(10);
    tapAt(100, 150);
    EXPECT_EQ(touched, std::vector{1});

    press({100, 150});
    move({0, 60}, 3);
    lift();
    EXPECT_EQ(touched, std::vector{1});

    frame(3);
    tapAt(100, 150);  // a tap on a gliding list only stops it
    EXPECT_EQ(touched, std::vector{1});
    rest();
    tapAt(100, 299);
    EXPECT_EQ(touched.size(), 2U);

    tapAt(100, 301);
    EXPECT_EQ(touched.size(), 2U);
}

TEST_F(TableViewTest, RowsMayBeRebuiltOrTheTableRemovedInACallback) {
    const ref<TableView> table = addTable(10);
    react = [this](TableView& t) {
        count = 1;
        t.reload();
    };
    tapAt(100, 50);
    EXPECT_EQ(touched, std::vector{2});
    EXPECT_EQ(rowsOf(*table), (Rows{{0, 200}}));

    react = [](TableView& t) { t.removeFromParent(); };
    tapAt(100, 250);
    frame(2);
    EXPECT_EQ(table->parent(), nullptr);
}

TEST_F(TableViewTest, ADragThatBeginsOnAButtonIsADrag) {
    const ref<TableView> table = addTable(10);
    int taps = 0;
    const ref<MenuItem> button = addButton(*table->cellInView(0), taps);

    press({100, 250});
    EXPECT_TRUE(button->isSelected());
    move({0, 5});
    lift();
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(touched, std::vector<int>{});  // a tap on the button isn't a tap on the row
    EXPECT_EQ(table->offset().y, -700);

    press({100, 250});
    move({0, 6});
    EXPECT_FALSE(button->isSelected());
    move({0, 30}, 3);
    EXPECT_FLOAT_EQ(table->offset().y, -664);
    move({0, -36}, 3);  // back on the button
    lift();
    EXPECT_EQ(taps, 1);
}

TEST_F(TableViewTest, AButtonWhoseRowWasRebuiltUnderTheFingerStillWorks) {
    const ref<TableView> table = addTable(1);
    int taps = 0;
    addButton(*table->cellInView(0), taps);
    press({100, 250});
    table->reload();
    lift();
    EXPECT_EQ(taps, 0);
    tapAt(100, 250);
    EXPECT_EQ(taps, 1);
}

TEST_F(TableViewTest, ReloadingKeepsWhatStandsAtTheTop) {
    const ref<TableView> table = addTable(10);
    table->setOffset({0, -450});
    EXPECT_EQ(rowsOf(*table)[2], 250);
    count = 20;
    table->reload();
    EXPECT_EQ(rowsOf(*table)[2], 250);
    count = 4;  // too few rows to keep the position
    table->reload();
    EXPECT_EQ(rowsOf(*table), (Rows{{1, 200}, {2, 100}, {3, 0}}));
}

TEST_F(TableViewTest, WhatMovesInACellOrAToggleMovesOnWhenItIsUsedAgain) {
    const ref<TableView> table = addTable(1);
    const ref<MenuItem> choice = MenuItem::create();
    const ref<ToggleItem> toggle = ToggleItem::create(std::vector{choice, MenuItem::create()}, nullptr);
    table->cellInView(0)->addChild(toggle);
    choice->run(rotateBy(10, 100));
    toggle->setIndex(1);
    toggle->setIndex(0);
    table->reload();
    wait(1);
    EXPECT_NEAR(choice->rotation(), 10, 1);
}

TEST_F(TableViewTest, AFingerThatStopsTheListTapsNoButton) {
    const ref<TableView> table = addTable(10);
    int taps = 0;
    addButton(*table->cellInView(2), taps);
    press({100, 50});
    move({0, 40}, 3);
    lift();
    frame(2);
    const Vec2 onButton = table->cellInView(2)->worldPoint({100, 50});
    tap(onButton);
    EXPECT_EQ(taps, 0);
    tap(onButton);
    EXPECT_EQ(taps, 1);
}

}  // namespace
}  // namespace dov
