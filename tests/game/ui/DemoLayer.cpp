/*
 * Builds one layer that shows the engine's pictures, texts, buttons, actions and pages side by
 * side. `init` calls the add methods in turn, and each asks `cell` for the next free place of a
 * grid and hangs its node there. The places are given out by a running count, so the order of the
 * calls is the order on the screen, and a cell added in the middle moves the later ones. Most
 * nodes are centred on their cell's (0, 0).
 */
#include "tests/game/ui/DemoLayer.h"

#include "engine/base/Format.h"
#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Sprite.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "engine/widget/Menu.h"
#include "engine/widget/RenderTarget.h"
#include "engine/widget/SpriteItem.h"
#include "engine/widget/ToggleItem.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

constexpr int columns = 4;
constexpr Size cellSize{150, 150};
constexpr float captionY = -62;
constexpr Color ink{90, 60, 30};
constexpr Color paper{250, 240, 220};
const char* const font = "fonts/rounded-x-mplus-1c-heavy.ttf";
const char* const coin = "images/common_alert_withimage_coin.png";
const char* const greenButton = "images/common_alert_btn_green.png";
constexpr Rect buttonCut{0, 0, 110, 88};
// The strip that is stretched, 2 wide. Drawn 140 wide, the button keeps its ends of 51 and 57, and
// the strip grows to 32.
constexpr Rect buttonCenter{51, 0, 2, 88};

}  // namespace

bool DemoLayer::init() {
    if (!Layer::init()) return false;
    // Added before the cells, so that it lies behind them.
    addChild(ColorLayer::create(paper));
    addPictures();
    addTexts();
    addButtons();
    addMovement();
    addPages();
    return true;
}

ref<Node> DemoLayer::cell(const std::string& name) {
    // The count runs through the rows: the sixth cell has the number 5 and gets row 1, column 1.
    const int row = cells / columns;
    const int column = cells % columns;
    ++cells;
    const Vec2 top{director().visibleCenter().x,
                   director().visibleOrigin().y + director().visibleSize().height};
    ref<Node> place = Node::create();
    // The columns lie evenly around the middle, at -225, -75, 75 and 225. The rows go down from
    // the top edge, the first centre 75 below it.
    place->setPosition(top.x + (static_cast<float>(column) - (columns - 1) / 2.f) * cellSize.width,
                       top.y - (static_cast<float>(row) + 0.5f) * cellSize.height);
    addChild(place);
    const ref<Label> caption = Label::create(name, font, 16);
    caption->setAnchor({0.5f, 0.5f});
    caption->setPosition(0, captionY);
    caption->setColor(ink);
    place->addChild(caption);
    return place;
}

void DemoLayer::addPictures() {
    const ref<Sprite> plain = Sprite::create(coin);
    plain->setScale(0.5f);
    cell("sprite")->addChild(plain);

    const ref<Sprite> changed = Sprite::create(coin);
    changed->setScale(0.5f);
    changed->setFlippedX(true);
    changed->setRotation(30);
    changed->setColor({120, 200, 255});
    changed->setOpacity(160);
    cell("turned, tinted, faded")->addChild(changed);

    const ref<NineSlice> slice = NineSlice::create(greenButton, buttonCut, buttonCenter, Size{140, 88});
    cell("nine-slice")->addChild(slice);

    const ref<ColorLayer> box = ColorLayer::create(Color{220, 80, 60, 128}, Size{100, 60});
    // The box starts at its corner, so half of its size is taken off to centre it.
    box->setPosition(-50, -30);
    const ref<Node> colored = cell("colour layer");
    const ref<Sprite> behind = Sprite::create(coin);
    behind->setScale(0.5f);
    // The coin goes behind the half-transparent box, where the blending of the two can be seen.
    colored->addChild(behind, -1);
    colored->addChild(box);
}

