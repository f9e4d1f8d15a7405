/*
 * Plays the home and the dog's power shop through taps, drags and button texts, then compares the
 * picture with the stored data. Most tests prepare the player with short text commands, enter the
 * home and wait for the floor, the fever or the music to change. Times in those commands count
 * from the current moment, so a negative one is already past. Entering the home again in the
 * middle of an action is tested too, because a fever or a fetch outlives the scene in which it
 * began.
 */
#include "game/app/SoundManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/TimeData.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/dog/screens/DogPowerupBuyPopup.h"
#include "game/dog/screens/DogPowerupShop.h"
#include "game/dog/screens/DogSprite.h"
#include "game/dog/screens/HomeCharaSprite.h"
#include "game/home/screens/LeaveHome.h"
#include "game/home/screens/floor/HomeItem.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// The id must be one the manager knows, since the result is dereferenced at once.
DogPower& power(int id) { return *DogPowerManager::getInstance()->getDogPowerData(id); }

GALLERY("dog_powers", [] {
    // Puts power 2 one level below its highest and power 3 at level 5, so the list shows different
    // states side by side.
    for (const char* line : {"explained 16", "dog 2 4", "dog 3 5", "value ticket 120"})
        preparedPlayer::apply(line);
    return DogPowerupShop::create();
})
GALLERY("dog_power_by_dia", [] {
    preparedPlayer::apply("dog 6 4");
    return DogPowerupBuyPopup::create(power(6));
})
GALLERY("dog_power_by_tickets", [] {
    preparedPlayer::apply("value ticket 120");
    return DogPowerupBuyPopup::create(power(3));
})

struct HomeDog : tests::AtHome {
    HomeDog() { preparedPlayer::load("early"); }
    // Looked up on each call instead of being kept, because entering the home again brings new
    // sprites.
    static DogSprite& dog() { return the<DogSprite>(); }
    static HomeCharaSprite& chef() { return the<HomeCharaSprite>(); }
    static FeverManager& fever() { return *FeverManager::getInstance(); }
    static bool isDogInPlace() { return dog().position().x > 540 && dog().position().x < 610; }
    // Taps the dog and reports whether the stored floor grew before the wait ran out. A false
    // result therefore means that nothing was stored in that time, and the tap has still happened.
    bool dogFetches() {
        const int before = storedOnFloor();
        tap(middleOf(dog()) + Vec2{0, 60});  // above the things at its feet
        return until([&] { return storedOnFloor() > before; });
    }
    static constexpr const char* feverDue = "time next_fever_time -10";
    static constexpr const char* bone = "home_icon_bone_gold.png";
    static constexpr int feverMusic = 7;
};

TEST_F(HomeDog, FetchesOnceAndWakesWhenItsRestIsOver) {
    goHome();
    wait(60);  // the dog idles
    ASSERT_TRUE(dogFetches());
    EXPECT_TRUE(isDogInPlace());
    EXPECT_FALSE(dogFetches());
    // Each stored thing must have exactly one sprite, so a refused fetch may not leave an extra
    // one lying about.
    EXPECT_EQ(all<HomeItem>().size(), static_cast<size_t>(storedOnFloor()));
    EXPECT_EQ(dog().getCurrentLabel(), "sleep");
    EXPECT_TRUE(sees("home_dog_gauge.png"));

    // Shortens the rest while the home stays open: the 3 seconds pass its end, and the gauge must
    // go without the scene being entered again.
    given({"time next_dog_bonus 2"});
    wait(3);
    EXPECT_FALSE(sees("home_dog_gauge.png"));
    EXPECT_TRUE(dogFetches());
}

TEST_F(HomeDog, FastLegsHalveTheFetch) {
    // The dog hops four times each way and searches for a second; half as long at the highest level.
    for (const auto& [level, seconds] : {std::pair{"dog 2 0", 3.5}, {"dog 2 5", 1.75}}) {
        // The past time ends the rest left by the previous round; without it the second fetch
        // would be refused.
        goHome({level, "time next_dog_bonus -10"});
        const int before = storedOnFloor();
        robot::tapNow(middleOf(dog()) + Vec2{0, 60});
        // Looks just before and just after the expected moment: nothing at 3.3 seconds and
        // something by 3.8, or 1.55 and 2.05 with the fastest legs.
        wait(seconds - 0.2);
        EXPECT_EQ(storedOnFloor(), before) << level;
        wait(0.5);
        EXPECT_GT(storedOnFloor(), before) << level;
    }
}

TEST_F(HomeDog, WhoStandsLowerIsDrawnInFront) {
    goHome();
    EXPECT_GT(dog().z(), chef().z());
    // Twenty units above the chef puts the dog behind him. The frame is needed before the drawing
    // order is read again.
    dog().setPosition(chef().position() + Vec2{0, 20});
    frame();
    EXPECT_LT(dog().z(), chef().z());
}

