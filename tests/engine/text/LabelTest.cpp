/*
 * Checks the layout and drawing of labels against two fonts installed on the system, so the
 * expected sizes follow from real metrics. Sizes and line counts are read straight after a setter,
 * while places and colours come from the quads that a label gives when it is drawn. The second
 * font is set before each test and stands in for characters that the first one lacks. The bitmap
 * font test writes its own font list and page to a temporary folder.
 */
#include "engine/text/Label.h"

#include "engine/io/Files.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Fonts.h"
#include "tests/engine/scene/SceneFixture.h"
#include "tests/support/Drawn.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

const std::string black = "/usr/share/fonts/opentype/mplus/Mplus1-Black.otf";
const std::string wide = "/usr/share/fonts/truetype/migmix/migmix-1p-bold.ttf";
constexpr float blackLine = 1.448f;  // the font's own line height, as a factor of its size

class LabelTest : public SceneFixture {
  protected:
    // The constructor runs before SetUp, so the second font is set before a test makes its first
    // label.
    LabelTest() { fonts::setSecond(wide); }
    static float widthOf(const std::string& text, const std::string& font = black) {
        return Label::create(text, font, 100)->size().width;
    }
};

TEST_F(LabelTest, KnowsItsSizeAtOnce) {
    const ref<Label> label = Label::create("猪を\n二匹", black, 50);
    // The longer line has two full-width characters of 50, which gives 100. Two lines of 50 *
    // 1.448 are 144.8 high. The line break counts as a letter, hence five letters below.
    EXPECT_EQ(label->size(), (Size{100, 2 * 50 * blackLine}));
    EXPECT_EQ(label->letterCount(), 5);
    EXPECT_EQ(label->lineCount(), 2);

    label->setText("猪を二匹");
    EXPECT_EQ(label->size().width, 200);
    // Scales the font so that the text fits a width of 120: 50 * 120 / 200 is 30, and four
    // characters of 30 are 120 wide.
    label->setFontSize(label->fontSize() * 120 / 200);
    EXPECT_FLOAT_EQ(label->size().width, 120);
    EXPECT_FLOAT_EQ(label->size().height, 30 * blackLine);

    label->setSpacing(-2.5f);
    // Spacing is added after every letter, the last one included: 4 * (30 - 2.5) = 110.
    EXPECT_FLOAT_EQ(label->size().width, 110);
    label->setLineHeight(34);
    EXPECT_FLOAT_EQ(label->size().height, 34);
    label->setOutline(colors::black, 4);
    // An outline is drawn outside the letters but must not change the layout.
    EXPECT_FLOAT_EQ(label->size().width, 110);

    label->setSpacing(0);
    // A width of 70 holds two characters of 30 but not three, so four characters take two lines.
    // The height of 0 leaves the height to the text: 2 * 34 = 68.
    label->setBox({70, 0});
    EXPECT_EQ(label->lineCount(), 2);
    EXPECT_EQ(label->size(), (Size{70, 68}));
    label->setBox({199, 10});  // lower than a line
    EXPECT_EQ(label->size(), (Size{199, 10}));
    label->setBox({});
    // Without a box, an empty text has no width but keeps the height of one line.
    label->setText("");
    EXPECT_EQ(label->size(), (Size{0, 34}));
}

TEST_F(LabelTest, KeepsLettersApart) {
    const std::string heavy = "/usr/share/fonts/opentype/mplus/Mplus1-ExtraBold.otf";
    constexpr float pixel = 4 / 3.f;
    // Makes one pixel 4/3 units wide, so that letters don't fall on whole units and rounding
    // errors would show up as overlaps.
    fonts::setPixelScale(1 / pixel);
    struct {
        const char* text;
        float size;
        float spacing;
    } const cases[] = {{"キジの燻製", 18, -2.8f},
                       {"七面鳥の丸焼き", 22, -2.2f},
                       {"最終目標", 24, -2.4f},
                       {"値段休林優れで", 20, 0},
                       {"食材を売るか食料庫を拡張しよう", 26, 0}};
    for (const auto& row : cases) {
        const ref<Label> label =
            Label::create(row.text, TextStyle{.font = heavy, .size = row.size, .spacing = row.spacing});
        // The spacing must survive the rounding to pixels: five letters of size 18 with a spacing
        // of -2.8 are 5 * 15.2 = 76 wide.
        EXPECT_NEAR(label->size().width, label->letterCount() * (row.size + row.spacing), 0.01f) << row.text;
        const auto quads = drawn(*label);
        for (size_t i = 1; i < quads.size(); ++i) {
            // The quads have transparent borders, which may overlap by a pixel.
            const float gap = quads[i].box.x - quads[i - 1].box.right() + pixel;
            EXPECT_GE(gap, -0.01f) << "letter " << i << " of " << row.text;
        }
    }
    // The scale is shared by all labels, so it is put back for the tests that follow.
    fonts::setPixelScale(1);
}

