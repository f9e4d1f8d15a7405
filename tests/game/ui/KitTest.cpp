/*
 * Builds sample popups and a sheet of small pieces with the kit's helpers, registers them in the
 * gallery, and drives the popups by visible text, by place and by the back key. Lists, pickers and
 * grids pull their content through callbacks, so changed data shows only after a reload or a new
 * fill. The samples expose state such as the goods left, the chosen row and the number of cells
 * made, which the tests compare with what is on screen.
 */
#include "game/ui/Kit.h"

#include "game/ui/AlertView.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/BaseScene.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/FormField.h"
#include "game/ui/PickerPopup.h"
#include "game/ui/PictureMessagePopup.h"
#include "game/ui/PriceTag.h"
#include "game/ui/YesNoPopup.h"
#include "game/ui/effects/Stamp.h"
#include "game/ui/paging/ListView.h"
#include "game/ui/paging/PagedGrid.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

/// The example to follow for a list in a popup: rows with price tags, a confirmation and a close button.
class MarketPopup : public Made<MarketPopup, PopupBaseLayer> {
  public:
    bool init() {
        if (!PopupBaseLayer::init()) return false;
        NineSlice* const panel = kit::panel(contentLayer, {592, 798}, kit::skins::menu);
        kit::title(panel, "やおや", {296, 757});
        // Both callbacks read `goods` when the list asks, not now, so `reload` is enough after a
        // change. Eight rows of 150 make 1200 in a view 690 high, so the list has 510 to scroll.
        list = kit::list(panel, {26, 16, 540, 690},
                         {.height = 150,
                          .count = [this] { return static_cast<int>(goods.size()); },
                          .fill = [this](Node& row, int index) { fillRow(row, goods[index]); },
                          .scrollBar = true});
        kit::closeButton(panel, [this] { closeAlert(); });
        return true;
    }
    std::vector<int> goods{501, 502, 503, 504, 505, 506, 507, 508};

  private:
    void fillRow(Node& row, int food) {
        Node* const plate = kit::nineSlice(&row, kit::skins::box("images/common_alert_bg_item.png"),
                                           {504, 136}, row.size().center());
        kit::food(plate, food, {70, 68}, kit::FoodSize::small, 0.8f);
        kit::price(plate, Currency::coin, food * 10, {170, 68});
        // The handler outlives this call, so it takes the food by value.
        kit::button(plate, kit::blue(170, 28).repeating(), "買う", {405, 68}, [=, this] { ask(food); });
    }
    void ask(int food) {
        AlertView::showAlert(1, {"購入", "購入する？", "やめる", "はい"}, [=, this](int answer) {
            if (answer != AlertView::second) return;
            // Erases by food id and not by row index, because the rows behind a sold food move up.
            std::erase(goods, food);
            list->reload();
        });
    }
    ListView* list = nullptr;
};

class PasswordQuestion : public Made<PasswordQuestion, YesNoPopup> {
  public:
    bool init(Answer answered) {
        if (!YesNoPopup::init({540, 464}, std::move(answered))) return false;
        kit::title(panel, "あいことば", {270, 422});
        field = kit::field(panel, {270, 260},
                           {.skin = kit::skins::field("images/start_inherit_input_bg.png"), .maxLength = 4},
                           "ここに入力");
        addNo("キャンセル");
        addYes("動画を観て\nきめる", {388, 84},
               kit::blue(224, 22).withIcon("images/common_alert_btn_icon_movie.png", {44, 46}, {22, 5}, 25));
        return true;
    }
    EditBox* field = nullptr;

  private:
    // Guards the yes button only: while it returns false the question stays open and sends no
    // answer. Saying no works with an empty field too.
    bool confirm() override { return !field->text().empty(); }
};

class FoodPicker : public Made<FoodPicker, PickerPopup> {
  public:
    bool init() {
        const Look pictures{"images/barter_setting_select_bg.png", "images/barter_setting_select_cell.png",
                            "images/barter_setting_select_icon_check.png"};
        if (!PickerPopup::init(pictures, "食材を選ぶ", "渡す食材を選ぶわん！")) return false;
        kit::cancelButton(panel, [this] { closeAlert(); });
        return true;
    }
    int chosen = 1;

