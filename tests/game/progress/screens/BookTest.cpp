/*
 * Drives the player's collection book through the restaurant's note tab and checks what can be
 * seen and heard there. The Book fixture loads one prepared player per test. Its helpers then
 * apply extra state, open the tab and turn to a list, and pause after a tap so that the next check
 * meets the finished screen. The gallery entries draw the lists and popups by themselves, filled
 * with the longest text of their kind to show whether it fits.
 */
#include "game/app/SoundManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/screens/book/NoteDetailPopup.h"
#include "game/progress/screens/book/NoteListScene.h"
#include "game/progress/screens/book/NoteSoundDetailPopup.h"
#include "game/progress/screens/book/NoteSprite.h"
#include "game/progress/screens/book/QorbiDeathSuddenlyLayer.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/paging/PageScrollView.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// The pointer to member lets one function search by name or by description. A record of 0 keeps
// the one that the entry already has.
Note withLongest(std::string Note::* text, NoteType type, int record = 0) {
    // The length is counted in bytes, so Japanese text weighs more than Latin text of as many
    // characters. The list must not be empty, as std::ranges::max has no result for an empty
    // range.
    Note note = std::ranges::max(NoteManager::getResouces(type), {},
                                 [text](const Note& n) { return (n.*text).size(); });
    if (record > 0) note.record = record;
    note.isBig = type == NoteTypeTargets;
    return note;
}

/// The collection book of a player who has nearly everything: its first page, or the page of a list with the
/// longest name.
ref<Scene> fullBook(std::optional<NoteType> list = {}) {
    // The player is prepared only while the first tutorial is on, so one who is already past it
    // keeps his state when the next picture is made.
    if (TutorialManager::isFirstTutorial()) {
        preparedPlayer::load("complete");
        preparedPlayer::apply("value did_unlock_final_goal_reward 1");
        preparedPlayer::apply("finds 1..4 1");
    }
    ref<Scene> scene = routes::restaurant(routes::Tab::note);
    if (!list) return scene;
    const ref<NoteListScene> page = NoteListScene::create(*list);
    // Nine entries fill a page and pages count from 1, so the division rounds up: entry 9 gives 17
    // / 9 = 1, entry 10 gives 18 / 9 = 2.
    for (const ref<Node>& child : page->children())
        if (auto* const pages = dynamic_cast<PageScrollView*>(child.get()))
            pages->moveToPage((withLongest(&Note::name, *list).noteIndexForDisplay + 8) / 9, false);
    // The cast to a reference throws if the scene's first child is something else, so a changed
    // scene tree shows up at once instead of as a null pointer.
    dynamic_cast<TabBaseScene&>(*scene->children()[0]).changeLayer(page, TabNoteList);
    return scene;
}

GALLERY("book_top", [] { return fullBook(); })
GALLERY("book_dishes", [] { return fullBook(NoteTypeDishes); })
GALLERY("book_tools", [] { return fullBook(NoteTypeHuntItems); })
GALLERY("book_animals", [] { return fullBook(NoteTypeTargets); })
GALLERY("book_finds", [] { return fullBook(NoteTypeJunkItems); })
GALLERY("book_sounds", [] { return fullBook(NoteTypeSound); })
GALLERY("book_dish", [] { return NoteDetailPopup::create(withLongest(&Note::name, NoteTypeDishes, 12000)); })
GALLERY("book_trap", [] { return NoteDetailPopup::create(withLongest(&Note::desc, NoteTypeTraps, 9999)); })
GALLERY("book_animal",
        [] { return NoteDetailPopup::create(withLongest(&Note::desc, NoteTypeTargets, 123456)); })
GALLERY("book_sound", [] { return NoteSoundDetailPopup::create(withLongest(&Note::name, NoteTypeSound)); })
GALLERY("book_sudden_end", [] {
    ref<QorbiDeathSuddenlyLayer> layer = QorbiDeathSuddenlyLayer::create();
    layer->startAnimation();
    return layer;
})

class Book : public tests::AtHome {
  protected:
    // Loaded before the test body runs, so lines passed to openBook change this player and are not
    // overwritten by it.
    Book() { preparedPlayer::load("early"); }