void DemoLayer::addTexts() {
    const ref<Label> outlined = Label::create("猟師", font, 40);
    outlined->setAnchor({0.5f, 0.5f});
    outlined->setOutline(ink, 4);
    cell("outline")->addChild(outlined);

    // The text has no spaces, so the lines have to break between letters; the line break in it
    // must be kept too.
    const ref<Label> wrapped = Label::create("空白のない日本語の文も、\nきちんと折り返します。",
                                             TextStyle{font, 16, {130, 100}, Align::left, VAlign::center});
    wrapped->setAnchor({0.5f, 0.5f});
    wrapped->setColor(ink);
    cell("wrapped text")->addChild(wrapped);

    const ref<BitmapLabel> number = BitmapLabel::create("1234567890", "fonts/levelupNumber.fnt");
    number->setAnchor({0.5f, 0.5f});
    // Scales the number to a width of 100. The lower limit of 1 avoids a division by zero if the
    // label comes out empty.
    number->setScale(100 / std::max(1.f, number->size().width));
    cell("bitmap font")->addChild(number);

    const ref<Label> letters = Label::create("わんわん!", font, 26);
    letters->setAnchor({0.5f, 0.5f});
    letters->setColor(ink);
    for (int i = 0; i < letters->letterCount(); ++i) {
        Node* const letter = letters->letter(i);
        letter->setPosition(letter->position() + Vec2{0, static_cast<float>(i % 2) * 16});
        // The five letters fade from 255 down to 95. A text of more than seven letters would go
        // below zero here.
        letter->setOpacity(255 - i * 40);
    }
    cell("letters as nodes")->addChild(letters);
}

void DemoLayer::addButtons() {
    const auto face = [](const char* file) { return Sprite::create(file); };
    const ref<Menu> menu = Menu::create();
    const ref<Node> place = cell("menu");
    const ref<Label> count = Label::create("0", font, 30);
    count->setAnchor({0.5f, 0.5f});
    const ref<SpriteItem> button = SpriteItem::create(
        face(greenButton), face("images/common_alert_btn_blue.png"), face("images/common_alert_btn_gray.png"),
        [label = count.get()](MenuItem&) { label->setText(std::to_string(std::stoi(label->text()) + 1)); });
    // A child is placed from its parent's corner, so the middle is half of the button's size and
    // not (0, 0).
    count->setPosition(button->size().center());
    button->addChild(count);
    menu->add(button);
    place->addChild(menu);

    const ref<Menu> choices = Menu::create();
    choices->add(ToggleItem::create(
        std::vector<ref<MenuItem>>{
            SpriteItem::create(face("images/common_news_checkbox_off.png"), nullptr, nullptr),
            SpriteItem::create(face("images/common_news_checkbox_on.png"), nullptr, nullptr)},
        nullptr));
    cell("toggle")->addChild(choices);
}

void DemoLayer::addMovement() {
    const ref<Sprite> bouncing = Sprite::create(coin);
    bouncing->setScale(0.3f);
    // The two moves cancel out, so the coin does not drift however often they repeat. It slows
    // down towards the top and speeds up on the way back.
    bouncing->run(
        sequence(moveBy(0.5f, {0, 40}).ease(ease::sineOut), moveBy(0.5f, {0, -40}).ease(ease::sineIn))
            .forever());
    // Runs together with the bouncing: one turn takes as long as two bounces.
    bouncing->run(rotateBy(2, 360).forever());
    cell("actions")->addChild(bouncing);

    // Made without a picture; the animation supplies one every 0.2 seconds.
    const ref<Sprite> flickering = Sprite::create();
    std::vector<ref<Picture>> pages;
    for (const char* color : {"green", "blue", "brown"})
        pages.push_back(pictures::get(format("images/common_alert_btn_%s.png", color)));
    flickering->run(frameAnimation(0.2f, pages).forever());
    cell("frame animation")->addChild(flickering);

    const ref<RenderTarget> target = RenderTarget::create(100, 100);
    const ref<Sprite> model = Sprite::create(coin);
    // The coin sits on a corner of the target, so the picture also shows that drawing is cut off
    // at the edges. The coin itself is never added to the layer.
    model->setPosition(0, 100);
    target->draw(*model);
    cell("drawn apart")->addChild(Sprite::create(target->picture()));
}

void DemoLayer::addPages() {
    constexpr Size page{80, 70};
    constexpr int count = 3;
    const ref<Node> dishes = Node::create();
    dishes->setSize({page.width * count, page.height});
    for (int i = 0; i < count; ++i) {
        const ref<Sprite> dish = Sprite::create(format("images/illust_food_s_%d.png", 1001 + i));
        dish->setScale(0.5f);
        // Each dish stands in the middle of its page: 40, 120 and 200 with pages 80 wide.
        dish->setPosition(page.width * (static_cast<float>(i) + 0.5f), page.height / 2);
        dishes->addChild(dish);
    }
    const ref<Node> place = cell("pages");
    const ref<PageScrollView> pages = PageScrollView::create(page, dishes);
    // Centres the visible page and leaves room for the dots below. It reaches from -20 to 50, so
    // the arrows at 15 are at half its height.
    pages->setPosition(-page.width / 2, -20);
    place->addChild(pages);
    pages->addArrows(place, {-58, 15}, {58, 15});
    pages->addDots(place, {0, -36});
}

}  // namespace dov
