/*
 * Shows the cards that follow a hunt and checks their pictures, sums, buttons and callbacks. The
 * cards are given hand-made reward data, so nothing has to be hunted first. They display a reward
 * without paying it: the stock must already hold the pieces when a card opens. The kind of card
 * decides whether the meat, the animal or the way to the slaughter comes first. The cutin with the
 * last words and the gallery pictures complete the set.
 */
#include "game/app/Events.h"
#include "game/core/FoodManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/screens/HuntCutinLayer.h"
#include "game/hunt/screens/results/HuntEventSuccessPopup.h"
#include "game/ui/Events.h"
#include "game/ui/FoodSpriteForStock.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using Card = HuntEventSuccessPopup;

ref<HuntRewardData> catchOf(int target, int pieces = 3) {
    const ref<HuntRewardData> reward = HuntRewardData::create();
    reward->setTargetId(target);
    reward->setBaseNum(pieces);
    // In hundredths of a kilogram: the card shows 123.45kg.
    reward->setWeight(12345);
    return reward;
}

// Has a bonus of each kind that a slow hunt can show. The sum on the card is 3 + 3 for the won
// chase + 3 for the costume + 4 + 2 = 15 pieces.
ref<HuntRewardData> richCatch(int target) {
    const ref<HuntRewardData> reward = catchOf(target);
    reward->setIsBigHunt(true);
    reward->setSuccessNum(3);
    reward->setCostumeBonusForSlowHunt(3);
    reward->setBigBonus(4);
    reward->setHuntItemBonus(2);
    return reward;
}

using CatchCards = GameTest;

TEST_F(CatchCards, SendThePiecesIntoTheStorehouseCountingUpToTheStock) {
    Foods& meat = *FoodManager::getInstance()->getFood(1);
    // Brings the stock to exactly 10, whatever it was before. With 3 pieces caught, the icons must
    // then count 8, 9, 10, and the stock must stay at 10.
    meat.increaseNum(10 - meat.getOwnNum());
    std::vector<int> numbers;
    Listeners heard;
    // Listens before the card is shown, so that no piece is missed.
    heard.on(events::addFoodToStorehouseIcon,
             [&](const ref<FoodSpriteForStock>& food) { numbers.push_back(food->getNum()); });
    show(Card::create(catchOf(1), Card::QuickHunt));
    wait(3);
    EXPECT_EQ(numbers, (std::vector{8, 9, 10}));
    EXPECT_EQ(meat.getOwnNum(), 10);
    EXPECT_TRUE(sees("(123.45kg)"));
    EXPECT_FALSE(sees("ボーナス"));
    EXPECT_FALSE(sees("illust_hunttarget_catch_1.png"));
    EXPECT_TRUE(sees("illust_food_l_1.png"));

    tap("common_bonuspopup_btn_next.png");
    wait(1);
    EXPECT_FALSE(sees("× 3個"));
    EXPECT_FALSE(sees("common_bonuspopup_btn_next.png"));
}

TEST_F(CatchCards, SkippingTheSlaughterShowsTheMeatAndHowItAddsUp) {
    show(Card::create(richCatch(4), Card::SlowHunt));
    wait(3);
    EXPECT_FALSE(sees("OK"));
    EXPECT_TRUE(sees("illust_hunttarget_catch_4.png"));
    // Remembered now, because the button is gone after the skip. The tap on its old place must not
    // start the slaughter after all.
    const Vec2 watch = robot::find("解体をみる")->at;
    tap("解体をスキップ");
    tap(watch);
    wait(1);
    EXPECT_FALSE(director().isInTransition());
    EXPECT_FALSE(sees("解体を"));
    EXPECT_TRUE(sees("OK"));
    // Starts above the first line. Each line then has to lie lower than the one before, whose
    // height std::exchange hands out while it stores the new one.
    float above = 1136;
    for (const char* line :
         {"× 15個", "じっくりハントボーナス: +3x2個", "大物狩猟ボーナス: +4個", "アイテムボーナス: +2個"}) {
        const auto sight = robot::find(line);
        ASSERT_TRUE(sight) << line;
        EXPECT_LT(sight->at.y, std::exchange(above, sight->at.y)) << line;
    }
}

TEST_F(CatchCards, TheQuickHuntersCostumeCountsDoubleWithThePatientOnes) {
    // The quick bonus of 3 stands alone at first. With a patient bonus beside it, the line shows
    // it doubled, as 3x2.
    for (const auto& [patientBonus, line] :
         {std::pair{0, "ベストボーナス: +3個"}, {3, "ベストボーナス: +3x2個"}}) {
        const ref<HuntRewardData> reward = catchOf(1);
        reward->setCostumeBonusForQuickHunt(3);
        reward->setCostumeBonusForSlowHunt(patientBonus);
        show(Card::create(reward, Card::QuickHunt));
        wait(2);
        EXPECT_TRUE(sees(line)) << line;
    }
}

TEST_F(CatchCards, AFirstCatchLeadsOnlyToTheSlaughter) {
    show(Card::create(catchOf(1), Card::QuickHuntWithRecipe));
    wait(2);
    // The back button must not close this card, as the one way on is the slaughter.
    back();
    EXPECT_FALSE(sees("OK"));
    tap("さっそく解体へ");
    EXPECT_TRUE(director().isInTransition());
}

TEST_F(CatchCards, CallBackOnceAsTheyCloseAndSendNoEvent) {
    int calls = 0;
    int events = 0;
    Listeners heard;
    heard.on(events::bonusPopupClosed, [&] { ++events; });
    const ref<Card> card = show(Card::create(catchOf(1), Card::SlaughterMeat));
    card->showWithAnimation([&] { ++calls; });
    wait(2);
    tap("OK");
    // The callback comes with the tap, before the card has gone. A second close during that time
    // must not call it again.
    EXPECT_EQ(calls, 1);
    card->close();
    wait(1);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(events, 0);
    EXPECT_EQ(card->parent(), nullptr);
}

TEST_F(CatchCards, TheCutinShowsTheLastWordsForAWhileAndEndsOnce) {
    int ends = 0;
    // The words come some time after the start, not with it, and are gone by the time the callback
    // runs.
    show(HuntCutinLayer::create(2, [&] { ++ends; }))->startAnimation();
    const auto seesWords = [] { return !robot::texts().empty(); };
    EXPECT_FALSE(seesWords());
    EXPECT_TRUE(until(seesWords));
    EXPECT_TRUE(until([&] { return ends > 0; }));
    EXPECT_FALSE(seesWords());
    // Leaves time for a second call of the callback, which would be an error.
    wait(3);
    EXPECT_EQ(ends, 1);
}

GALLERY("catch_first", [] { return Card::create(richCatch(8), Card::SlowHuntWithRecipe); })
GALLERY("catch_chased", [] { return Card::create(catchOf(22), Card::SlowHunt); })
GALLERY("catch_quick", [] { return Card::create(richCatch(9), Card::QuickHunt); }, 5)
GALLERY("catch_meat", [] { return Card::create(richCatch(22), Card::SlaughterMeat); }, 5)
GALLERY(
    "catch_cutin",
    [] {
        const ref<HuntCutinLayer> cutin = HuntCutinLayer::create(4, [] {});
        // The animation has its own start, so it has to be running before the layer is handed to
        // the gallery.
        cutin->startAnimation();
        return cutin;
    },
    2.5)

}  // namespace
}  // namespace dov
