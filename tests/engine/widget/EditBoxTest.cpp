/*
 * Drives text boxes and a slider with taps, drags and simulated typing. Typed text goes to the
 * input router, which passes it to the box being edited, and a tap on a box starts that. Each box
 * writes its callbacks to the shared `log`, so a test can compare their number and order as one
 * string.
 */
#include "engine/widget/EditBox.h"

#include "engine/widget/Slider.h"
#include "tests/engine/widget/Finger.h"

namespace dov {
namespace {

class EditBoxTest : public FingerFixture {
  protected:
    ~EditBoxTest() override {
        if (TextReceiver* box = input().editing()) box->endEditing();  // its callbacks need `log`
    }
    ref<EditBox> addBox(Vec2 at) {
        EditBox::Look look;
        look.font = "fonts/rounded-x-mplus-1c-heavy.ttf";
        look.placeholder = "name";
        const ref<EditBox> box = EditBox::create(Size{200, 60}, nullptr, look);
        box->setPosition(at);
        box->onBegan([this] { log += "began "; });
        box->onEnded([this] { log += "ended "; });
        return show(box);
    }
    // Joins whatever the nodes below the box display: the placeholder, unfinished input or
    // asterisks. This can differ from the box's own text.
    static std::string shownIn(Node& box) {
        std::string text;
        box.forEachBelow([&](Node& node) { text += node.shownText(); });
        return text;
    }
    std::string log;
};

TEST_F(EditBoxTest, TakesWhatIsTypedUpToItsLength) {
    const ref<EditBox> box = addBox({300, 300});
    box->setMaxLength(8);
    EXPECT_EQ(shownIn(*box), "name");
    // No box is being edited yet, so this must not appear anywhere later.
    input().textTyped("lost");
    tapAt(300, 300);
    EXPECT_TRUE(box->isEditing());
    EXPECT_EQ(shownIn(*box), "");

    // Text that is still being composed is shown but doesn't belong to the box's text until it is
    // typed.
    input().textComposed("kuma");
    EXPECT_EQ(shownIn(*box), "kuma");
    EXPECT_EQ(box->text(), "");
    input().textTyped("くまと");
    EXPECT_EQ(shownIn(*box), "くまと");
    input().textTyped("\nも\t");
    input().textTyped("いっしょに");
    // The line break and the tab are dropped. Four characters are in the box, so only four of the
    // next five fit. The limit of 8 counts characters, not bytes.
    EXPECT_EQ(box->text(), "くまともいっしょ");
    input().textTyped("!");
    // The box was full and refused the exclamation mark, so this removes the last character before
    // it and leaves seven.
    input().textErased();
    EXPECT_EQ(box->text(), "くまともいっし");
    box->setMasked(true);
    EXPECT_EQ(shownIn(*box), "*******");
    input().typingEnded();
    EXPECT_FALSE(box->isEditing());
    EXPECT_EQ(log, "began ended ");

    box->setText("");
    tapAt(300, 300);
    input().textErased();
    EXPECT_EQ(box->text(), "");
}

TEST_F(EditBoxTest, EndsHoweverItIsLeft) {
    const ref<EditBox> box = addBox({300, 300});
    const ref<EditBox> other = addBox({300, 500});
    // Each way must end the editing once. Tapping the other box logs a second pair, whose 12
    // characters are cut off again; what remains is only right if the first box ended before the
    // second began. Removing the box comes last, because the other cases need it in the scene.
    const struct {
        const char* what;
        std::function<void()> leave;
    } cases[] = {
        {"a tap elsewhere", [&] { tapAt(600, 300); }},
        {"another box", [&] { tapAt(300, 500), input().typingEnded(), log.resize(log.size() - 12); }},
        {"a scene above",
         [&] { director().pushScene(Scene::create()), frame(1), director().popScene(), frame(1); }},
        {"removing the box", [&] { box->removeFromParent(); }},
    };
    for (const auto& c : cases) {
        log.clear();
        tapAt(300, 300);
        c.leave();
        EXPECT_EQ(log, "began ended ") << c.what;
        EXPECT_EQ(input().editing(), nullptr) << c.what;
    }
}

TEST_F(EditBoxTest, TheEndOfALongTextStaysInSight) {
    const ref<EditBox> box = addBox({300, 300});
    tapAt(300, 300);
    input().textTyped(std::string(100, 'w'));
    Node* label = nullptr;
    box->forEachBelow([&](Node& node) {
        if (!node.shownText().empty()) label = &node;
    });
    // The box is 200 wide around x = 300, so its right edge is at 400. While typing, the end of
    // the text stays just inside it.
    EXPECT_LT(label->worldPoint({label->size().width, 0}).x, 400);
    EXPECT_GT(label->worldPoint({label->size().width, 0}).x, 370);
    input().typingEnded();
    // After editing, the text is shown from its start again, 12 units inside the left edge at 200.
    EXPECT_NEAR(label->worldPoint({0, 0}).x, 212, 1);
}

class SliderTest : public FingerFixture {};

TEST_F(SliderTest, FollowsTheFingerWithinItsBar) {
    std::vector<float> heard;
    const ref<Slider> slider =
        Slider::create("extensions/sliderTrack.png", "extensions/sliderProgress.png",
                       "extensions/sliderThumb.png", [&](float p) { heard.push_back(p); });
    slider->setPosition(400, 400);
    slider->setPercent(50);
    show(slider);
    const float width = slider->size().width;
    // The slider is centred at 400, so a quarter of its width to the right is 50 + 25 percent.
    tapAt(400 + width / 4, 400);
    EXPECT_FLOAT_EQ(slider->percent(), 75);
    // Ends half a width beyond the left end and 100 units off the bar. The slider still follows
    // but stops at 0.
    drag({400, 400}, {400 - width, 500}, 0.1);
    EXPECT_EQ(slider->percent(), 0);
    EXPECT_EQ(heard.front(), 75);  // no callback for the value set by code
    EXPECT_EQ(heard.back(), 0);
}

}  // namespace
}  // namespace dov