TEST_F(HomeDog, TenRubsSaveASecond) {
    goHome({"time next_dog_bonus 500"});
    const int64_t end = TimeData::getInstance()->getNextDogBonus();
    const auto rub = [&](int times) {
        // The dog's middle is asked for anew with each drag, so the rub still ends on the dog if
        // it has moved.
        for (int i = 0; i < times; ++i) drag(middleOf(dog()) - Vec2{150, 0}, middleOf(dog()), 0.1);
    };
    rub(9);
    tapThe<DogSprite>();  // a tap is no rub
    // Only the first digit is matched, as the time spent rubbing makes the exact rest uncertain.
    EXPECT_TRUE(sees("回復まであと4"));
    wait(4);
    EXPECT_FALSE(sees("回復まであと"));
    // Nine rubs do not fill a ten, and the tap adds nothing, so the stored end has not moved.
    EXPECT_EQ(TimeData::getInstance()->getNextDogBonus(), end);
    // Completes the ten begun before the label vanished, which shows that the count outlives the
    // label.
    rub(1);
    wait(4);
    EXPECT_EQ(TimeData::getInstance()->getNextDogBonus(), end - 1);
}

TEST_F(HomeDog, PointsTheWayDuringTheTutorialAndSleepsBesideAFullStorehouse) {
    for (const auto& [step, hint] :
         {std::pair{2, "label_hunt"}, {4, "label_cooking"}, {7, "label_cooking"}, {8, "label_mission"}}) {
        // The step is set before the home is entered, so the dog's hint belongs to the scene that
        // starts with it.
        player().setTutorialStatus(step);
        goHome();
        tapThe<DogSprite>();
        wait(0.3);
        EXPECT_TRUE(sees(std::string("tutorial_home_dog_") + hint + ".png")) << step;
    }
    // With the tutorial past its hints, the dog would fetch if there were room; the full
    // storehouse has to stop it and say why.
    goHome({"value tutorialStatus 14", "foods 501..503 9000"});
    EXPECT_FALSE(dogFetches());
    EXPECT_TRUE(sees("食料庫がいっぱい"));
}

TEST_F(HomeDog, AFeverHoldsTheHomeThrowsWhatItStoresAndEndsTheRest) {
    goHome({feverDue, "time next_dog_bonus 500"});
    tap(bone);  // the bone is in front of the restaurant
    EXPECT_FALSE(canLeave());
    ASSERT_TRUE(until([] { return storedOnFloor() > 0; }));
    EXPECT_EQ(SoundManager::getInstance()->getCurrentBGM(), feverMusic);
    EXPECT_GT(dog().bounds().x, 852);
    ASSERT_TRUE(until([] { return !fever().getIsFever(); }));
    // Makes the next fever due at once, so that the tap below comes while the dog is still away.
    given({feverDue});
    tapThe<HomeCharaSprite>();  // another bone has to wait until the dog is back
    wait(2);
    EXPECT_EQ(all<HomeItem>().size(), static_cast<size_t>(storedOnFloor()));
    EXPECT_EQ(SoundManager::getInstance()->getCurrentBGM(), SoundManager::homeMusic);
    EXPECT_FALSE(sees(bone));
    EXPECT_TRUE(isDogInPlace());
    // The 500 seconds of rest set on entry are far from over, so this fetch works only because the
    // fever ended them.
    EXPECT_TRUE(dogFetches());
    EXPECT_TRUE(canLeave());
}

TEST_F(HomeDog, AFeverThatIsLeftGoesOnAndTheNextDogStaysInPlace) {
    goHome({feverDue});
    tapThe<HomeCharaSprite>();
    ASSERT_TRUE(until([] { return fever().getIsFever(); }));
    goHome();  // enters the home again before the dog leaves
    ASSERT_TRUE(until([] { return !fever().getIsFever(); }, 10));
    wait(2);
    EXPECT_GT(storedOnFloor(), 0);
    // Things thrown while the scenes changed must appear once in the new home, neither missing nor
    // doubled.
    EXPECT_EQ(all<HomeItem>().size(), static_cast<size_t>(storedOnFloor()));
    EXPECT_TRUE(isDogInPlace());
    EXPECT_TRUE(dogFetches());
}

TEST_F(HomeDog, AFeverThatBeginsOnTheWayOutLeavesTheNextSceneItsMusic) {
    goHome({feverDue});
    tapThe<HomeCharaSprite>();
    constexpr float fadeThatOutlastsTheThrow = 4;
    leaveHome(routes::guildStory, fadeThatOutlastsTheThrow);
    // Read before waiting for the fever, so it is the next scene's music that the fever has to
    // leave alone.
    const int talkMusic = SoundManager::getInstance()->getCurrentBGM();
    ASSERT_TRUE(until([] { return fever().getIsFever(); }));
    EXPECT_EQ(SoundManager::getInstance()->getCurrentBGM(), talkMusic);
}