    // The state is applied before the tab is built, because the tab's buttons depend on it, as the
    // one for sounds does.
    void openBook(const Lines& lines = {}) {
        given(lines);
        show(routes::restaurant(routes::Tab::note));
        wait(0.5);
    }
    void turnTo(const std::string& button) {
        tap(button);
        wait(0.7);
    }
    // Without this reward the book has no button for sounds, and turnTo would find nothing to tap.
    void openSounds() {
        openBook({"value did_unlock_final_goal_reward 1"});
        turnTo("サウンド");
    }
    void share() {
        tap("シェア");
        wait(1);
    }
    static int music() { return SoundManager::getInstance()->getCurrentBGM(); }
    static constexpr int restaurantMusic = 2;
};

TEST_F(Book, TrapsAndSoundsWaitForTheirGoals) {
    openBook();
    EXPECT_FALSE(sees("サウンド"));
    // The second try shows that the refusal is repeated and that OK has left the button usable.
    for (int tries = 0; tries < 2; ++tries) {
        turnTo("note_btn_icon_trap.png");
        EXPECT_TRUE(sees("レストランを改築すると"));
        press("OK");
    }
    openBook({"value last_unlocked_id 10", "value did_unlock_final_goal_reward 1"});
    EXPECT_TRUE(sees("サウンド"));
    turnTo("note_btn_icon_trap.png");
    // Only the total is compared, so the number of traps the player owns doesn't matter.
    EXPECT_TRUE(sees("/6 種類"));
}

TEST_F(Book, TheMarkOfAKindGoesWithItsListAndThatOfAnEntryWithItsPopup) {
    openBook();
    // Counted before a list is opened, as the base for the check after the return.
    const size_t markedKinds = all<NewSprite>().size();
    turnTo("えもの");
    EXPECT_TRUE(sees("えもの: 2/20 種類"));
    EXPECT_EQ(all<NewSprite>().size(), 2u);
    // An entry still shown as question marks has no popup to open.
    press("？？？？");
    EXPECT_FALSE(hasPopup());
    tapThe<NoteSprite>();
    wait(0.5);
    EXPECT_TRUE(sees("No.1"));
    EXPECT_TRUE(sees("2.50kg"));
    press("とじる");
    EXPECT_EQ(all<NewSprite>().size(), 1u);

    turnTo("一覧へ");
    // Visiting the list removed the mark of its kind, although one entry in it is still new.
    EXPECT_EQ(all<NewSprite>().size(), markedKinds - 1);
    turnTo("えもの");
    EXPECT_EQ(all<NewSprite>().size(), 1u);
}

TEST_F(Book, TheTenthEntryBeginsTheSecondPageAndADragOpensNothing) {
    openBook({"caught 1..11"});
    turnTo("えもの");
    // The place is kept because the same slot holds a different entry after the page has turned.
    const Vec2 firstSlot = middleOf(the<NoteSprite>());
    // Two drags to the left reach page three. The list of 20 animals fills pages of 9, 9 and 2, so
    // no further page follows. One drag back leads to page two, whose first slot holds number 9 +
    // 1 = 10.
    drag({610, 560}, {150, 560});
    wait(1);
    EXPECT_FALSE(hasPopup());
    drag({610, 560}, {150, 560});
    wait(1);
    EXPECT_FALSE(sees("pagecontrol_btn_next.png")) << "the third page is the last";
    drag({150, 560}, {610, 560});
    wait(1);
    tap(firstSlot);
    wait(0.5);
    EXPECT_TRUE(sees("No.10"));
}

