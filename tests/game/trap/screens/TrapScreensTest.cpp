/*
 * Drives the trap screens as a player would, by tapping and reading, and compares what they show
 * with what was paid. Each check starts from a trap set at nine; `expect` then fixes its outcome,
 * the clock is moved past a check hour and the screen is opened. That order matters, because
 * setting a trap replaces the pending result. The galleries at the end prepare fixed states of the
 * same screens for pictures.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/app/Clock.h"
#include "game/app/Events.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"
#include "game/trap/screens/TrapHistoryLayer.h"
#include "game/trap/screens/TrapItem.h"
#include "game/trap/screens/TrapRareEventPopup.h"
#include "game/trap/screens/TrapSelectCell.h"
#include "game/trap/screens/TrapSelectScene.h"
#include "game/trap/screens/TrapSuccessPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

constexpr Vec2 onTheTrap{426, 820};
constexpr int rabbit = 2;
constexpr int carrot = 501;  // what the first trap gives if it catches nothing
constexpr int hour = 3600;

TrapResultData& pending() { return *TrapResultData::getInstance(); }

void letPass(int seconds) {
    // Moving the device clock is not enough: TimeManager has to ask for the time again before the
    // game sees the new hour.
    deviceClock::advance(seconds);
    TimeManager::getInstance()->requestTimestamp();
    robot::wait(0.1);
}

/// Sets the first trap. The default level adds one piece of meat. The history already has an entry.
void setTrap(int level = 2) {
    // The trap must be owned, at the given level, before it can be installed.
    for (const std::string& line :
         {format("traps 1 %d", level), std::string("install 1"), std::string("explained 15")})
        preparedPlayer::apply(line);
    // With an empty history the trap could be checked at once, without waiting for an hour.
    TrapHistoryManager::saveFailedLog("箱わな", 1768400000, 1);
}

struct TrapChecks : GameTest {
    TrapChecks() { setTrap(); }
    /// Sets what the trap catches, and at which check.
    static void expect(int target, int dueAt) {
        pending().setTargetId(target);
        pending().setTryCount(dueAt);
        // Level 2 adds one piece, so the screens show 6 for these 5.
        pending().setResultFoodNumWOBonus(5);
        pending().setResultWeight(250);
    }
    void comeAtNoon(int target, int dueAt) {
        expect(target, dueAt);
        // From nine to one minute past twelve, so exactly one check hour passes. A result due at
        // check 1 is then a catch, and one due at a later check is still empty.
        letPass(3 * hour + 60);
        show(routes::traps());
        wait(0.5);
    }
    static int checks() {
        return AchievementManager::getInstance()->getAchievementData("trap_check_count")->getCurrentCount();
    }
};

TEST_F(TrapChecks, EachOutcomeIsShownAsItWasPaidAndOnlyOnce) {
    const struct {
        int target, dueAt;
        const char* drops;
        std::vector<const char*> words;
        std::vector<int> gains;  // meat, carrots, dia
    } cases[] = {
        {rabbit,
         1,
         "illust_hunttarget_catch_2.png",
         {"× 6個", "罠アイテムボーナス: +1個", "(2.50kg)"},
         {6, 0, 0}},
        {rabbit, 3, nullptr, {"代わりににんじんを2獲得"}, {0, 2, 0}},
        {TrapRareTargetId, 1, "illust_hunttarget_catch_1000.png", {"ダイヤを5個GET"}, {0, 0, 5}},
    };
    const auto owned = [] {
        return std::vector{stockOf(rabbit), stockOf(carrot), UserData::getInstance()->getDiamond()};
    };
    for (const auto& [target, dueAt, drops, words, gains] : cases) {
        SCOPED_TRACE(words[0]);
        // Taken before the trap is set and checked, so the comparison below covers the whole round
        // and would reveal a second payment.
        std::vector<int> expected = owned();
        for (size_t i = 0; i < expected.size(); ++i) expected[i] += gains[i];
        const int checksBefore = checks();
        // The round before has used up its result, so the trap is set anew.
        setTrap();
        comeAtNoon(target, dueAt);
        tap(onTheTrap);
        // The second tap falls into the running check and must not start another one.
        tap(onTheTrap);
        // The empty trap has no picture to wait for.
        if (drops) await(drops);
        await(words[0]);
        // Long enough for a check that also ends by its time limit to do so; the popup must stay,
        // and nothing may be paid again.
        wait(20);
        for (const char* text : words) EXPECT_TRUE(sees(text)) << text;
        tap("OK");
        await("次回チェック: 17:00");
        EXPECT_EQ(owned(), expected);
        EXPECT_EQ(checks(), checksBefore + 1);
        // From a minute past twelve to nine the next morning, where the next case expects to
        // start.
        letPass(21 * hour - 60);
    }
}

TEST_F(TrapChecks, NothingLeadsOutOfACheckAndNoOtherAlertEndsIt) {
    comeAtNoon(rabbit, 1);
    // The check is already due, so changing the trap now would throw the catch away.
    tap("罠を変更");
    EXPECT_FALSE(sees("どれを設置する"));
    tap(onTheTrap);
    back();
    tap("ホーム");
    EXPECT_FALSE(director().isInTransition());
    // Closing this foreign alert must not be taken for the end of the check, which still has to
    // reach its own popup.
    AlertView::showMessageBox("おしらせ", "");
    wait(0.5);
    tap("OK");
    EXPECT_TRUE(until([&] { return sees("× 6個"); }, 10));
}

TEST_F(TrapChecks, ACheckEndsEvenIfItsAnimationStalls) {
    comeAtNoon(rabbit, 1);
    tap(onTheTrap);
    director().runningScene()->forEachBelow([](Node& node) {
        // The animation can no longer report its end, so the check has to finish without it.
        if (auto* const trap = dynamic_cast<TrapItem*>(&node)) trap->Pause();
    });
    await("× 6個", 20);
}

TEST_F(TrapChecks, ACatchThatComesDueDuringTheCheckIsShownAsACatch) {
    const int meat = stockOf(rabbit);
    // At noon the result is still one check away; tapped now, the trap would give carrots.
    comeAtNoon(rabbit, 2);
    tap(onTheTrap);
    // This passes the check at 17 while the animation runs. The popup has to show what is paid at
    // the end, not what was true at the tap.
    letPass(5 * hour);
    await("× 6個");
    EXPECT_EQ(stockOf(rabbit), meat + 6);
}

TEST_F(TrapChecks, BeforeTheCheckHourTheTrapCanBeChangedButNotChecked) {
    preparedPlayer::apply("traps 2 0");
    show(routes::traps());
    // At nine no check is due, so the tap leaves the trap alone and the next hour stays in view.
    tap(onTheTrap);
    EXPECT_TRUE(sees("次回チェック: 12:00"));
    tap("罠を変更");
    await("ころころ樽");
    tap("ころころ樽");
    await("わなを設置しました");
    tap("OK");
    wait(1);
    EXPECT_EQ(TrapManager::getCurrentTrapId(), 2);
    EXPECT_FALSE(sees("どれを設置する"));
    EXPECT_FALSE(sees("箱わな"));
    EXPECT_TRUE(sees("ころころ樽"));
    back();
    EXPECT_TRUE(director().isInTransition());
}

TEST_F(TrapChecks, ACatchThatComesDueInTheBackgroundCanBeCheckedAndIsNotDiscarded) {
    preparedPlayer::apply("traps 2 0");
    expect(rabbit, 1);
    show(routes::traps());
    tap("罠を変更");
    await("ころころ樽");
    // The list was opened while changing was still allowed. The choice has to be checked again at
    // the tap, or the rabbit would be lost.
    letPass(3 * hour + 60);
    tap("ころころ樽");
    wait(1.5);
    EXPECT_EQ(TrapManager::getCurrentTrapId(), 1);
    tap(onTheTrap);
    await("× 6個");
}

TEST_F(TrapChecks, ARowWithAButtonInstallsItsTrap) {
    preparedPlayer::apply("traps 2 0");
    // The row is tested outside its list, so an empty scene serves as its stage.
    show(Scene::with<BaseScene>());
    const ref<TrapSelectCell> row = show(TrapSelectCell::create(2));
    row->setPosition(onTheTrap);
    row->setButton();
    tap("変更");
    await("わなを設置しました");
    EXPECT_EQ(TrapManager::getCurrentTrapId(), 2);
}

GALLERY("trap_waiting", [] {
    setTrap(5);
    preparedPlayer::apply("caught 1..3");
    return routes::traps();
})
GALLERY("trap_due", [] {
    // This does not go through setTrap and so adds no history entry, which would make the trap
    // wait for a check hour.
    for (const char* line : {"traps 6 7", "install 6", "caught 22", "explained 15"})
        preparedPlayer::apply(line);
    return routes::traps();
})
GALLERY("trap_select", [] {
    for (const char* line : {"traps 1 0", "traps 3 5", "traps 4 8", "install 3", "caught 7..10"})
        preparedPlayer::apply(line);
    return TrapSelectScene::create();
})
GALLERY("trap_history", [] {
    constexpr int64_t noon = 1768446000;
    SQLiteBase::write("delete from trap_history");
    // One entry of each kind, at the four check hours from 8 to 21, after the older ones were
    // removed.
    TrapHistoryManager::saveFailedLog("ガラスびんどう", noon - 4 * hour, 3);
    TrapHistoryManager::saveSuccessLog("はちみつのつぼ", "ツキノワグマ", "123.45", noon, 4);
    TrapHistoryManager::savePassedLog("はちみつのつぼ", noon + 5 * hour, 4);
    TrapHistoryManager::saveRareEventLog("ガラスびんどう", noon + 9 * hour, 3);
    return TrapHistoryLayer::create();
})
GALLERY(
    "trap_caught",
    [] {
        setTrap();
        return TrapSuccessPopup::create(22, 12, 12345, false, 1);
    },
    5)
GALLERY("trap_snake", [] { return TrapRareEventPopup::create(10); })

}  // namespace
}  // namespace dov
