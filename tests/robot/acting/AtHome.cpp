#include "game/core/UserData.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/dog/screens/DogSprite.h"
#include "game/dog/screens/HomeCharaSprite.h"
#include "game/event/screens/traders/dia/DiaExchangePopup.h"
#include "game/event/screens/traders/dia/DiaExchangeSelectPopup.h"
#include "game/event/screens/traders/dia/HomeDiaExchangeChara.h"
#include "game/guild/screens/NpcForHunterGuild.h"
#include "game/home/screens/floor/HomeItem.h"
#include "game/home/screens/visitors/HomeMole.h"
#include "game/progress/AchievementData.h"
#include "game/progress/screens/achievements/AchievementCell.h"
#include "tests/robot/acting/Acts.h"
#include "tests/robot/acting/Screen.h"
#include "tests/robot/acting/Ways.h"

namespace dov::autoplay {

using namespace screen;

void perform(GoHome) {
    ways::goHome();
    // The home opens one greeting popup per visit, so the robot leaves and returns for the next one.
    ways::goTo("ShopScene", [] { press("home_btn_shop.png"); });
    ways::goHome();
}

/// Puts the finger down on bare ground before it sweeps over the things, so that no figure takes the touch.
void perform(SweepFloor) {
    constexpr Vec2 bareGround{10, 200};
    constexpr int mostRounds = 10;
    ways::goHome();
    for (int round = 0; frontmost<HomeItem>(); ++round) {
        if (round == mostRounds) throw Stuck("the things on the floor can't be picked up");
        std::vector<Vec2> places;
        for (const HomeItem* item : all<HomeItem>()) places.push_back(middleOf(*item));
        for (const Vec2 place : places) robot::drag(bareGround, place, 0.05);
        robot::until([] { return !frontmost<HomeItem>(); }, 2.5);
        ways::settle();
    }
}

// The chef and the dog may walk behind others, so that a tap misses them. The planner then tries again.

void perform(SendDog) {
    ways::goHome();
    tapMiddle(frontmost<DogSprite>());
    robot::until([] { return !DogBonusManager::getInstance()->canGetBonus(); }, 6);
    robot::wait(1);
    perform(SweepFloor{});
}

void perform(ThrowBone) {
    const auto isFever = [] { return FeverManager::getInstance()->getIsFever(); };
    ways::goHome();
    tapMiddle(frontmost<HomeCharaSprite>());
    if (robot::until(isFever, 4)) await("the end of the fever", std::not_fn(isFever), 60);
    robot::wait(1);
    perform(SweepFloor{});
}

void perform(GreetMole) {
    ways::goHome();
    if (!frontmost<HomeMole>()) return;
    tapMiddle(frontmost<HomeMole>());
    await("the mole's present", [] { return sees("もぐらが"); });
    ways::settle();
    await("the mole to leave", [] { return !frontmost<HomeMole>(); });
}

void perform(MeetAssistant) {
    ways::goHome();
    if (!frontmost<NpcForHunterGuild>()) perform(GoHome{});  // the assistant comes at the next visit
    tapMiddle(frontmost<NpcForHunterGuild>());
    await("the assistant's talk", [] { return robot::scene() != "HomeScene"; });
    ways::settle();
}

void perform(TradeForDia operation) {
    const int dia = UserData::getInstance()->getDiamond();
    ways::goHome();
    tapMiddle(frontmost<HomeDiaExchangeChara>());
    robot::wait(0.5);
    if (!frontmost<DiaExchangePopup>()) {  // at first, the trader introduces himself
        ways::settle();
        tapMiddle(frontmost<HomeDiaExchangeChara>());
    }
    press("選ぶ");
    tapMiddle(partOf(frontmost<DiaExchangeSelectPopup>(),
                     operation.withTickets ? "common_icon_ticket.png" : "common_icon_coin.png"));
    press("common_alert_btn_blue.png");
    await("the dia", [=] { return UserData::getInstance()->getDiamond() > dia; });
    ways::settle();
}

void perform(TakeReward operation) {
    const AchievementData& achievement = *operation.achievement;
    const int taken = achievement.getAchievedCount();
    ways::goHome();
    // The header may show the currencies in place of its buttons. A tap on its gauge brings the buttons back.
    await("the home's bar", [] {
        robot::tap("common_header_level_gauge_bg.png");
        return sees("home_header_btn_menu.png");
    });
    robot::wait(0.5);
    press("home_header_btn_menu.png");
    press("アチーブメント");
    pick("the reward of " + achievement.getName(), [&]() -> Node* {
        for (AchievementCell* cell : all<AchievementCell>())
            if (partOf(cell, achievement.getName())) return partOf(cell, "報酬GET");
        return nullptr;
    });
    await("the reward", [&] { return achievement.getAchievedCount() == taken + 1; });
    ways::settle();
}

}  // namespace dov::autoplay
