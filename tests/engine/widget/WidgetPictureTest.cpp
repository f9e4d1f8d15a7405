#include <stdexcept>

#include "engine/app/FrameLoop.h"
#include "engine/app/Window.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/ColorLayer.h"
#include "engine/widget/Drawing.h"
#include "engine/widget/Gauge.h"
#include "engine/widget/MaskNode.h"
#include "engine/widget/RenderTarget.h"
#include "engine/widget/ScrollView.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

constexpr Color red{255, 0, 0};
constexpr Color green{0, 255, 0};
constexpr Color black = colors::black;  // where nothing was drawn

template <class T>
ref<T> placed(ref<T> node, float x, float y) {
    node->setPosition(x, y);
    return node;
}

ref<Node> box(float x, float y, Size size, Color color) {
    return placed(ColorLayer::create(color, size), x, y);
}

/// Draws with the real graphics device. Without it, a test can't notice that a mask or clip has no effect.
class WidgetPictureTest : public GameTest {
  protected:
    WidgetPictureTest() : window(open()) { window->use(); }
    ~WidgetPictureTest() override { frameLoop::clear(); }

    Window* const window;

  private:
    static Window* open() {
        // Never closes the window: the leak check knows the driver's memory only while the driver is loaded.
        static std::string problem;
        static Window* const opened = Window::open({852, 1136, true, false}, problem).release();
        if (!opened) throw std::runtime_error("No picture can be drawn: " + problem);
        return opened;
    }
};

TEST_F(WidgetPictureTest, EachDrawsWhatItShouldAndNothingElse) {
    const ref<Layer> popup = Layer::create();

    const ref<Node> content = box(0, 0, {400, 400}, green);
    popup->addChild(placed(ScrollView::create(Size{100, 100}, content), 100, 100));
    const ref<MaskNode> hole = MaskNode::create(box(20, 20, {20, 20}, red), 0.0f, true);
    hole->addChild(box(0, 0, {400, 400}, red));
    content->addChild(hole);

    for (const int opacity : {255, 60}) {  // 60 is below the mask's threshold
        const ref<Node> stencil = box(0, 0, {50, 50}, colors::white);
        stencil->setOpacity(opacity);
        const ref<MaskNode> mask = MaskNode::create(stencil, 0.5f);
        mask->addChild(box(0, 0, {100, 100}, red));
        popup->addChild(placed(mask, opacity == 255 ? 300 : 400, 100));
    }

    const ref<Gauge> gauge = Gauge::create(pictures::white(), Gauge::Grows::up);
    gauge->setScale(100 / gauge->size().width);
    gauge->setPercent(50);
    popup->addChild(placed(gauge, 550, 150));

    const ref<Drawing> drawing = Drawing::create();
    drawing->dot({150, 350}, 50, green);
    drawing->line({300, 300}, {400, 400}, 10, red);
    popup->addChild(drawing);

    const ref<RenderTarget> target = RenderTarget::create(100, 100);
    target->draw(*box(0, 50, {100, 50}, green));
    popup->addChild(placed(Sprite::create(target->picture()), 550, 350));

    show(popup);
    const struct {
        const char* what;
        Vec2 at;
        Color color;
    } probes[] = {
        {"list", {105, 195}, red},
        {"left of the list", {95, 150}, black},
        {"above the list", {150, 205}, black},
        {"hole in the list's mask", {130, 130}, green},
        {"mask", {345, 145}, red},
        {"outside of the mask", {355, 145}, black},
        {"mask of a faint stencil", {425, 125}, black},
        {"full half of the gauge", {550, 145}, colors::white},
        {"empty half of the gauge", {550, 155}, black},
        {"dot", {115, 350}, green},
        {"corner beside the dot", {110, 310}, black},
        {"line", {350, 350}, red},
        {"beside the line", {350, 365}, black},
        {"upper half of the target", {550, 375}, green},
        {"lower half of the target", {550, 325}, black},
    };
    for (const float scale : {1.0f, 0.5f}) {
        popup->setScale(scale);
        const Pixels picture = window->takeScreenshot();
        for (const auto& probe : probes) {
            const Vec2 at = popup->worldPoint(probe.at);
            const auto row = static_cast<size_t>(picture.height - 1 - static_cast<int>(at.y));
            const uint8_t* p = &picture.bytes[(row * picture.width + static_cast<size_t>(at.x)) * 4];
            EXPECT_EQ(Color(p[0], p[1], p[2], p[3]), probe.color) << probe.what << " at scale " << scale;
        }
    }
}

}  // namespace
}  // namespace dov
