/*
 * Checks how the robot finds texts on the screen, taps them and drags a finger. Small nodes stand
 * in for labels and for clipping containers, so the tests need no fonts or pictures. Each test
 * builds a scene, lets the robot look or touch, and compares the result with what a person at the
 * phone would see or hit.
 */
#include "desktop/automation/Robot.h"

#include "engine/widget/Menu.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

/// A node that shows a text without needing a font.
class Sign : public Made<Sign, Node> {
  public:
    bool init(const std::string& words, Vec2 place) {
        text = words;
        setSize({100, 40});
        setPosition(place);
        return true;
    }
    std::string shownText() const override { return text; }
    // Only a name ending in .png counts as a picture; other signs answer with an empty text.
    std::string shownPicture() const override { return text.ends_with(".png") ? text : ""; }

  private:
    std::string text;
};

class Shutter : public Made<Shutter, Node> {
  public:
    bool init(float lowest) {
        edge = lowest;
        return true;
    }
    // Heights grow upwards, so this hides whatever lies below the edge.
    bool letsTouchThrough(Vec2 world) const override { return world.y >= edge; }

  private:
    float edge = 0;
};

using RobotTest = GameTest;

TEST_F(RobotTest, SeesWhatAPersonSees) {
    const ref<Node> page = show(Node::create());
    // Adds a sign to the page unless another parent is given, and returns it so that a single
    // property can be changed in the same line.
    const auto put = [&](const char* text, Vec2 place, Node* parent = nullptr) {
        ref<Sign> sign = Sign::create(text, place);
        (parent ? parent : page.get())->addChild(sign);
        return sign;
    };
    put("plain", {0, 0});
    put("two\nlines", {0, 100});
    put("outside", {852, 0});
    put("hidden", {0, 200})->setVisible(false);
    put("transparent", {0, 200})->setOpacity(0);
    // A height of zero leaves nothing to see, although the node is visible and opaque.
    put("flat", {0, 200})->setScale(1, 0);

    const ref<Node> faded = Node::create();
    page->addChild(faded);
    put("kept", {0, 300}, faded);
    faded->setOpacity(0);
    EXPECT_TRUE(sees("kept"));  // children ignore the opacity until it cascades
    faded->setCascadesOpacity(true);
    EXPECT_FALSE(sees("kept"));

    // Signs are 40 high. The one at 370 ends at 410, wholly below the edge at 420, while the one
    // at 400 reaches 440 and shows its upper half.
    const ref<Shutter> shutter = Shutter::create(420.f);
    page->addChild(shutter);
    put("clipped", {0, 370}, shutter);
    put("half clipped", {0, 400}, shutter);

    std::vector<std::string> seen;
    for (const robot::Sight& sight : robot::texts()) seen.push_back(sight.text);
    // The front-most text comes first, which here is the reverse of the order of adding. Line
    // breaks are taken out of the texts.
    EXPECT_EQ(seen, (std::vector<std::string>{"half clipped", "twolines", "plain"}));
    // The point to tap must lie in the part that is not clipped, or the touch would miss.
    EXPECT_GE(robot::find("half")->at.y, 420);
    EXPECT_TRUE(sees("two\nli"));
}

TEST_F(RobotTest, TapsTheFrontMost) {
    const ref<Menu> menu = show(Menu::create());
    std::string tapped;
    const auto addItem = [&](const std::string& text, float y, int z) {
        const ref<MenuItem> item = MenuItem::create([&tapped, text](MenuItem&) { tapped = text; });
        item->setSize({100, 40});
        item->setPosition(200, y);
        item->addChild(Sign::create(text, Vec2{0, 0}));
        menu->addChild(item, z);
    };
    // Both of the first two items match "buy". The higher z order puts this one in front, although
    // it was added first.
    addItem("buy one", 100, 2);
    addItem("buy two", 200, 1);
    addItem("images/start_btn.png", 300, 0);
    tap("buy");
    EXPECT_EQ(tapped, "buy one");
    tap("start_btn.png");
    EXPECT_EQ(tapped, "images/start_btn.png");
    // A picture may be named without its folder, but the file name must be complete.
    EXPECT_FALSE(robot::tap("btn.png"));
}

TEST_F(RobotTest, DragsAtTheSpeedOfAFinger) {
    const ref<Node> node = show(Node::create());
    std::vector<Touch> moves;
    Touch last;
    // Returning true claims the touch; without that, no moves would follow.
    node->touch().began = [](const Touch&) { return true; };
    node->touch().moved = [&](const Touch& touch) { moves.push_back(touch); };
    node->touch().ended = [&](const Touch& touch) { last = touch; };
    drag({100, 100}, {100, 400}, 0.5);
    // Half a second at 60 frames per second gives 30 moves of 10 units each. The 15th, at index
    // 14, is therefore at 100 + 150 = 250.
    ASSERT_EQ(moves.size(), 30u);
    EXPECT_EQ(moves[14].position, (Vec2{100, 250}));
    EXPECT_EQ(last.position, (Vec2{100, 400}));
    // From the first move to the end are 29 frames, about 483333 microseconds.
    EXPECT_NEAR(static_cast<double>(last.microseconds - moves[0].microseconds), 29e6 / 60, 10);
}

}  // namespace
}  // namespace dov