  private:
    int choiceCount() const override { return 9; }
    Choice choiceAt(int index) const override {
        // The last value puts the check on a row. It is computed on each request, which is why
        // `pick` has to reload after it changes `chosen`.
        return {kit::foodFile(501 + index), format("とてもながい野菜の名前 %d", index), index == chosen};
    }
    void pick(int index) override {
        chosen = index;
        reload();
    }
};

class Album : public Made<Album, PopupBaseLayer> {
  public:
    bool init(int count, bool lazy) {
        if (!PopupBaseLayer::init()) return false;
        NineSlice* const panel = kit::panel(contentLayer, {540, 560});
        kit::title(panel, "アルバム", {270, 518});
        // Two columns and two rows give four cells to a page, so 9 foods need three pages and 13
        // need four.
        grid = kit::grid(panel, {10, 60},
                         {{520, 400}, GridLayout::rows({140, 300}, {240, -200}, 2, 2), {}, lazy});
        grid->addArrows(panel, {0, 260}, {540, 260});
        fill(count);
        grid->addDots(panel, {270, 36});
        return true;
    }
    // Can be called again on an open album. The grid may call the maker after this method has
    // returned, when it is lazy, so the lambda must capture nothing that lives only in this call.
    void fill(int count) {
        grid->fill(count, [this](int index) {
            // Counts the cells that are really built, which is how the lazy grid is told from the
            // eager one.
            ++cellsMade;
            ref<Node> cell = Node::create();
            kit::food(cell, 1001 + index, {});
            kit::text(cell, format("No.%02d", index), {0, -80}, 22);
            return cell;
        });
    }
    PagedGrid* grid = nullptr;
    int cellsMade = 0;
};

ref<Node> smallPieces() {
    ref<Node> sheet = Node::create();
    NineSlice* const panel = kit::panel(sheet, {540, 760});
    kit::bitmapText(panel, "1234567890", {270, 718}, "fonts/shopLevelNumber.fnt");
    kit::price(panel, Currency::coin, 99'999'999, {70, 620}, {.maxWidth = 130});
    kit::price(panel, Currency::dia, 120, {380, 620}, {.size = 38, .centered = true});
    kit::price(panel, Currency::ticket, "x3", {70, 560}, {.size = 22, .iconScale = 0.7f, .gap = 20});
    kit::price(panel, Currency::exp, 4500, {320, 560});
    kit::food(panel, 1, {70, 400}, kit::FoodSize::tiny);
    kit::food(panel, 1001, {350, 400}, kit::FoodSize::large, 0.8f);
    kit::add(panel, Stamp::create("images/restaurant_mission_main_icon_clear.png"), {200, 460})
        ->startAnimation();
    kit::text(panel, "左にそろえて、箱の中で折り返すながい文章", {50, 280},
              {.size = 22, .anchor = {0, 1}, .align = Align::left, .box = {300, 0}, .lineHeight = 24});
    kit::button(panel, kit::green(224, 30).withFile("images/common_btn_green.png"), "とてもながいボタン",
                {150, 84}, [] {});
    kit::button(panel, kit::plain("images/common_btn_back.png"), "ホーム", {388, 84}, [] {});
    kit::closeButton(panel, [] {});
    return sheet;
}

GALLERY("kit_list_popup", [] { return MarketPopup::create(); })
GALLERY("kit_yes_no_with_field", [] { return PasswordQuestion::create(nullptr); })
GALLERY("kit_picker", [] { return FoodPicker::create(); })
GALLERY("kit_paged_grid", [] { return Album::create(10, false); })
GALLERY("kit_small_pieces", smallPieces)
GALLERY("kit_picture_message", [] {
    return PictureMessagePopup::create("報酬GET！", "キャベツを\n3個もらったわん！", kit::foodFile(501),
                                       MessageLook{.note = "※ 食料庫に入りました",
                                                   .sound = "sounds/16_se_bonus.mp3",
                                                   .confetti = true,
                                                   .warmGround = true,
                                                   .button = kit::blue()});
})

