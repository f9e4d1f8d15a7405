/*
 * Chooses the robot's next operation by going through a fixed list of steps and taking the first
 * one that has an answer. A step returns an empty choice to pass control to the next, so the order
 * of the calls in `next` is the player's priority. The needs are computed anew on each call, since
 * the last operation may have changed the stock. The only memory between calls is `timesChosen`,
 * which keeps operations that may fail from being repeated for the whole visit.
 */
#include "tests/robot/deciding/Planner.h"

#include <algorithm>

#include "game/chase/ArenaManager.h"
#include "game/core/CostumeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/WorldModeManager.h"
#include "game/guild/HunterGuildManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/Cooking.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/trap/TrapManager.h"
#include "tests/robot/deciding/Choices.h"
#include "tests/robot/deciding/Lookups.h"
#include "tests/robot/deciding/Needs.h"

namespace dov::autoplay {
namespace {

// The highest stove id that is bought, applied to each genre separately.
constexpr int stovesWorthBuying = 3;

const UserData& player() { return *UserData::getInstance(); }

/// The stoves, owned or for sale, of the genres that the player has a recipe for.
std::vector<Stove*> stoves() {
    std::vector<Stove*> all;
    for (const CookingGenre genre : cookingGenres) {
        if (!RecipeManager::getInstance()->hasGenreRecipe(genre)) continue;
        std::ranges::copy(StoveManager::getInstance()->getStoves(genre), std::back_inserter(all));
    }
    return all;
}

bool isGoalReached() {
    // Until everything is unlocked, the goal is the next unlocking. After that it is the final
    // goal, which stops counting as reached once its reward is unlocked.
    if (!UnlockManager::getIsAllUnlocked()) return UnlockManager::isReached();
    return FinalGoalManager::didFinishAllTarget() && !FinalGoalManager::didUnlockReward();
}

/// Dia are needed for costumes. The player trades coins for dia only once the cookware is complete.
std::optional<Operation> tradeForDia() {
    using Trader = DiaExchangeManager;
    const Trader& trader = *Trader::getInstance();
    const bool isHere = trader.getStatus() == Trader::visiting && !trader.isTimeUp();
    if (!isHere || FinalGoalManager::didFinish(FinalGoalManager::TargetAllCostumes)) return std::nullopt;
    // A ticket is used first and at any time, while coins must wait for the cookware.
    if (trader.canExchangeByTicket()) return TradeForDia{true};
    if (trader.canExchangeByCoin() && FinalGoalManager::didFinish(FinalGoalManager::TargetAllCookingItems))
        return TradeForDia{false};
    return std::nullopt;
}

}  // namespace

std::optional<Operation> Planner::next() {
    const Needs needs;
    // The tutorial has its own short list of steps, and none of the choices below apply until it
    // is finished.
    if (!TutorialManager::didFinishTutorial()) return ofTheTutorial(needs);
    // A finished dish is not in stock until it is collected.
    for (const Stove* stove : stoves())
        if (stove->finishedCooking()) return Collect{stove};
    if (const Choice choice = atHome()) return choice;
    if (const Choice choice = forTheStory(needs)) return choice;
    // An overflow ends the search here: `inTheStorehouse` then has an answer in any case, so
    // shopping, hunting and cooking wait until there is room.
    if (StorehouseManager::isOverflow()) return inTheStorehouse(needs);
    if (const Choice choice = inTheShop(needs)) return choice;
    if (const Choice choice = outdoors(needs)) return choice;
    if (const Choice choice = inTheKitchen(needs)) return choice;
    // Without an overflow, selling is the last resort, and an empty result means that the player
    // can only wait.
    return inTheStorehouse(needs);
}

std::optional<int> Planner::secondsToWait() {
    const Stove* const first = StoveManager::getInstance()->getNextCompleteStove();
    return first ? std::optional<int>(first->getCooking()->getLeftTime()) : std::nullopt;
}

Planner::Choice Planner::ofTheTutorial(const Needs& needs) {
    if (RecipeManager::getInstance()->getRecipes().empty()) return Hunt{choosePlace(needs), false};
    // `stoves` leaves out genres without a recipe, so the check for recipes above must come first,
    // or the list could be empty.
    const Stove* const stove = stoves().front();
    if (stove->finishedCooking()) return Collect{stove};
    if (!needs.readyOrders.empty()) return Serve{MissionManager::mainMission};
    if (!needs.dishesToCook.empty()) return Cook{stove, needs.dishesToCook.front()};
    return GoHome{};
}

Planner::Choice Planner::forTheStory(const Needs& needs) {
    // This comes before the orders, so a reached goal or a waiting world event is dealt with at
    // home before anything more is served.
    if (isGoalReached() || WorldModeManager::shouldShowWorldEvent()) return GoHome{};
    const bool isOrderNew = lookups::storyType() == MissionManager::mainMission
                                ? player().needReceiveOrderForMainMission()
                                : player().needReceiveOrderForExtraMission();
    if (isOrderNew) return ReceiveOrder{};
    // The story's order is asked for before the spot orders until the story is over, so the front
    // is the most urgent one.
    if (!needs.readyOrders.empty()) return Serve{needs.readyOrders.front()};
    if (needs.readyExam) return TakeChefExam{needs.readyExam};
    return std::nullopt;
}

Planner::Choice Planner::atHome() {
    // Nothing tells beforehand whether this will succeed, so it is tried once per visit and then
    // passed over.
    if (const Choice mole = atMost(1, GreetMole{})) return mole;
    if (const Choice sweep = atMost(1, SweepFloor{})) return sweep;
    if (FeverManager::getInstance()->isFeverEnabled()) {
        if (const Choice bone = atMost(3, ThrowBone{})) return bone;
    }
    // The dog waits during an overflow, because this step runs before the storehouse is dealt
    // with.
    if (DogBonusManager::getInstance()->canGetBonus() && !StorehouseManager::isOverflow()) {
        if (const Choice dog = atMost(3, SendDog{})) return dog;
    }
    // The choices from here on are not counted by `atMost`. They come again for as long as their
    // conditions hold.
    if (HunterGuildManager::getInstance()->shouldShowCpuUserOnHome()) return MeetAssistant{};
    if (const Choice trade = tradeForDia()) return trade;
    for (const AchievementData* achievement : AchievementManager::getInstance()->getAllResources())
        if (achievement->checkComplete()) return TakeReward{achievement};
    return std::nullopt;
}

Planner::Choice Planner::inTheKitchen(const Needs& needs) {
    for (const Stove* stove : stoves()) {
        const CookingGenre genre = stove->getCookingGenre();
        if (stove->getIsForExpand()) {
            // A stove may cost at most half of the dia: one for 30 is bought from 60 on.
            const bool isAffordable =
                StoveManager::getInstance()->getPriceForExpand(genre) * 2 <= player().getDiamond();
            if (stove->getStoveId() <= stovesWorthBuying && isAffordable) return BuyStove{stove};
        } else if (stove->getIsEmpty()) {
            // If no dish suits this genre, the loop goes on to the next stove.
            if (const Foods* const dish = chooseDish(needs, genre)) return Cook{stove, dish};
        }
    }
    return std::nullopt;
}

Planner::Choice Planner::inTheStorehouse(const Needs& needs) {
    if (const auto stack = chooseForSale(needs)) return Sell{*stack};
    // A tray is bought only if there is an overflow and no stack to sell.
    return StorehouseManager::isOverflow() ? Choice(BuyTray{}) : std::nullopt;
}

Planner::Choice Planner::inTheShop(const Needs& needs) {
    if (const ShopContent* const goods = chooseForCoins(needs)) return Buy{goods};
    if (const ShopContent* const goods = chooseForDia()) return Buy{goods};
    return std::nullopt;
}

Planner::Choice Planner::outdoors(const Needs& needs) {
    if (UnlockManager::isTrapUnlocked()) {
        if (TrapManager::didPassedTrapTerm()) return CheckTrap{};
        // The highest id counts as the best trap: with 1 and 3 owned and 1 set, 3 is set. `max`
        // needs at least one owned trap.
        const int best = std::ranges::max(TrapManager::getInstance()->getAllOwnTrapIds());
        if (best != TrapManager::getCurrentTrapId()) return SetTrap{best};
    }
    // Cooking comes before hunting: the stoves work meanwhile, and the visit may end before the last hunt.
    for (const Stove* stove : stoves()) {
        const auto fits = [&](const Foods* dish) { return stove->canStartCooking(*dish); };
        // The dishes are listed by urgency, so the first fit is the most urgent dish that this
        // stove can start.
        if (const auto dish = std::ranges::find_if(needs.dishesToCook, fits);
            dish != needs.dishesToCook.end())
            return Cook{stove, *dish};
    }
    if (player().getHuntPoint() > 0)
        return Hunt{choosePlace(needs), !CostumeManager::getInstance()->hasBonus(CostumeManager::quickHunt)};
    // This is reached only without hunt points, since the hunt above returns first.
    if (player().getRedcow() > 0) {
        if (const Choice redcow = atMost(2, DrinkRedcow{})) return redcow;
    }
    if (UnlockManager::isArenaUnlocked()) {
        ArenaManager& exams = *ArenaManager::getInstance();
        const Arena* const exam = exams.getArena(exams.getNextRankId());
        if (exam && !exam->isCleared()) return atMost(1, TakeHunterExam{exam});
    }
    return std::nullopt;
}

Planner::Choice Planner::atMost(int times, Operation operation) {
    // The count rises with every call, even a refused one, so call this only when the result is
    // returned at once. With `times` 1, the first call compares 0 < 1 and passes, the second 1 < 1
    // and gives nothing. The key is the kind of operation, so two different exams share one count.
    return timesChosen[operation.index()]++ < times ? Choice(operation) : std::nullopt;
}

}  // namespace dov::autoplay
