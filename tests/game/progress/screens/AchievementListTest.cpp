/*
 * Shows the achievement list in pictures and works its rows by tapping. A row displays the
 * progress to the next reward, a lamp for each one taken, and a button that either pays or
 * explains. Taking a reward opens a popup, and the row is redrawn when that closes. Rows share the
 * manager's data, so a reward taken in one may change another.
 */
#include "engine/widget/Gauge.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/screens/achievements/AchievementCell.h"
#include "game/progress/screens/achievements/AchievementPopup.h"
#include "game/progress/screens/achievements/AchievementRewardPopup.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/BaseScene.h"
#include "game/ui/paging/ListView.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// Brings an achievement to an exact count and takes rewards until the given number has been taken.
// The loop also ends when acquireReward() returns null, so a count too low for that many does not
// hang it.
AchievementData& reach(const std::string& key, int count, int taken = 0) {
    AchievementData& achievement = *AchievementManager::getInstance()->getAchievementData(key);
    achievement.increaseCount(count - achievement.getCurrentCount());
    while (achievement.getAchievedCount() < taken && achievement.acquireReward()) {
    }
    return achievement;
}

GALLERY("achievements", [] {
    reach("login_count", 120, 5);
    reach("cooking_count", 2500, 2);
    reach("dog_bonus_count", 35, 1);
    return AchievementPopup::create();
})
GALLERY("achievements_large_numbers", [] {
    reach("total_sell_coin", 123'456'789, 4);
    ref<AchievementPopup> popup = AchievementPopup::create();
    // Scrolls the list to a row further down, so that the picture shows the large numbers.
    popup->forEachBelow([](Node& node) {
        if (auto* const list = dynamic_cast<ListView*>(&node)) list->showRow(6);
    });
    return popup;
})
GALLERY("achievement_reward",
        [] { return AchievementRewardPopup::create(1000, AchievementRewardPopup::RewardTypeCoin); })

class AchievementRow : public tests::AtHome {
  protected:
    // The scene has to be there before a row is shown in it.
    AchievementRow() { show(Scene::with<BaseScene>()); }

    // A test with two rows passes its own height for the second, to keep it clear of the first.
    void showRow(AchievementData& achievement, float y = 568) {
        show(AchievementCell::create(achievement))->setPosition(426, y);
    }
    // Lamps are told apart by their picture; a lit one stands for a reward already taken.
    static long litLamps() {
        return std::ranges::count_if(all<Sprite>(),
                                     [](Sprite* s) { return s->shownPicture().ends_with("level_on.png"); });
    }
};

TEST_F(AchievementRow, ShowsHowFarTheNextRewardIsAndExplainsIt) {
    showRow(reach("dog_bonus_count", 35, 1));
    EXPECT_TRUE(sees("35/50"));
    // 35 of 50 is 70 per cent: the gauge starts at zero, not at the need of the reward taken
    // before.
    EXPECT_FLOAT_EQ(the<Gauge>().percent(), 70);
    EXPECT_EQ(litLamps(), 1);
    EXPECT_FALSE(sees("報酬GET"));
    press("詳細");
    EXPECT_TRUE(sees("ぼくが食材をとってきた回数わん！"));
}

TEST_F(AchievementRow, PaysOneRewardAtATimeUntilNoneIsLeft) {
    // 30 is enough for the three rewards of this achievement, so they can be taken one after the
    // other.
    showRow(reach("sns_share_count", 30));
    const int dia = player().getDiamond();
    for (const char* const reward : {"ダイヤ3個", "チケット5枚", "ダイヤ10個"}) {
        const long before = litLamps();
        // Taps twice, because a quick second tap must not take the next reward as well.
        ASSERT_TRUE(robot::tapTwice("報酬GET"));
        wait(0.5);
        EXPECT_TRUE(sees(std::string(reward) + "をGETしました！"));
        EXPECT_EQ(litLamps(), before) << "The row must not change before the popup has closed";
        back();
        wait(0.5);
        EXPECT_EQ(litLamps(), before + 1);
    }
    // The 3 and 10 from the first and last reward; the one between paid tickets.
    EXPECT_EQ(player().getDiamond(), dia + 13);
    // With no reward left, the row has neither of its buttons.
    EXPECT_FALSE(sees("報酬"));
    EXPECT_FALSE(sees("詳細"));
}

TEST_F(AchievementRow, ARecipeHasItsOwnPopupAndTheOtherRowsFollow) {
    showRow(reach("dog_bonus_count", 50, 1));
    // Stands at 1 of 5 from the reward that reach() took. The recipe makes it 2, and this row must
    // follow although it was not the one tapped.
    showRow(*AchievementManager::getInstance()->getAchievementData("complete_count"), 300);
    EXPECT_TRUE(sees("1/5"));
    press("報酬GET");
    EXPECT_TRUE(sees("レシピをGET！"));
    EXPECT_TRUE(RecipeManager::getInstance()->hasRecipe(99));
    press("OK");
    EXPECT_TRUE(sees("2/5"));
}

TEST_F(AchievementRow, ARewardThatWasNotPaidIsNotCelebrated) {
    AchievementData& achievement = reach("sns_share_count", 1);
    showRow(achievement);
    // Takes the reward behind the row's back, so its button still offers one that is gone. The tap
    // must then open no popup and merely bring the row up to date.
    achievement.acquireReward();
    press("報酬GET");
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(sees("詳細"));
}

}  // namespace
}  // namespace dov