class KitTest : public GameTest {
  protected:
    // Popups need a running scene to open on, so every test starts with one.
    KitTest() { show(Scene::with<BaseScene>()); }
    template <class Popup>
    ref<Popup> open(ref<Popup> popup) {
        show(popup);
        wait(0.3);
        return popup;
    }
};

TEST_F(KitTest, AScreenWithMissingPicturesStandsAndCanBeLeft) {
    // The errors are announced before the code that raises them; each entry is a part of a
    // message.
    for (const char* error : {"lost_panel", "lost_floor", "lost_button", "lost_arrow", "has no parent"})
        expectError(error);
    const ref<Node> screen = show(Node::create());
    NineSlice* const panel = kit::panel(screen, {500, 500}, kit::skins::likeAlert("images/lost_panel.png"));
    // The text hangs on a picture whose file does not exist. The picture must still be a node that
    // carries children, or the text would vanish with it.
    kit::text(kit::picture(panel, "images/lost_floor.png", {250, 300}), "見える", {}, 30)->setOpacity(200);
    int taps = 0;
    kit::button(panel, kit::green().withFile("images/lost_button.png"), "OK", {250, 80}, [&] { ++taps; });
    kit::pictureButton(panel, "images/lost_arrow.png", {250, 400}, [&] { ++taps; })->setIsOK(false);
    // Without a parent the helpers still return an object to call methods on. The label has to
    // survive the two frames below, because its text is changed after them.
    Label* const stray = kit::text(nullptr, "見えない", {}, 30);
    kit::okButton(nullptr, {}, [] {})->setIsOK(false);
    frame(2);
    stray->setText("まだ見えない");
    Canvas canvas;
    // Draws for real, so that painting must also cope with the pictures that were not found.
    director().draw(canvas);

    EXPECT_TRUE(sees("見える"));
    // Searches match parts of a text, and the new text of the stray label contains this one, so
    // one check covers both.
    EXPECT_FALSE(sees("見えない"));
    tap("OK");
    // This button has no text to search for, so it is tapped by its place on the panel.
    tap(panel->worldPoint({250, 400}));
    EXPECT_EQ(taps, 2);
}

TEST_F(KitTest, ANewMarkPulsesAroundTheScaleThatItWasGiven) {
    const ref<NewSprite> mark = NewSprite::create();
    mark->setScale(0.5f);
    show(mark);
    // From a scale of 0.5 the pulse must grow by more than 8 percent (0.54) but not by more than
    // 12 (0.56). A pulse that ignored the given scale and swung around 1 would fail the second
    // check.
    EXPECT_TRUE(until([&] { return mark->scale() > 0.54f; }, 1));
    EXPECT_FALSE(until([&] { return mark->scale() > 0.56f; }, 1));
}

TEST_F(KitTest, AQuestionStaysWhileItsCheckFailsAndThenAnswersOnce) {
    std::vector<bool> answers;
    const auto question = open(PasswordQuestion::create([&](bool yes) { answers.push_back(yes); }));
    // The field is still empty, so `confirm` refuses and neither an answer nor a close may follow.
    tap("きめる");
    wait(0.3);
    EXPECT_TRUE(answers.empty());
    tap("ここに入力");
    type("ひらけごま");
    // Five characters were typed, and the field keeps the first four, its `maxLength`.
    EXPECT_EQ(question->field->text(), "ひらけご");
    question->field->endEditing();
    tap("きめる");
    // The question has been answered by now, so neither the no button nor the back key may add a
    // second answer.
    tap("キャンセル");
    back();
    wait(0.3);
    EXPECT_EQ(answers, std::vector{true});

    open(PasswordQuestion::create([&](bool yes) { answers.push_back(yes); }));
    // The back key counts as no and gets through although the field is empty. The second press
    // finds the question already answered.
    back();
    back();
    EXPECT_EQ(answers, (std::vector{true, false}));
}