TEST_F(LabelTest, TakesAnyBytes) {
    struct {
        const char* text;
        int letters;
        float width;  // at a font size of 100
    } const cases[] = {
        {"\xE7\x8C", 2, 200},              // an incomplete character: an empty box for each byte
        {"\xFF\xFE猪", 3, 300},            // bytes that are never valid
        {"猪\xF0\x9F\x90\x97", 2, 200},    // an emoji, which neither font has
        {"猪\r\x01\xE2\x80\x8D", 4, 100},  // control characters and joiners take no room
        {"か\xE3\x82\x99", 2, 100},        // か with a separate voicing mark is drawn as one
    };
    for (const auto& row : cases) {
        const ref<Label> label = Label::create(row.text, black, 100);
        EXPECT_EQ(label->letterCount(), row.letters) << row.text;
        EXPECT_FLOAT_EQ(label->size().width, row.width) << row.text;
        label->setPosition(400, 500);
        // Each 100 units of width stand for one drawn quad. The fourth case has four letters but
        // only one quad, because three of them take no room and draw nothing.
        EXPECT_EQ(drawn(*label).size(), static_cast<size_t>(row.width / 100)) << row.text;
    }
}

TEST_F(LabelTest, BorrowsWhatItsFontLacks) {
    // One missing character is enough to fail the whole text, while a line break needs no glyph.
    EXPECT_FALSE(fonts::covers(black, "※ちゅうい"));
    EXPECT_TRUE(fonts::covers(black, "ちゅうい\n"));
    EXPECT_EQ(widthOf("※"), widthOf("※", wide));
    // The two fonts must differ in their W, or the sum below could not tell which font drew it.
    // The font is chosen for each character, not for the whole text.
    EXPECT_NE(widthOf("W"), widthOf("W", wide));
    EXPECT_EQ(widthOf("W※"), widthOf("W") + widthOf("※", wide));
    EXPECT_EQ(widthOf("戻るW", "Arial"), widthOf("戻るW", wide));  // a system font is replaced
}

TEST_F(LabelTest, LettersAreNodesUntilTheNextText) {
    const ref<Label> label = Label::create("い ぬ\nも", black, 100);
    root()->addChild(label);
    // The indices count every character: 1 is the space, 3 the line break, and -1 and 5 lie
    // outside the text. None of these has a node.
    for (const int none : {-1, 1, 3, 5}) EXPECT_EQ(label->letter(none), nullptr) << none;
    Node* const last = label->letter(4);
    ASSERT_TRUE(last);
    EXPECT_EQ(label->letter(4), last);
    // The second line holds a single character, which is centred by default.
    EXPECT_EQ(last->position().x, label->size().width / 2);

    // A weak reference, so that the test itself doesn't keep the node alive.
    const weak<Node> watched = last;
    last->setPosition(last->position() + Vec2{0, 7});
    label->setFontSize(50);  // keeps the character's node and its offset
    EXPECT_EQ(last->position().x, label->size().width / 2);
    // The last of the lines is the lowest, and y grows upwards: its middle is at 50 * 1.448 / 2 =
    // 36.2, and the offset of 7 set above is added unscaled.
    EXPECT_FLOAT_EQ(last->position().y, 50 * blackLine / 2 + 7);

    // Even an equal text drops the letter nodes. They leave the label at once, and a step later
    // the node must be gone.
    label->setText("い ぬ\nも");
    EXPECT_TRUE(label->children().empty());
    steps(1);
    EXPECT_FALSE(watched);
}