TEST_F(HomeDog, WhatCannotBeStoredLeavesAHomeThatWorks) {
    goHome({feverDue});
    // Refuses inserts into timedata alone; other tables can still be written. In SQLite
    // raise(fail) stops the statement without rolling back the transaction, so undoing earlier
    // writes is left to the game.
    SQLiteBase::write(
        "create temp trigger refuse before insert on timedata begin select raise(fail, 'refused'); end");
    // One error is for the fever that cannot start, the other for the fetch that cannot be stored.
    for (int write = 0; write < 2; ++write) expectError("refused");
    // Closes a popup only if there is one, so the test does not depend on how the failure is
    // shown.
    const auto dismissComplaint = [&] {
        if (hasPopup()) press("OK");
    };
    tapThe<HomeCharaSprite>();
    wait(5);
    dismissComplaint();
    // The bone must still be on offer, since the fever never began.
    EXPECT_TRUE(sees(bone));
    EXPECT_FALSE(dogFetches());
    dismissComplaint();
    SQLiteBase::write("drop trigger refuse");
    // The same home is used without entering it again, so neither the dog nor the chef may be
    // stuck after the failures.
    EXPECT_TRUE(dogFetches());
    EXPECT_TRUE(canLeave());
}

TEST_F(HomeDog, TheChefKeepsTheBoneWhileTheDogIsOut) {
    goHome({feverDue});
    tapThe<DogSprite>();
    // With the dog away the fever may not start; the chef shows the stop label and the due time is
    // kept for later.
    tapThe<HomeCharaSprite>();
    wait(0.3);
    EXPECT_TRUE(sees("home_alert_label_stop.png"));
    goHome();  // enters the home again while the dog fetches
    tapThe<HomeCharaSprite>();
    EXPECT_TRUE(until([] { return fever().getIsFever(); }));
}

TEST_F(HomeDog, TheChefSleepsWithoutHuntPointsIfHeHasABed) {
    while (player().getHuntPoint() > 0) player().useHuntPoint();
    // Without a bed the chef just waits, even with no hunt points left.
    goHome();
    EXPECT_EQ(chef().getCurrentLabel(), "wait");
    goHome({"value rest_level 2"});
    tapThe<HomeCharaSprite>();
    wait(12);
    EXPECT_EQ(chef().getCurrentLabel(), "sleep2");
    // One point is enough to wake him: the next tap gets the ordinary reaction instead of sleep.
    player().increaseHuntPoint(1, false);
    tapThe<HomeCharaSprite>();
    EXPECT_EQ(chef().getCurrentLabel(), "tap");
}

TEST_F(HomeDog, APowerIsBoughtWithTicketsAndWhatIsMissingWithDia) {
    goHome({"value last_unlocked_id 4", "value ticket 18", "unexplained 16"});
    press("強化");
    wait(0.5);
    press("OK");  // closes the explanation
    press("くんくん鼻");
    ASSERT_TRUE(robot::tapTwice("購入"));
    wait(0.5);
    press("OK");
    EXPECT_EQ(power(1).getLevel(), 1);
    EXPECT_EQ(player().getTicket(), 13);  // enough for the next level, which the second tap must not buy
    EXPECT_TRUE(sees("home_dog_icon_level_on.png"));

    // Three of the 10 tickets are there. The missing 7 cost 3 dia each, so 21 of the 30 dia go and
    // 9 remain, while the tickets drop to 0.
    given({"value ticket 3"});
    press("くんくん鼻");  // costs 10 tickets now
    press("ダイヤを使う");
    press("はい");
    press("OK");
    EXPECT_EQ(power(1).getLevel(), 2);
    EXPECT_EQ(player().getTicket(), 0);
    EXPECT_EQ(player().getDiamond(), 30 - 7 * 3);
    // Only the shop itself may stay open once the purchase popups are closed.
    EXPECT_EQ(all<PopupBaseLayer>().size(), 1U);
}

TEST_F(HomeDog, TheNewPowerLosesItsMarkWhenOpenedAndItsExactPriceIsEnough) {
    // Exactly the price of the power bought below.
    given({"value ticket 3"});
    show(DogPowerupShop::create());
    wait(0.5);
    for (int i = 0; i < 3; ++i) drag({426, 250}, {426, 750});
    wait(2);
    EXPECT_TRUE(sees("common_icon_new.png"));
    press("立ちなおり");
    press("購入");
    press("OK");
    EXPECT_EQ(power(7).getLevel(), 1);
    EXPECT_TRUE(sees("立ちなおり")) << "the list stays where it was";
    EXPECT_FALSE(sees("common_icon_new.png"));
}

TEST_F(HomeDog, APowerAtItsLastLevelIsNotOffered) {
    given({"dog 1 5"});
    show(DogPowerupShop::create());
    wait(0.5);
    // Pressing the label of a finished power must open no purchase popup over the shop.
    press("レベルMAX");
    EXPECT_EQ(all<PopupBaseLayer>().size(), 1U);
}

}  // namespace
}  // namespace dov
