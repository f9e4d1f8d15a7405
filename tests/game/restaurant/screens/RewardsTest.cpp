/*
 * Shows the cards for first dishes, first meat, recipes and genres, and checks sharing and
 * closing. The helpers pick the longest texts from the game's own data, so the gallery shows how
 * the layouts cope with them. The tests look at the calls made to the platform, then send the
 * share's success themselves and compare the dia before and after.
 */
#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRewardData.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/screens/rewards/NewCookingBonusPopup.h"
#include "game/restaurant/screens/rewards/NewCookingGenrePopup.h"
#include "game/restaurant/screens/rewards/NewHuntBonusPopup.h"
#include "game/restaurant/screens/rewards/RecipeGetPopupWithShare.h"
#include "game/services/Events.h"
#include "game/ui/BaseScene.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// Takes the getter as a member pointer, so names and descriptions share one search. Length is
// counted in bytes, and a kana has three of them in UTF-8.
int dishWithLongest(const std::string& (Foods::*text)() const) {
    const auto length = [text](const Foods* dish) { return (dish->*text)().size(); };
    return std::ranges::max(FoodManager::getInstance()->getAllDishes(), {}, length)->getId();
}
int longestRecipe() {
    // The dish with the longest name must have a recipe, as the result is dereferenced unchecked.
    return RecipeManager::getInstance()->getRecipeByFoodId(dishWithLongest(&Foods::getName))->getRecipeId();
}
// Joins the meat with the recipe of the longest name, so one card serves the gallery and both
// groups of tests.
ref<NewHuntBonusPopup> firstMeat() {
    const ref<HuntRewardData> reward = HuntRewardData::create();
    reward->setItemId(2);
    reward->setTargetId(2);
    reward->setName(FoodManager::getInstance()->getFood(2)->getName());
    reward->setRewardRecipeId(longestRecipe());
    return NewHuntBonusPopup::create(*reward);
}

GALLERY("first_dish_long_name", [] { return NewCookingBonusPopup::create(dishWithLongest(&Foods::getName)); })
GALLERY("first_dish_long_text", [] { return NewCookingBonusPopup::create(dishWithLongest(&Foods::getDesc)); })
GALLERY("first_meat", firstMeat)
GALLERY("recipe_get", [] { return RecipeGetPopup::create(longestRecipe()); })
GALLERY("recipe_get_with_share", [] { return RecipeGetPopupWithShare::create(longestRecipe(), 2); })
GALLERY("new_cooking_genre", [] { return NewCookingGenrePopup::create(CookingGenre::process); })

using FirstCards = tests::AtHome;

TEST_F(FirstCards, ShareWhatTheyShow) {
    const std::pair<ref<Node>, const char*> cases[] = {
        {NewCookingBonusPopup::create(1001), "キジ肉で、はじめての「キジ汁」"},
        {firstMeat(), "うさぎ肉を手に入れて、「サメのココナッツ焼き」"}};
    // Each card gets 1.5 seconds to arrive before its button is tapped, and the platform must be
    // asked exactly once with that card's text.
    for (const auto& [card, text] : cases) {
        show(card);
        wait(1.5);
        tap("シェア");
        wait(1);
        EXPECT_EQ(timesAsked(text), 1) << text;
    }
}

class FirstMeatTest : public GameTest {
  protected:
    FirstMeatTest() {
        show(Scene::with<BaseScene>());
        // The callback counts how often the card reports its closing. It must run once, however
        // many popups were open above it.
        firstMeat()->show([this] { ++timesClosed; });
        wait(1.5);
    }
    void openRecipe() {
        tap("OK");
        wait(0.3);
        // The card's title stays visible, so the recipe has opened on top of it and not in its
        // place.
        EXPECT_TRUE(sees("初狩猟ボーナス！"));
    }
    static int dia() { return UserData::getInstance()->getDiamond(); }
    int timesClosed = 0;
};

TEST_F(FirstMeatTest, CardAndRecipeCloseTogetherAndTellOnce) {
    const int before = dia();
    openRecipe();
    back();
    // One back key is meant for the recipe and one for the card. Together they must give a single
    // report and no dia.
    back();
    wait(0.5);
    EXPECT_FALSE(sees("OK"));
    EXPECT_EQ(timesClosed, 1);
    EXPECT_EQ(dia(), before);
}

TEST_F(FirstMeatTest, OnlyAShareOfTheRecipePaysAndOnlyOnce) {
    const int before = dia();
    openRecipe();
    // No share has been started yet, so this success belongs to something else.
    events::snsShareSuccess.send();
    EXPECT_EQ(dia(), before) << "A late success of another share must not pay";

    tap("images/common_share_btn_share.png");
    EXPECT_EQ(timesAsked("postSNS(\"はじめての"), 1) << "there is no movie to link to";
    events::snsShareSuccess.send();
    // A repeated success must not pay again, so the sum below holds the reward once.
    events::snsShareSuccess.send();
    EXPECT_EQ(dia(), before + OtherParameter::getInstance()->getNewRecipeGetShareDiaNum());
    wait(0.3);
    EXPECT_TRUE(sees("投稿成功！"));
    tap("OK");
    wait(1);
    EXPECT_FALSE(sees("OK"));
    EXPECT_EQ(timesClosed, 1);
}

}  // namespace
}  // namespace dov