TEST_F(LabelTest, DrawsEachLetterAsItsNodeSays) {
    const ref<Label> label = Label::create("猪猪猪", black, 100);
    label->setAnchor({0, 0});
    label->setColor({255, 0, 0});
    label->setOutline({0, 0, 255}, 4);
    label->letter(0)->setVisible(false);
    // The opacity of a letter's node applies to its outline as well as to its face, which is why
    // 51 shows up in two quads below.
    label->letter(1)->setOpacity(51);
    label->letter(2)->setPosition(label->letter(2)->position() + Vec2{0, 30});

    const auto quads = drawn(*label);
    // Two visible letters with an outline and a face each make four quads; the hidden letter adds
    // none.
    ASSERT_EQ(quads.size(), 4u);  // all outlines are drawn below all faces
    EXPECT_EQ(quads[0].color, Canvas::pack({0, 0, 255, 51}));
    EXPECT_EQ(quads[1].color, Canvas::pack({0, 0, 255}));
    EXPECT_EQ(quads[2].color, Canvas::pack({255, 0, 0, 51}));
    EXPECT_EQ(quads[3].color, Canvas::pack({255, 0, 0}));
    EXPECT_NEAR(quads[3].box.x - quads[2].box.x, 100, 0.01f);
    EXPECT_NEAR(quads[3].box.y - quads[2].box.y, 30, 0.01f);
    EXPECT_NEAR(quads[1].box.width - quads[3].box.width, 2 * 5, 0.01f);  // 4 points and a soft edge
}

TEST_F(LabelTest, AlignsInItsBox) {
    // Gives the lower left corner of the drawn character in a box of 400 by 300. A line height of
    // 0 stands for the font's own.
    const auto corner = [&](Align align, VAlign valign, float lineHeight) {
        const TextStyle style{.font = black,
                              .size = 100,
                              .box = {400, 300},
                              .align = align,
                              .valign = valign,
                              .lineHeight = lineHeight};
        const ref<Label> label = Label::create("猪", style);
        label->setAnchor({0, 0});
        const Rect ink = drawn(*label).at(0).box;
        return Vec2{ink.x, ink.y};
    };
    const Vec2 first = corner(Align::left, VAlign::top, 0);
    EXPECT_NEAR(first.x, 0, 10);
    EXPECT_NEAR(first.y, 300 - 109 - 10, 10);
    // The character is 100 wide, so 300 units are free in the box: half of them lie before it when
    // centred, all of them when aligned right.
    EXPECT_EQ(corner(Align::center, VAlign::top, 0), (first + Vec2{150, 0}));
    EXPECT_EQ(corner(Align::right, VAlign::top, 0), (first + Vec2{300, 0}));
    // The free height is 300 - 144.8 = 155.2, so centring lowers the character by 77.6 and
    // aligning at the bottom by the whole of it.
    const float room = 300 - 100 * blackLine;
    EXPECT_NEAR(corner(Align::left, VAlign::center, 0).y, first.y - room / 2, 0.5f);
    EXPECT_NEAR(corner(Align::left, VAlign::bottom, 0).y, first.y - room, 0.5f);
    EXPECT_EQ(corner(Align::left, VAlign::top, 50),
              first);  // the line height doesn't move the first line
}

TEST_F(LabelTest, LettersAreInTheMiddleOfTheirLine) {
    for (const char* letter : {"国", "わ", "ロ", "8", "H"}) {
        const ref<Label> label = Label::create(letter, black, 100);
        // The label keeps its default anchor, so y = 0 is the middle of its line.
        EXPECT_NEAR(drawn(*label).at(0).box.center().y, 0, 3) << letter;
    }
}

TEST_F(LabelTest, BitmapFontsAreReadFromTheirList) {
    const TemporaryFolder folder;
    const std::string file = folder.path + "digits.fnt";
    ASSERT_TRUE(files::write(file,
                             "font size=40 base=38 line=50\npage file=digits.png\n"
                             "char id=49 x=2 y=3 width=20 height=30 dx=1 dy=5 advance=22\n"
                             "char id=50 x=30 y=3 width=24 height=30 dx=0 dy=5 advance=26\n"));
    // 64 * 64 pixels of four bytes each, all opaque white.
    const Pixels page{64, 64, std::vector<uint8_t>(16384, 255)};
    ASSERT_TRUE(files::write(folder.path + "digits.png", page.encodePng()));

    const ref<BitmapLabel> label = BitmapLabel::create("12", file);
    EXPECT_EQ(label->size(), (Size{22 + 26, 50}));
    label->setSpacing(3);
    // Both letters get the spacing: 48 + 2 * 3 = 54.
    EXPECT_EQ(label->size(), (Size{54, 50}));
    label->setText("1€");  // € is only in the second font
    // The borrowed character is set at the list's font size of 40, hence 0.4 of its width at 100.
    EXPECT_FLOAT_EQ(label->size().width, 22 + 3 + 0.4f * widthOf("€", wide) + 3);

    label->setAnchor({0, 0});
    // The list measures dy downwards from the top of the line, the label upwards from its bottom:
    // 50 - 5 - 30 = 15.
    EXPECT_EQ(drawn(*label).at(0).box, Rect(1, 50 - 5 - 30, 20, 30));
}

}  // namespace
}  // namespace dov