TEST_F(KitTest, AListShowsItsRowsAnewAfterAChange) {
    const auto market = open(MarketPopup::create());
    // 5080 is the price of food 508 in the last row, which starts 1050 below the top and so lies
    // outside the 690 of the view.
    EXPECT_FALSE(sees("5080"));
    // Pulls 600 upwards, more than the 510 there is to scroll, and the wait lets the list settle
    // at its end.
    drag({350, 300}, {350, 900}, 1);
    wait(2);
    EXPECT_TRUE(sees("5080"));
    tap("買う");
    wait(0.3);
    tap("はい");
    wait(0.5);
    EXPECT_EQ(market->goods.size(), 7u);
    // At offset 510 the third row, food 503 at 300 to 450, was out of view. Seven rows make 1050,
    // so the furthest offset is 360 and the lower part of that row must show again.
    EXPECT_TRUE(sees("5030")) << "The shorter list has come down";
    tap("とじる");
    wait(0.3);
    EXPECT_FALSE(market->parent());
}

TEST_F(KitTest, AListCanBeginAtAnyRowButNotBeyondItsEnd) {
    const ref<Node> screen = show(Node::create());
    const auto label = [](Node& row, int index) {
        kit::text(&row, format("row %02d", index), row.size().center(), 20);
    };
    ListView* const list = kit::list(screen, {200, 200, 400, 300}, {100, [] { return 20; }, label});
    // A view of 300 holds three rows of 100, so row 5 at the top shows rows 5 to 7.
    list->showRow(5);
    EXPECT_TRUE(!sees("row 04") && sees("row 05") && sees("row 07"));
    // Row 19 at the top would leave two empty places below it. The list stops at its end instead
    // and shows rows 17 to 19.
    list->showRow(19);
    EXPECT_TRUE(sees("row 17") && sees("row 19"));
}

TEST_F(KitTest, APickerMovesItsCheckToTheTappedRow) {
    const auto picker = open(FoodPicker::create());
    tap("名前 3");
    EXPECT_EQ(picker->chosen, 3);
    // Tapping the check taps the row it lies in. Had the check stayed in row 1, where it began,
    // `chosen` would fall back to 1.
    tap("images/barter_setting_select_icon_check.png");
    EXPECT_EQ(picker->chosen, 3);
}

TEST_F(KitTest, AGridThatIsFilledAgainStaysOnItsPageOrOnTheLast) {
    const auto album = open(Album::create(9, false));
    // Pages count from 1. Nine foods fill three pages, and the last one holds only No.08.
    album->grid->moveToPage(3, false);
    // Thirteen foods make four pages. The grid stays on page 3, which now has a next page and
    // therefore an arrow.
    album->fill(13);
    EXPECT_TRUE(sees("No.08") && sees("images/pagecontrol_btn_next.png"));
    // Five foods leave two pages, so page 3 is gone and the grid moves to page 2, where No.04
    // stands alone.
    album->fill(5);
    EXPECT_TRUE(sees("No.04"));
    EXPECT_FALSE(sees("No.08") || sees("images/pagecontrol_btn_next.png"));
    // An empty grid is allowed and shows neither cells nor arrows.
    album->fill(0);
    EXPECT_FALSE(sees("No.") || sees("images/pagecontrol_btn_prev.png"));
}

TEST_F(KitTest, ALazyGridMakesEachCellOnceAndOnlyNearTheView) {
    const auto album = open(Album::create(40, true));
    // Page 1 and its neighbour, four cells each.
    EXPECT_EQ(album->cellsMade, 8);
    album->grid->moveToPage(10, false);
    EXPECT_TRUE(sees("No.39"));
    album->grid->moveToPage(1, false);
    // The jump to page 10 made pages 9 and 10, eight more cells, and skipped those between.
    // Returning to page 1 makes none, because its cells were kept.
    EXPECT_EQ(album->cellsMade, 16);
}

}  // namespace
}  // namespace dov
