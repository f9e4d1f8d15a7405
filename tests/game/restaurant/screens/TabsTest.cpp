/*
 * Checks how the restaurant's scene changes its pages and when it accepts input. NamedPage stands
 * in for a real page, with a button that shows its name and counts taps, so a test can tell which
 * page is visible and whether a tap reached it. The waits place each step before, during or after
 * a fade, or around the start of the music.
 */
#include "game/app/SoundManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class NamedPage : public Made<NamedPage, TabChild> {
  public:
    bool init(const std::string& name) {
        kit::button(this, kit::green().repeating(), name, visibleCenter, [this] { ++taps; });
        return true;
    }
    int taps = 0;

  private:
    // The back key replaces the page with one named list, which makes a key that got through
    // visible.
    void backKey() override { changeLayer(NamedPage::create("list"), TabMission); }
};

class TabsTest : public GameTest {
  protected:
    TabsTest() {
        restaurant =
            dynamic_cast<TabBaseScene*>(show(routes::restaurant(routes::Tab::cooking))->children()[0].get());
    }
    bool hasLeft() {
        return until([this] { return !restaurant; }, 2);
    }
    static int music() { return SoundManager::getInstance()->getCurrentBGM(); }
    weak<TabBaseScene> restaurant;
};

TEST_F(TabsTest, WhileAPageFadesOutNothingTakesATapOrAKey) {
    // Held by the test, so its taps can still be read after the page was replaced.
    const ref<NamedPage> first = NamedPage::create("first");
    restaurant->changeLayer(first, TabMissionDetail);
    wait(0.7);
    restaurant->changeLayer(NamedPage::create("second"), TabNoteList);
    // Comes during the fade to the second page and must be dropped, not queued.
    restaurant->changeLayer(NamedPage::create("third"), TabNote);
    tap("first");
    tap("ホーム");
    tap("images/restaurant_footer_btn_storehouse.png");
    back();
    wait(1);
    EXPECT_TRUE(sees("second"));
    EXPECT_EQ(first->taps, 0);

    back();
    wait(1);
    EXPECT_TRUE(sees("list"));
    tap("ホーム");
    EXPECT_TRUE(hasLeft()) << "The ignored tap must not have disabled the button";
}

TEST_F(TabsTest, ATabReplacesAPageAtOnceUnlessTheFooterIsSwitchedOff) {
    restaurant->changeLayer(NamedPage::create("detail"), TabMissionDetail);
    wait(0.7);
    events::tabMenuEnableToggle.send({false});
    tap("images/restaurant_footer_btn_storehouse.png");
    tap("ホーム");
    wait(1);
    EXPECT_TRUE(sees("detail"));
    events::tabMenuEnableToggle.send({true});
    tap("images/restaurant_footer_btn_storehouse.png");
    // There is no wait here, as a tab must replace the page without a fade.
    EXPECT_FALSE(sees("detail"));
}

TEST_F(TabsTest, TheMusicFollowsTheDoorbell) {
    constexpr int restaurantMusic = 2;
    // The music starts between 1.3 and 1.6 seconds after the entry.
    wait(1.3);
    EXPECT_NE(music(), restaurantMusic);
    wait(0.3);
    EXPECT_EQ(music(), restaurantMusic);
}

TEST_F(TabsTest, TheBackKeyLeavesBeforeTheMusicBegins) {
    wait(1.3);
    const int before = music();
    back();
    // Passes the moment at which the restaurant's music would have begun.
    wait(0.3);
    EXPECT_TRUE(music() == before || music() == SoundManager::homeMusic);
    EXPECT_TRUE(hasLeft());
}

}  // namespace
}  // namespace dov
