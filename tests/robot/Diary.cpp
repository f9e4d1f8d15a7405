/*
 * Follows the robot through its days: it names the operation in progress, prints goals when they
 * are reached and throws when the game stands still. A day goes from beginDay through willDo,
 * which announces an operation, to endDay. Goals and progress are read from the save and the
 * managers, not from the operations, so announcing something does not make it a success. endDay
 * counts only the goals that update has collected, so update has to run after the last operation
 * for its goals to count that day.
 */
#include "tests/robot/Diary.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <stdexcept>

#include "engine/app/Clock.h"
#include "engine/base/Format.h"
#include "game/arena/CookingArena.h"
#include "game/chase/Arena.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/AchievementData.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/shop/ShopManager.h"

namespace dov::autoplay {
namespace {

/// After this many days without a new rank, order or goal, the robot fails.
constexpr int mostDaysWithoutNews = 7;

// Used with std::visit, which needs an overload for every alternative of Operation, so a new
// operation without words here does not compile. The words end up in the middle of a line and
// therefore start in lower case.
struct Words {
    std::string operator()(GoHome) const { return "going home"; }
    std::string operator()(SweepFloor) const { return "sweeping the floor"; }
    std::string operator()(SendDog) const { return "sending the dog"; }
    std::string operator()(ThrowBone) const { return "throwing the bone"; }
    std::string operator()(GreetMole) const { return "looking for the mole"; }
    std::string operator()(MeetAssistant) const { return "meeting the guild's assistant"; }
    std::string operator()(TradeForDia) const { return "trading for dia"; }
    std::string operator()(TakeReward d) const { return "taking the reward of " + d.achievement->getName(); }
    std::string operator()(Hunt d) const { return format("hunting at place %d", d.place); }
    std::string operator()(DrinkRedcow) const { return "drinking a redcow"; }
    std::string operator()(CheckTrap) const { return "checking the trap"; }
    std::string operator()(SetTrap d) const { return format("setting trap %d", d.id); }
    std::string operator()(TakeHunterExam d) const { return "taking the hunter exam " + d.exam->getName(); }
    std::string operator()(Cook d) const { return "cooking " + d.dish->getName(); }
    std::string operator()(Collect) const { return "collecting a dish"; }
    std::string operator()(BuyStove) const { return "buying a stove"; }
    std::string operator()(ReceiveOrder) const { return "receiving an order"; }
    std::string operator()(Serve d) const { return format("serving the order of type %d", d.type); }
    std::string operator()(Sell d) const {
        return format("selling %d %s", d.stack.num, d.stack.food->getName());
    }
    std::string operator()(BuyTray) const { return "buying a tray"; }
    std::string operator()(TakeChefExam d) const { return "taking the chef exam " + d.exam->getName(); }
    std::string operator()(Buy d) const { return "buying " + d.goods->getName(); }
};

// Returns all goals that hold now, old ones included; Diary::update picks out the new ones. The
// texts are the keys for that, so a text that changes between two calls would count as another
// goal.
std::vector<std::string> goalsReached() {
    // The index is the number passed to FinalGoalManager::didFinish, so the order matters.
    constexpr const char* targets[] = {"all dishes", "all big catches", "all cookware", "all costumes",
                                       "all extra orders"};
    const UserData& player = *UserData::getInstance();
    std::vector<std::string> goals;
    if (TutorialManager::didFinishTutorial()) goals.emplace_back("the tutorial");
    // A last unlocked id of 5 gives the goals 3, 4 and 5; below 3 there are none.
    for (int id = 3; id <= player.getLastUnlockedId(); ++id)
        goals.push_back(format("restaurant goal %d", id));
    if (LevelStopBonusManager::isLevelStop()) goals.emplace_back("the last rank");
    // Until a late restaurant goal the levels of the cookware have a lower limit, so they could seem
    // complete.
    for (int target = 0; UnlockManager::getIsAllUnlocked() && target < std::ssize(targets); ++target)
        if (FinalGoalManager::didFinish(target)) goals.emplace_back(targets[target]);
    if (FinalGoalManager::didUnlockReward()) goals.emplace_back("the final goal, celebrated");
    return goals;
}

/// Values that only grow on the way to the final goal.
std::string progress() {
    const UserData& player = *UserData::getInstance();
    const auto levels = [](ShopType shelf) {
        int sum = 0;
        for (const ShopContent* goods : ShopManager::getShopContentsByType(shelf))
            sum += shelf == ShopTypeCostume ? goods->isMaxLevel() : goods->getLevel();
        return sum;
    };
    const auto big =
        std::ranges::count_if(HuntTargetManager::getInstance()->getAllResources(),
                              [](auto* animal) { return HuntRecord::didGetBigTarget(animal->getId()); });
    // The extra orders start again after the last one, so their number would fall; the word takes
    // its place.
    const std::string extra =
        player.getDidClearAllExtraOrder() ? "done" : std::to_string(player.getExtraMissionId());
    return format(
        "rank %d, order %d, extra order %s, %d dishes, %d big catches, %d cookware levels, %d costumes",
        player.getRank(), player.getMainMissionId(), extra,
        FoodManager::getInstance()->getUnlockedDishesCount(), static_cast<int>(big), levels(ShopTypeCooking),
        levels(ShopTypeCostume));
}

void print(const std::string& line) {
    // puts adds the line break. The flush brings the line out at once, even if the output goes to
    // a file or a pipe and the run ends abruptly.
    std::puts(line.c_str());
    std::fflush(stdout);
}

}  // namespace

void Diary::beginDay(int number) {
    day = number;
    // What whereabouts reports until the first operation is announced.
    inHand = "starting the game";
    cookedOrServed = 0;
}

void Diary::willDo(const Operation& operation) {
    inHand = std::visit(Words{}, operation);
    // Counts the announcement, whatever comes of it. endDay only asks whether the number is still
    // 0.
    if (std::holds_alternative<Cook>(operation) || std::holds_alternative<Serve>(operation)) ++cookedOrServed;
    if (talkative) print(whereabouts());
}

void Diary::update() {
    for (const std::string& goal : goalsReached())
        if (reached.insert(goal).second) print(format("day %d: %s", day, goal));
}

void Diary::endDay() {
    inHand = "going to bed";
    // Printed before the checks below, so that the summary is there even for a day that ends in an
    // exception.
    if (talkative) print(format("after day %d: %s", day, standing()));
    if (cookedOrServed == 0) throw std::runtime_error("the day has brought nothing to cook or to serve");
    const UserData& player = *UserData::getInstance();
    // After the last extra order the first one comes again, which is no progress.
    const int extraOrder = player.getDidClearAllExtraOrder() ? 0 : player.getExtraMissionId();
    const News now{player.getRank(), player.getMainMissionId(), extraOrder, static_cast<int>(reached.size())};
    // exchange stores today's values and returns the previous ones, so this compares and remembers
    // in one step. Any difference is news, even the extra order's drop to 0 when all are cleared.
    // news starts with zeros, so the first day is news as soon as one value is not 0.
    if (now != std::exchange(news, now)) dayOfNews = day;
    longestLull = std::max(longestLull, day - dayOfNews);
    // With the last news on day 10, the lull is 6 on day 16, which passes, and 7 on day 17, which
    // throws.
    if (longestLull >= mostDaysWithoutNews)
        throw std::runtime_error(format("there has been no new rank, order or goal since day %d", dayOfNews));
}

std::string Diary::whereabouts() const {
    const std::time_t now = deviceClock::seconds();
    char hour[16];
    // %T gives hours, minutes and seconds in 8 characters, which fit into the 16 with their
    // terminator. The time comes from the device clock, which tests can advance, so it may differ
    // from the real one.
    std::strftime(hour, sizeof hour, "%T", std::localtime(&now));
    return format("day %d, %s: %s", day, hour, inHand);
}

std::string Diary::standing() {
    const UserData& player = *UserData::getInstance();
    // Coins and dia are added here and not in progress, because they also fall when the player
    // spends them.
    return format("%s, %d coins, %d dia", progress(), player.getCoin(), player.getDiamond());
}

}  // namespace dov::autoplay