TEST_F(Book, SharesTellWhatIsShown) {
    const struct {
        const char* icon;
        const char* ofList;
        const char* ofFirstEntry;
    } kinds[] = {
        {"note_btn_icon_dish.png", "ずかんの料理が", "おすすめは「キジ汁」"},
        {"note_btn_icon_foodstuff.png", "ずかんの食材が", "とれたての「キジ肉」"},
        {"note_btn_icon_huntitem.png", "狩り道具が2種類", "おともは「パチンコ」"},
        {"note_btn_icon_trap.png", "罠が1種類", "「箱わな」をしかけて"},
        {"note_btn_icon_hunttarget.png", "獲物が2種類", "〜 いちばんの大物は2.50kg！"},
        {"note_btn_icon_junkitem.png", "宝物が3種類", "宝物「ふるいほね」"},
    };
    // Applied once for the whole table. Goal 10 opens the traps, and the amounts match the
    // expected texts: one trap and three treasures.
    given({"value last_unlocked_id 10", "traps 1 0", "finds 1..3 1"});
    for (const auto& [icon, ofList, ofFirstEntry] : kinds) {
        SCOPED_TRACE(icon);
        openBook();
        turnTo(icon);
        share();
        // The list and the entry use different texts, so sharing the entry later can't be mistaken
        // for a second share of the list.
        EXPECT_EQ(timesAsked(ofList), 1);
        tapThe<NoteSprite>();
        wait(0.5);
        share();
        EXPECT_EQ(timesAsked(ofFirstEntry), 1);
    }
}

TEST_F(Book, TheListOfSoundsIsSilentUntilItIsLeft) {
    openSounds();
    wait(1);
    EXPECT_NE(music(), restaurantMusic) << "The restaurant's music must not begin";
    turnTo("一覧へ");
    EXPECT_EQ(music(), restaurantMusic);

    // Going home straight from the sounds leaves the restaurant as well, so its music must not
    // start on the way.
    turnTo("サウンド");
    tap("ホーム");
    ASSERT_TRUE(reaches("HomeScene", 5));
    EXPECT_NE(music(), restaurantMusic);
}

TEST_F(Book, MusicPlaysUntilStopOrCloseButNotUntilTheBackKey) {
    openSounds();
    press("山奥レストランの朝");
    EXPECT_TRUE(sees("BGM - 0:58"));
    // The second round shows that a stopped piece can be played again.
    for (int tries = 0; tries < 2; ++tries) {
        tap("note_detail_popup_sound_btn_play.png");
        EXPECT_EQ(music(), SoundManager::previewMusic);
        tap("note_detail_popup_sound_btn_stop.png");
        EXPECT_EQ(music(), SoundManager::noMusic);
    }
    tap("note_detail_popup_sound_btn_play.png");
    back();
    wait(0.5);
    EXPECT_EQ(music(), SoundManager::previewMusic);
    // The popup is opened anew because the back key closed it while the music went on. Its close
    // button must then stop music that was started before this popup existed.
    press("山奥レストランの朝");
    press("とじる");
    EXPECT_EQ(music(), SoundManager::noMusic);
}

TEST_F(Book, SeventyPokesWithinTenSecondsAreTooMuchForOneAnimal) {
    // Taps one fixed point and tells whether the sudden end has begun. The pause follows each tap,
    // the last one included.
    const auto poke = [this](int times, double pause = 0) {
        for (int i = 0; i < times; ++i, wait(pause)) tap(Vec2{426, 764});
        return !all<QorbiDeathSuddenlyLayer>().empty();
    };
    const auto open = [this](int animal) {
        // Animals are numbered from 1 but the list from 0, so animal 7 is at index 6.
        show(NoteDetailPopup::create(NoteManager::getResouces(NoteTypeTargets).at(animal - 1)));
        wait(0.5);
    };
    // This animal bears the number of pokes that is too much for the next one.
    open(6);
    EXPECT_FALSE(poke(70));
    press("とじる");
    open(7);
    // At 0.2 seconds apart, about 50 of these 80 taps fall within ten seconds, which is below 70.
    EXPECT_FALSE(poke(80, 0.2));
    // Longer than the ten seconds, so that none of the slow taps adds to the 69 that follow.
    wait(11);
    EXPECT_FALSE(poke(69));
    EXPECT_TRUE(poke(1));

    // The popup can't be closed while the sudden end covers it, so it must still be there four
    // seconds later.
    press("とじる");
    wait(4);
    ASSERT_TRUE(hasPopup());
    EXPECT_FALSE(poke(1)) << "The taps are counted from zero again";
    press("とじる");
    EXPECT_FALSE(hasPopup());
}

}  // namespace
}  // namespace dov
