#include "engine/widget/Stepper.h"

#include "engine/widget/ScrollViewEx.h"
#include "tests/engine/widget/Finger.h"

namespace dov {
namespace {

const char* const minus = "extensions/stepper-minus.png";
const char* const plus = "extensions/stepper-plus.png";

class StepperTest : public FingerFixture {
  protected:
    ref<Stepper> make(Stepper::Range range, int start) {
        ref<Stepper> made =
            Stepper::create(minus, plus, range, start, [this](int value) { heard.push_back(value); });
        made->setPosition(400, 400);
        made->setScale(1.5f);
        return made;
    }
    void tapSigns(const std::string& signs) {
        for (const char sign : signs) tapAt(sign == '-' ? 320 : 480, 400);
    }
    std::vector<int> heard;
};

TEST_F(StepperTest, CountsWithinItsRangeAndTellsOnlyOfChanges) {
    const struct {
        Stepper::Range range;
        int start;
        const char* taps;
        std::vector<int> heard;
        int end;
    } cases[] = {
        {{0, 5}, 3, "+++-", {4, 5, 4}, 4},
        {{0, 5}, 1, "--+", {0, 1}, 1},
        {{0, 255}, 300, "", {}, 255},
        {{1, 3}, -7, "-+", {2}, 2},
    };
    for (const auto& c : cases) {
        heard.clear();
        const ref<Stepper> stepper = show(make(c.range, c.start));
        tapSigns(c.taps);
        EXPECT_EQ(heard, c.heard) << c.start << c.taps;
        EXPECT_EQ(stepper->value(), c.end) << c.start << c.taps;
        stepper->removeFromParent();
    }
}

TEST_F(StepperTest, ADragThatBeginsOnItMovesTheListAndCountsNothing) {
    const ref<Node> content = Node::create();
    content->setSize({800, 2000});
    content->addChild(make({0, 5}, 3));
    const ref<ScrollViewEx> list = show(ScrollViewEx::create(Size{800, 800}, content));
    tapSigns("+");
    drag({480, 400}, {480, 380}, 0.5);
    EXPECT_LT(list->offset().y, -10);
    EXPECT_EQ(heard, std::vector{4});
}

}  // namespace
}  // namespace dov
