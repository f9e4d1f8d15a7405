/*
 * Changes the times of two traders that share a base class, so one function can act on both
 * through forBothTraders. The popup row deals with the vegetable trader alone. Below the list,
 * addStatus writes a block of lines for each trader, using the times found when the scene is
 * built.
 */
#include "game/debug/events/FoodExchangeDebugScene.h"

#include <array>

#include "game/event/Events.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/screens/traders/CardboardForFoodExchange.h"
#include "game/event/screens/traders/FoodExchangePopup.h"
#include "game/ui/Routes.h"

namespace dov {

namespace {

using Trader = FoodExchangeManagerBase;

// Wraps a change into an action without arguments that applies it to the vegetable trader, then to
// the fish trader. It accepts member functions as well as free functions and lambdas.
std::function<void()> forBothTraders(std::function<void(Trader&)> change) {
    return [change = std::move(change)] {
        change(*FoodExchangeManager::getInstance());
        change(*FishExchangeManager::getInstance());
    };
}

// Moves both the food's return and the trader's appearance, so that neither time holds up the next
// visit.
void makeBasketDue(Trader& trader) {
    trader.changeTimeForReturnFood();
    trader.changeTimeForShowChara();
}

// Shows the popup if the trader can appear; otherwise tells how many seconds remain. With the next
// visit at now + 90, the message says 90.
void showVegetableOffer() {
    Trader& trader = *FoodExchangeManager::getInstance();
    if (trader.canShowCharacter()) return FoodExchangePopup::create(Trader::Food)->show();
    // The two waiting states count down to different times: the next appearance or the return of
    // the food.
    switch (trader.getStatus()) {
        case Trader::away:
            return debug::tell(
                format("出現待ち状態\nキャラ出現まで%d秒", trader.getNextAppearTime() - debug::now()));
        case Trader::holding:
            return debug::tell(
                format("交換後の待機状態\nキャラ出現まで%d秒", trader.getFoodReturnTime() - debug::now()));
        default:
            return debug::tell("");
    }
}

}  // namespace

bool FoodExchangeDebugScene::init() {
    constexpr char waitIsOver[] = "交換後の待機時間がすぎるように時間変更しました";
    const DebugRows list{
        {"popup", showVegetableOffer},
        {"キャラ出現", forBothTraders(&Trader::changeTimeForShowChara),
         "キャラが出現するように時間を変更しました"},
        {"キャラ出現時間終了", forBothTraders(&Trader::changeTimeForCharaDisappear),
         "キャラ出現時間終了しました"},
        {"交換後の待機時間終了", forBothTraders(makeBasketDue), waitIsOver},
        {"会話イベント（ベジ孫）", debug::leadsTo(routes::foodTraderStory)},
        {"会話イベント（あまちゃん）", debug::leadsTo(routes::fishTraderStory)},
        {"reset time", forBothTraders(&Trader::resetTime), "時間をリセットしました"},
        {"交換待機時間デバッグ",
         forBothTraders([](Trader& trader) { trader.setDisappearTime(debug::now() - 10); }), waitIsOver},
    };
    // The list must be set up first, because the status lines are added to this scene.
    if (!DebugListScene::init(list, upperIndexed)) return false;
    // The four heights run from the top line down; the second block starts at 140, below the first
    // block's last line at 200.
    addStatus("野菜交換ステータス", *FoodExchangeManager::getInstance(), {300, 250, 220, 200});
    addStatus("サカナ交換ステータス", *FishExchangeManager::getInstance(), {140, 110, 70, 50});
    // Collects the vegetable trader's food when the event for the opened cardboard arrives.
    on(events::cardboardForFoodExchangeOpen, [] { CardboardForFoodExchange::getReturnFoods(Trader::Food); });
    return true;
}

void FoodExchangeDebugScene::addStatus(const std::string& heading, const Trader& trader,
                                       const LineHeights& y) {
    // Centres a line on the screen, or shifts it sideways: the heading goes 200 to the left, so it
    // shares a row with the status.
    const auto line = [this](const std::string& words, float height, float fromCenter = 0) {
        debug::text(*this, words, {visibleCenter.x + fromCenter, height},
                    {.size = 20, .color = colors::white});
    };
    // The status value is the index, so the names must keep the order of the status values; at()
    // throws for an index past 2.
    constexpr std::array statusNames{"出現中", "出現待ち", "食材交換待ち"};
    line(heading, y.status, -200);
    line(statusNames.at(trader.getStatus()), y.status);
    line("次の出現まで " + debug::timeUntil(trader.getNextAppearTime()), y.nextVisit);
    line("去って行くまで " + debug::timeUntil(trader.getDisappearTime()), y.leaving);
    line("食材を取ってくるまで " + debug::timeUntil(trader.getFoodReturnTime()), y.basket);
}

}  // namespace dov
