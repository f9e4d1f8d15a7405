#include <filesystem>

#include "engine/graphics/NineSlice.h"
#include "engine/scene/ColorLayer.h"
#include "engine/widget/Drawing.h"
#include "engine/widget/EditBox.h"
#include "engine/widget/MaskNode.h"
#include "engine/widget/Particles.h"
#include "engine/widget/ScrollView.h"
#include "engine/widget/Slider.h"
#include "engine/widget/Stepper.h"
#include "engine/widget/TableView.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

constexpr Color brown{115, 64, 20};
const char* const font = "fonts/rounded-x-mplus-1c-heavy.ttf";

/// The engine's widgets, placed at x from 120 to 730, so that both window shapes show them.
class WidgetGallery : public Made<WidgetGallery, Layer>, public TableSource {
  public:
    bool init() {
        if (!Layer::init()) return false;
        addChild(ColorLayer::create(Color{150, 205, 225}));

        put(TableView::create(*this, Size{290, 400}), {125, 680});
        const ref<TableView> lower = TableView::create(*this, Size{290, 400});
        put(lower, {437, 680});
        lower->setOffset({0, -333});

        const ref<Node> map = Sprite::create("images/start_bg.png");
        put(ScrollView::create(Size{290, 120}, map), {125, 540});

        for (const auto& [percent, x] : {std::pair{30.0f, 517.0f}, std::pair{80.0f, 647.0f}}) {
            const ref<Gauge> gauge = Gauge::create("images/home_restaurant_gauge.png");
            gauge->setPercent(percent);
            put(gauge, {x, 635});
        }
        put(Slider::create("extensions/sliderTrack.png", "extensions/sliderProgress.png",
                           "extensions/sliderThumb.png", std::function<void(float)>()),
            {582, 575})
            ->setPercent(40);
        put(Stepper::create("extensions/stepper-minus.png", "extensions/stepper-plus.png",
                            Stepper::Range{0, 5}, 3, nullptr),
            {505, 490});

        put(entry(""), {270, 470});
        put(entry("みつき"), {270, 380});
        const ref<EditBox> secret = entry("secret");
        secret->setMasked(true);
        put(secret, {270, 290});
        editing = entry("いちばんながいなまえのりょうりにん");
        put(editing, {270, 200});

        const ref<Drawing> shapes = Drawing::create();
        shapes->dot({0, 0}, 60, {0, 0, 0, 60});
        shapes->line({-60, 90}, {60, 190}, 4, brown);
        put(shapes, {500, 310})->setScale(1, 0.4f);

        for (const bool inverted : {false, true}) {
            const ref<Node> smoke = Sprite::create("images/common_effect_smoke.png");
            smoke->setPosition(60, 60);
            smoke->setScale(0.6f);
            const ref<MaskNode> mask = MaskNode::create(smoke, 0.1f, inverted);
            mask->addChild(ColorLayer::create(Color{230, 120, 90}, Size{120, 120}));
            put(mask, {600, inverted ? 260.0f : 400.0f});
        }

        run(sequence(delay(1), call([this] {  // a short puff of particles, in time for the picture
                         const std::string file = std::filesystem::absolute("tests/engine/widget/puff.plist");
                         put(Particles::create(file), {450, 150})->run(moveBy(0.5f, {250, 0}));
                     })));
        return true;
    }
    void onEnterTransitionDidFinish() override {
        Layer::onEnterTransitionDidFinish();
        editing->beginEditing();
    }

    int cellCount(TableView&) override { return 12; }
    Size cellSize(TableView&, int) override { return {290, 70}; }
    ref<TableCell> cellAt(TableView& table, int index) override {
        ref<TableCell> cell = table.reuse();
        if (!cell) cell = TableCell::create();
        cell->removeAllChildren();
        cell->addChild(
            ColorLayer::create(index % 2 ? Color{255, 240, 205} : Color{245, 215, 165}, Size{290, 66}));
        const ref<Label> name = Label::create("料理" + std::to_string(index + 1), font, 28);
        name->setColor(brown);
        name->setPosition(145, 33);
        cell->addChild(name);
        return cell;
    }

  private:
    template <class T>
    ref<T> put(ref<T> node, Vec2 place) {
        node->setPosition(place);
        addChild(node);
        return node;
    }
    static ref<EditBox> entry(const std::string& text) {
        const ref<Node> back = NineSlice::create("images/start_inherit_input_bg.png", Rect{0, 0, 12, 12},
                                                 Rect{5, 5, 2, 2}, Size{290, 76});
        ref<EditBox> made = EditBox::create(Size{290, 76}, back, EditBox::Look{font, 30, brown, "なまえ"});
        made->setText(text);
        return made;
    }
    ref<EditBox> editing;
};

GALLERY("widgets", [] { return WidgetGallery::create(); })

}  // namespace
}  // namespace dov
