/*
 * Simulates a player by calling the game's managers and moving the device clock. play starts
 * visits at the hours of the habits, and visit repeats act, which runs the first step that finds
 * work; the seconds it took, or else a wait, are then passed. The later steps share a Plan that is
 * built anew in each act, so buying, cooking and hunting follow the same shortages. Days in the
 * diary count from firstVisit, which playFirstVisit sets before the first of them is written. A
 * Player holds the state of one run, so a new save needs a new Player.
 */
#include "tests/economy/Player.h"

#include <algorithm>

#include "engine/app/Clock.h"
#include "engine/scene/Director.h"
#include "game/arena/CookingArenaManager.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/StageManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/RandManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/event/WorldModeManager.h"
#include "game/home/HomeFloorItem.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/HuntPointRecovery.h"
#include "game/home/LoginBonusManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/MapManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"
#include "tests/robot/deciding/Lookups.h"

namespace dov::economy {

namespace {

using namespace lookups;

constexpr int day = 86400;
constexpr int mostDays = 150;

// The player's skill
constexpr int chasesWon = 80;       // per cent of all chases
constexpr int farmersHarvest = 20;  // vegetables in the farmer's game

UserData& save() { return *UserData::getInstance(); }
MissionManager& orders() { return *MissionManager::getInstance(); }
HuntEventManager& hunts() { return *HuntEventManager::getInstance(); }
CookingArenaManager& exams() { return *CookingArenaManager::getInstance(); }
int roll(int low, int high) { return RandManager::getInstance()->generate(low, high); }

bool isStoryOver() { return orders().getIsAllMainMissionCleared(); }
/// The story's current order: a main order, later an extra order. Null once all are served.
const MissionBase* storyOrder() {
    return save().getDidClearAllExtraOrder() ? nullptr : orders().getCurrentMission(storyType());
}

/// The next chef exam. Null if none is left, or if a recipe for a dish that it may ask for is missing.
const CookingArena* examToTake() {
    const CookingArena* exam = exams().getArena(exams().getNextRankId());
    if (!exam || exam->isCleared()) return nullptr;
    for (const int stage : exam->getStageIds())
        for (const Foods::Stuff& stuff : exams().getStuffs(stage))
            if (!hasRecipeFor(stuff.foodId)) return nullptr;
    return exam;
}

/// Plans dishes for the running exam and the story's order, and those that were never cooked.
Plan urgentPlan() {
    Plan plan;
    // Plan gives stock to the earliest wishes, so the exam comes before the story's order, and
    // both before dishes that are merely new.
    if (exams().inChallenge()) plan.wish(exams().getCurrentStuffs());
    if (const MissionBase* order = storyOrder()) plan.wish(order->getStuffs());
    for (const Foods* dish : FoodManager::getInstance()->getAllDishes())
        if (dish->isNew() && hasRecipeFor(dish->getId())) plan.wish(dish->getId(), 1);
    return plan;
}

/// The open hunting places, the farthest first.
std::vector<int> openPlaces() {
    std::vector<int> places;
    // Inserting at the front reverses the order of the table: 1, 2, 3 becomes 3, 2, 1. choosePlace
    // relies on this when it takes the first match.
    for (const MapData* place : MapManager::getInstance()->getAllResources())
        if (place->isUnlocked()) places.insert(places.begin(), place->getId());
    return places;
}

/// A trap that catches what is needed most, or else the best one.
int chooseTrap(const Plan& plan) {
    TrapManager& traps = *TrapManager::getInstance();
    const std::vector<int> owned = traps.getAllOwnTrapIds();
    for (const Foods* food : plan.lacking)
        for (const int id : owned)
            for (const Trap::Target& target : traps.getTrap(id)->getTargets())
                if (HuntTargetManager::getInstance()->getHuntTarget(target.targetId)->getFoodId() ==
                    food->getId())
                    return id;
    // Without a match, the highest id counts as the best trap. The player must own at least one,
    // because max needs a range that isn't empty.
    return std::ranges::max(owned);
}

bool buyWithDia(int price, const std::function<bool()>& work) {
    return price > 0 && save().getDiamond() >= price && payWithDia(price, "", "", work);
}

/// Seconds until a dish is ready, the dog is rested or a hunt point is refilled.
int64_t untilSomethingHappens() {
    int64_t seconds = DogBonusManager::getInstance()->getLeftTime();
    if (save().getHuntPoint() == 0) seconds = std::min<int64_t>(seconds, save().getHuntPointLeftTime());
    if (const Stove* stove = StoveManager::getInstance()->getNextCompleteStove())
        seconds = std::min(seconds, stove->getCooking()->getLeftTime());
    // At least one second, or visit would wait zero seconds again and again without moving the
    // clock.
    return std::max<int64_t>(1, seconds);
}

/// Half of the food on a random field of the place, and maybe a dia.
HuntEventManager::PickedItems pickUpInChase(int place) {
    static std::map<int, ref<Stage>> fields;  // cached, because reading a field takes long
    const int id = MapManager::getInstance()->getMapData(place)->getStageIdRandomly(false);
    ref<Stage>& field = fields[id];
    if (!field) field = StageManager::getStage(id);
    // The division rounds down, so 7 pieces give 3. A frequency of 5 gives a dia on rolls 1 to 5
    // of 100.
    return {field->getFoodId(), field->getFoodNum() / 2, roll(1, 100) <= field->getDiaFreq() ? 1 : 0};
}

/// Picks up everything on a floor and returns whether there was anything.
bool sweep(const FloorItems& floor) {
    const std::vector<HomeItemId> items = floor.getHomeItems();
    for (const HomeItemId& item : items)
        for (int i = 0; i < item.num; ++i) floor.acquireItem(item.id);
    return !items.empty() && HomeItemCommiter::getInstance()->commit();
}

}  // namespace

// firstVisit must be set before visit, because today counts from it. If main order 3 is the
// current one at the end, firstOrders is 2.
Diary Player::playFirstVisit() {
    firstVisit = deviceClock::seconds();
    playTutorial();
    diary.longestFirstWait = visit(12 * 60);  // with the tutorial, 15 minutes
    diary.firstOrders = save().getMainMissionId() - 1;
    diary.firstRank = save().getRank();
    return diary;
}

Diary Player::play() {
    // The clock must stand at midnight when this is called, since the hours are added to the time
    // found here.
    const int64_t midnight = deviceClock::seconds();
    for (int days = 0; days < mostDays && !diary.didFinish; ++days)
        for (const double hour : habits.hours) {
            // Waits for the next hour of the habits: 8.5 on the second day is 86400 + 30600 =
            // 117000 seconds after the start, less the time already gone. The hours must ascend
            // and leave room for a visit between them, or the difference would be negative.
            pass(midnight + days * day + static_cast<int>(hour * 3600) - deviceClock::seconds());
            if (firstVisit == 0) {
                playFirstVisit();
            } else {
                visit(10 * 60);
            }
            // During the story, the shop holds goods back. A target could seem reached too early.
            for (int target = 0; target <= FinalGoalManager::TargetAllExtraOrders && isStoryOver(); ++target)
                if (FinalGoalManager::didFinish(target)) diary.targets.emplace(target, today());
            diary.end = today();
            diary.didFinish = FinalGoalManager::didFinishAllTarget();
            if (diary.didFinish) break;
        }
    return diary;
}

// Runs the opening as a fixed script. It needs a new save with a story order and a stove. The dish
// is taken off the stove without any waiting; the whole tutorial's 3 minutes pass in one go after
// the order is served.
void Player::playTutorial() {
    hunts().getRewardHunting(1, *hunts().goHunt(1), false);
    const MissionBase& order = *storyOrder();
    Stove& stove = *ownStoves().front();
    stove.startCooking(*FoodManager::getInstance()->getFood(order.getStuffs().front().foodId));
    stove.cleanUp();
    orders().clearMission(order, MissionManager::mainMission);
    pass(3 * 60);
    TutorialManager::finishTutorial(TutorialManager::openingStory);
    TutorialManager::finishTutorial(TutorialManager::restaurantGoal);
}

// Waits in a row add up until a step does something: 40 and then 50 idle seconds make 90, and a
// step that takes 5 seconds resets the count to 0. Idle time is cut off at the end of the visit,
// but a step that began in time may run past it.
int Player::visit(int seconds) {
    const int64_t end = deviceClock::seconds() + seconds;
    takePresents();
    int64_t wait = 0;
    int64_t longest = 0;
    while (deviceClock::seconds() < end) {
        const int taken = act();
        const int64_t idle = taken > 0 ? 0 : std::min(end - deviceClock::seconds(), untilSomethingHappens());
        wait = taken > 0 ? 0 : wait + idle;
        longest = std::max(longest, wait);
        pass(taken + idle);
    }
    TimeData::getInstance()->enterBackground();
    return static_cast<int>(longest);
}

void Player::takePresents() {
    AchievementManager::checkAndIncreLogin();
    LoginBonusManager::acquireLoginBonus();
    MorningBonusManager& mole = *MorningBonusManager::getInstance();
    if (mole.checkMorningBonus()) mole.acquireMorningBonus();
    if (save().getMainMissionId() > 2) ShopManager::giveRedcowBonus();
    for (AchievementData* achievement : AchievementManager::getInstance()->getAllResources())
        while (achievement->acquireReward()) continue;

    FeverManager& fever = *FeverManager::getInstance();
    if (fever.isFeverEnabled() && fever.startFever())
        while (fever.getIsFever()) director().step();
    if (VegeBonusManager::canShowVegeBonus()) {
        // The picks are random, and repeats add up for each food. An empty field gives an empty
        // harvest, and the next time is set either way.
        const std::vector<int> field = VegeBonusManager::getBonusData().foodIds;
        VegeBonusManager::Harvest harvest;
        for (int i = 0; i < farmersHarvest && !field.empty(); ++i)
            ++harvest[field[roll(0, static_cast<int>(field.size()) - 1)]];
        VegeBonusManager::storeHarvest(harvest);
        VegeBonusManager::setNextVegeTime();
    }
    TrapManager& traps = *TrapManager::getInstance();
    if (UnlockManager::isTrapUnlocked() && traps.saveTrapResult()) {
        // Setting the same trap again would discard its progress.
        if (const int trap = chooseTrap(makePlan()); trap != TrapManager::getCurrentTrapId())
            traps.installTrap(trap);
    }
    for (DogPower* power : DogPowerManager::getInstance()->getAllResources())
        if (UnlockManager::isDogPowerupUnlocked() && !isStoryOver()) power->levelupByTicket();
}

// Moves the clock before the rest, so that the timestamp, the frame and the refill of hunt points
// come after the new time is set. Time that goes by in a visit has to come through here, or the
// refill would be left out.
void Player::pass(int64_t seconds) {
    deviceClock::advance(static_cast<double>(seconds));
    TimeManager::getInstance()->requestTimestamp();
    director().step();
    save().checkAndAcquireHuntPoint();
}

double Player::today() const { return static_cast<double>(deviceClock::seconds() - firstVisit) / day; }

Plan Player::makePlan() {
    Plan plan = urgentPlan();
    for (int slot = MissionManager::firstSpot; slot <= orders().getSpotMissionNum(); ++slot)
        plan.wish(orders().getCurrentMission(slot)->getStuffs());
    return plan;
}

// At most one step reports work in a call, because its result can make the plan stale. The plan is
// built only when the first four steps have nothing to do, so it sees the stock they left. Coins
// are spent before cooking, so bought food can be cooked in a later call.
int Player::act() {
    if (const int seconds = rankUp()) return seconds;
    if (const int seconds = collect()) return seconds;
    if (const int seconds = takeExam()) return seconds;
    if (const int seconds = serve()) return seconds;
    const Plan plan = makePlan();
    for (const auto step : {&Player::spendCoins, &Player::cook, &Player::tidyUp, &Player::hunt})
        if (const int seconds = (this->*step)(plan)) return seconds;
    return spendDia();
}

int Player::rankUp() {
    // Waiting experience is added first, so that the check below can count it. A call gives one
    // rank at most, but act starts here again next time, so further ranks follow directly.
    if (save().getExpTmp() > 0) {
        save().addExp(save().getExpTmp());
        save().setExpTmp(0);
    }
    if (save().getRank() < OtherParameter::getInstance()->getStopLevel() &&
        save().getExpInGage() >= save().getNeedExpInGage() && save().rankUp().rank > 0) {
        diary.ranks[save().getRank()] = today();
        return 8;
    }
    if (WorldModeManager::shouldShowWorldEvent() && WorldModeManager::startWorldMode()) return 30;
    return UnlockManager::isReached() && UnlockManager::unlockFeatures() ? 30 : 0;
}

// Doesn't stop at the first success but adds up the times: two finished stoves and one floor with
// items take 3 + 3 + 8 = 14 seconds. The dog's bonus is fetched before the floors are swept and
// adds no time.
int Player::collect() {
    int seconds = 0;
    for (Stove* stove : ownStoves())
        if (stove->finishedCooking() && stove->cleanUp()) seconds += 3;
    DogBonusManager::getInstance()->fetch();
    if (sweep(HomeFloorItem())) seconds += 8;
    if (sweep(*DogAutoBonusManager::getInstance())) seconds += 8;
    return seconds;
}

int Player::serve() {
    // Read before the order is cleared, so the order is filed under the type it was served as,
    // even if clearing it moves the story on.
    const int type = storyType();
    if (const MissionBase* order = storyOrder();
        order && order->isReady() && orders().clearMission(*order, type)) {
        const bool isExtra = type == MissionManager::extraMission;
        (isExtra ? diary.extraOrders : diary.mainOrders)[order->getId()] = today();
        if (isExtra) {
            // The experience that still fits up to the stop level. With room for 300, an order
            // worth 500 loses 200; once room is 0 or less, all 500 are lost.
            const int room =
                UserData::getNeedExp(OtherParameter::getInstance()->getStopLevel()) - save().getExp();
            diary.extraExp += order->getRewardExp();
            diary.lostExtraExp += std::max(0, order->getRewardExp() - std::max(0, room));
        }
        return 25;
    }
    // Spot orders, the small side orders, get no food that something more urgent needs.
    const Plan urgent = urgentPlan();
    // The plan must be the urgent one here: makePlan also reserves food for the spot orders
    // themselves, and canSpare could then refuse them.
    for (int slot = MissionManager::firstSpot; slot <= orders().getSpotMissionNum(); ++slot) {
        const MissionBase& order = *orders().getCurrentMission(slot);
        if (urgent.canSpare(order.getStuffs()) && orders().clearMission(order, slot)) return 8;
    }
    return 0;
}

int Player::takeExam() {
    // A running exam leaves this method in either case, so no second one starts beside it. If it
    // isn't ready yet, the 0 lets act go on to cook and hunt for it.
    if (exams().inChallenge()) {
        if (exams().getLeftTime() < 1) return exams().finishChallenge() ? 8 : 0;
        return exams().isReady() && exams().pass() != ChefExams::Pass::refused ? 25 : 0;
    }
    if (const CookingArena* exam = examToTake(); exam && exams().start(exam->getId())) {
        // Counted at the start, not at the result, so an exam that ran out of time and is started
        // again shows 2.
        ++diary.examTries[exam->getId()];
        return 10;
    }
    for (Arena* exam : ArenaManager::getInstance()->getAllResources())
        if (!exam->isCleared() && exam->clear()) return 60;
    return 0;
}

int Player::cook(const Plan& plan) {
    std::vector<Stove*> stoves = ownStoves();
    std::erase_if(stoves, [](const Stove* stove) { return !stove->getIsEmpty(); });
    if (stoves.empty()) return 0;
    // Planned dishes come first, then the most valuable ones that spare foods allow.
    std::vector<Foods*> dishes = FoodManager::getInstance()->getAllDishes();
    // Extra dishes may use only food that no wish has claimed. The planned dishes are added after
    // this filter, because their own ingredients are claimed and canSpare could reject them.
    std::erase_if(dishes, [&](const Foods* dish) {
        return !plan.canSpare(dish->getStuffs()) || !hasRecipeFor(dish->getId());
    });
    std::ranges::stable_sort(dishes, std::greater(), &Foods::getCoinServe);
    dishes.insert(dishes.begin(), plan.toCook.begin(), plan.toCook.end());
    // Stops at the first dish that starts, since the stock has then changed and the plan no longer
    // fits it.
    for (Foods* dish : dishes)
        for (Stove* stove : stoves)
            if (static_cast<int>(stove->getCookingGenre()) == dish->getGenreId() &&
                stove->startCooking(*dish))
                return 5;
    return 0;
}

int Player::tidyUp(const Plan& plan) {
    constexpr int keptDishes = 3;  // for later spot orders
    constexpr int keptIngredients = 60;
    const bool isFull = StorehouseManager::isOverflow();
    if (isFull && buyWithDia(StorehouseManager::getNeedDia(), StorehouseManager::levelup)) return 8;

    std::vector<StorehouseManager::Stack> sold;
    std::vector<Foods*> held = FoodManager::getInstance()->getHoldingResources(true);
    for (Foods* food : held) {
        const int kept = food->isDish() ? keptDishes : keptIngredients;
        // The margin of half avoids many small sales. Ingredients are sold from 91 spare ones on,
        // which sells 31 and leaves 60; dishes from 5 on, which sells 2 and leaves 3.
        if (plan.spare(*food) > kept + kept / 2) sold.push_back({food, plan.spare(*food) - kept});
    }
    if (sold.empty() && isFull) {
        // Makes room by selling the least useful food: not needed, then a dish or a cheap ingredient.
        const auto worth = [&](const Foods* food) {
            // Pairs compare their first parts first, and false is less than true: food without
            // claims goes before claimed food, even if it is dearer.
            return std::pair(plan.spare(*food) < food->getOwnNum(),
                             food->isDish() ? 0 : food->getCoinServe());
        };
        Foods* const food = std::ranges::min(held, {}, worth);
        sold.push_back({food, food->getOwnNum()});
    }
    return !sold.empty() && StorehouseManager::sell(sold) ? 5 : 0;
}

int Player::hunt(const Plan& plan) {
    if (save().getHuntPoint() == 0 && save().getRedcow() > 0) huntPointRecovery::drinkRedcow();
    // Checked again, because the player may have had no redcow to drink.
    if (save().getHuntPoint() == 0) return 0;
    const int place = choosePlace(plan);
    const auto end = hunts().goHunt(place);
    if (!end) return 0;
    ++diary.hunts;
    if (const VegetableEvent* farmer = hunts().getVegetableEvent(place, *end)) {
        hunts().getRewardVegetable(*farmer);
        hunts().getRewardRedcow(place);
        return 20;
    }
    if (*end == HuntEventManager::rareEvent) return hunts().getRewardRareEvent(place) ? 30 : 0;
    if (!habits.chases) return hunts().getRewardHunting(place, *end, false) ? 30 : 0;
    AchievementManager::count("hunt_minigame_count");
    // chases goes up for lost chases too. With firstChasesLost at 1, the first chase compares 1 >
    // 1 and is lost without a roll; from the second on, a roll of up to 80 wins. A loss brings no
    // reward but still takes the 50 seconds.
    if (++chases > habits.firstChasesLost && roll(1, 100) <= chasesWon)
        hunts().getRewardChase(place, *end, true, HuntEventManager::solo, pickUpInChase(place));
    return 50;
}

int Player::choosePlace(const Plan& plan) {
    // The order of the loops below is the order of the goals, and within each goal the farthest
    // place wins. At least one place must be open, because the last line takes the front.
    const std::vector<int> places = openPlaces();
    const auto animalAt = [](int place) { return hunts().getHuntTarget(place)->getId(); };
    for (const int place : places)
        if (HuntRecord::getHuntRecordCount(animalAt(place)) == 0) return place;
    // After the story, food for dishes that were never cooked is more urgent than food for spot orders.
    const Plan urgent = isStoryOver() ? urgentPlan() : plan;
    for (const Foods* food : urgent.lacking)
        for (const int place : places)
            if (isFoundAt(place, food)) return place;
    for (const int place : places)
        if (!hunts().didGetRareEventItem(place) ||
            (isStoryOver() && !HuntRecord::didGetBigTarget(animalAt(place))))
            return place;
    // Can find something only after the story: before that, urgent is the same plan, and the same
    // search has already failed above.
    for (const Foods* food : plan.lacking)
        for (const int place : places)
            if (isFoundAt(place, food)) return place;
    return places.front();
}

int Player::spendCoins(const Plan& plan) {
    constexpr int seconds = 8;
    // The player saves up for new places. Only missing recipes and foods may use these savings.
    int savings = 0;
    // A level below 0 marks a tool that is still to be bought. Those that can't be bought now add
    // to the savings: prices of 500 and 800 make 1300, so with 1500 coins other goods may cost up
    // to 200.
    for (const ShopContent* tool : onSale(ShopTypeHunt)) {
        if (tool->getLevel() >= 0) continue;
        if (tool->canBuy() && tool->purchase()) {
            diary.places[tool->getContentId()] = today();
            return seconds;
        }
        savings += tool->getPrice();
    }
    const auto isLacking = [&](int id) { return std::ranges::count(plan.lacking, id, &Foods::getId) > 0; };
    const auto buy = [&](const ShopContent* goods, int kept) {
        return save().getCoin() - kept >= goods->getPrice() && goods->purchase();
    };
    for (const ShopContent* recipe : onSale(ShopTypeRecipe)) {
        const int dish = RecipeManager::getInstance()->getRecipe(recipe->getContentId())->getFood()->getId();
        if (buy(recipe, isLacking(dish) ? 0 : savings)) return seconds;
    }
    if (!plan.lacking.empty())
        for (const ShopContent* food : onSale(ShopTypeFood))
            if (isLacking(food->getContentId()) && buy(food, 0)) return seconds;
    for (const ShopContent* trap : onSale(ShopTypeTrap)) {
        // New traps are wanted in any case, but further levels only for the trap that is set, and
        // only if the habits allow it.
        const bool isWanted =
            trap->getLevel() < 0 ||
            (habits.buysTrapLevels && trap->getContentId() == TrapManager::getCurrentTrapId());
        if (isWanted && buy(trap, savings)) return seconds;
    }
    if (habits.buysToolLevels)
        for (const ShopContent* tool : onSale(ShopTypeHunt))
            if (buy(tool, savings)) return seconds;
    // Without early cookware, this waits until storyOrder is null, which means that the last extra
    // order is served.
    if (habits.buysCookwareEarly || !storyOrder())
        for (const ShopContent* cookware : onSale(ShopTypeCooking))
            if (buy(cookware, savings)) return seconds;
    return 0;
}

int Player::spendDia() {
    constexpr int seconds = 8;
    constexpr int stovesWanted = 4;
    StoveManager& stoves = *StoveManager::getInstance();
    for (const CookingGenre genre : {CookingGenre::boil, CookingGenre::roast, CookingGenre::other})
        if (habits.buysStoves && stoves.getOwnedStoveNum(genre) < stovesWanted &&
            buyWithDia(stoves.getPriceForExpand(genre), [&] { return stoves.levelup(genre); }))
            return seconds;
    for (const ShopType shelf : {ShopTypeRest, ShopTypeCostume})
        for (const ShopContent* goods : onSale(shelf))
            if ((shelf != ShopTypeRest || habits.buysRest) &&
                buyWithDia(goods->getPrice(), [&] { return goods->purchase(); }))
                return seconds;

    DiaExchangeManager& trader = *DiaExchangeManager::getInstance();
    if (onSale(ShopTypeCostume).empty() || !trader.canShowCharacter()) return 0;
    // Coins are offered only once the cookware is complete, since it costs coins too. Until then
    // the payment stays a ticket, even if canExchangeByTicket says no, and canExchange decides
    // below.
    const bool hasSpareCoins = FinalGoalManager::didFinish(FinalGoalManager::TargetAllCookingItems);
    const auto payment = trader.canExchangeByTicket() || !hasSpareCoins ? DiaExchangeManager::ticket
                                                                        : DiaExchangeManager::coin;
    if (!trader.canExchange(payment) || !trader.exchange(payment)) return 0;
    // Reached only after a successful exchange, so a refused one doesn't touch the trader's next
    // time.
    trader.updateNextAppearTime();
    return seconds;
}

}  // namespace dov::economy
