/*
 * Plays a whole day through the game's managers, without touching the screen, and compares the
 * save with books kept alongside. The constructor gives both the same start; after that each
 * operation is entered in stock, coins, dia or exp as it happens. The test shops and serves the
 * small orders first, then makes six visits in which hunts supply the stoves and the stoves supply
 * the main order. The methods fetch their managers anew, because the instances are cleared between
 * visits, while the books live on in the fixture.
 */
#include <deque>
#include <map>

#include "engine/app/Clock.h"
#include "engine/base/Instance.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/MapManager.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/StoveManager.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

/// An experienced player plays six times, from nine in the morning to eleven at night. The test keeps its own
/// accounts of each operation; in the evening, currencies, storehouse and rank must agree with them.
struct ADay : GameTest {
    static constexpr int reef = 16;  // the next place, for which the player has no tool yet
    static constexpr int shark = 22;
    static constexpr int sharkSoup = 1089;
    static constexpr int goatCurry = 1065;

    ADay() {
        player().setTutorialStatus(14);
        player().setLastUnlockedId(8);
        player().setMainMissionId(16);  // asks for both of these dishes
        player().setRank(30);
        player().changeWorldModeFlag(true);
        player().updateHomeId(reef - 1);
        // A tool has the same number as the place it opens, so this opens the places below 16 and
        // leaves the reef to be bought.
        for (HuntItem* tool : HuntItemManager::getInstance()->getAllResources())
            if (!tool->isOwn() && tool->getId() < reef) tool->levelup();
        for (Foods* food : FoodManager::getInstance()->getAllResources()) {
            const int id = food->getId();
            // The assignment within the call puts 10 into the books and the save at once. The
            // shark and the two dishes are left out and start at 0, so they have to be hunted and
            // cooked.
            if (id != shark && id != sharkSoup && id != goatCurry) food->updateNum(stock[id] = 10);
        }
        player().setCoin(coins = 200000);
        player().setDiamond(dia = 500);
        // Ten points short of rank 31, so that the day's rewards lead to a new rank.
        player().setExp(exp = UserData::getNeedExp(31) - 10);
        // The reef goes first, because hunt stays there until it has a shark and the soup still
        // needs time on the stove.
        places.push_back(reef);
        for (const MapData* place : MapManager::getInstance()->getAllResources())
            if (place->getId() < reef) places.push_back(place->getId());
        // The listener ignores the stove and books the extra dish under onTheStove, so cook has to
        // set that before it collects anything.
        heard.on(events::satisfyingCooking, [this](Stove*) { ++stock[onTheStove]; });
    }

    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }

    void buy(ShopType shelf, int id) {
        SCOPED_TRACE(shelf);
        // Has to be set before the lookup, because an id counts only within its shelf: 1 is bought
        // from three different ones.
        ShopManager::getInstance()->setShopType(shelf);
        const ShopContent& goods = *ShopManager::getInstance()->getShopContent(id);
        const int price = goods.getPrice();
        // Goods for dia are bought in the callback of payWithDia, which takes the dia; otherwise
        // purchase takes the coins itself.
        if (goods.isPaidInDia()) {
            dia -= price;
            EXPECT_TRUE(payWithDia(price, "", "", [&] { return goods.purchase(); }));
        } else {
            coins -= price;
            EXPECT_TRUE(goods.purchase());
        }
    }
    void hunt() {
        HuntEventManager& hunts = *HuntEventManager::getInstance();
        while (!places.empty()) {
            const int place = places.front();
            const auto end = hunts.goHunt(place);
            // The place stays at the front of the queue, so the next visit goes on from there.
            if (!end) return;  // no hunt point is left
            // The kind of event decides who hands out the reward: a farmer if there is one, then
            // the rare event, otherwise the normal hunt.
            const VegetableEvent* farmer = hunts.getVegetableEvent(place, *end);
            const ref<HuntRewardData> reward = farmer ? hunts.getRewardVegetable(*farmer)
                                               : *end == HuntEventManager::rareEvent
                                                   ? hunts.getRewardRareEvent(place)
                                                   : hunts.getRewardHunting(place, *end, true);
            stock[reward->getItemId()] += reward->getAllNum();
            // One hunt is enough for a place, except for the reef, which is repeated until there
            // is a shark.
            if (place != reef || stock[shark] > 0) places.pop_front();
        }
    }
    /// Collects finished dishes, and cooks more until there are enough.
    void cook(int dish, int enough) {
        onTheStove = dish;
        // Counts the dishes started in this call, so that free stoves do not all start: with 1 in
        // stock and 3 wanted, two stoves start and a third stays idle.
        int coming = 0;
        // A finished stove of the genre is booked as this dish, so the books hold only while the
        // test cooks one dish per genre.
        for (Stove* stove : StoveManager::getInstance()->getStoves(CookingGenre{food(dish).getGenreId()})) {
            if (stove->finishedCooking()) {
                // Asked before cleanUp, since collecting the dish ends its being new and with it
                // the reward for the first time.
                if (food(dish).isNew()) {
                    coins += food(dish).getCoinFirst();
                    exp += food(dish).getExpFirst();
                }
                EXPECT_TRUE(stove->cleanUp());
                ++stock[dish];
            }
            // startCooking stands last because it has an effect: it runs only if another dish is
            // wanted and can be cooked. If it refuses, no ingredients are booked.
            if (stock[dish] + coming >= enough || !food(dish).getCanCook() ||
                !stove->startCooking(food(dish)))
                continue;
            ++coming;
            for (const Foods::Stuff& stuff : food(dish).getStuffs()) stock[stuff.foodId] -= stuff.num;
        }
    }
    bool serve(int type) {
        MissionManager& orders = *MissionManager::getInstance();
        const MissionBase& order = *orders.getCurrentMission(type);
        // A refused order leaves the books as they are, so the same order can be tried again on a
        // later visit.
        if (!orders.clearMission(order, type)) return false;
        coins += order.getRewardCoin();
        exp += order.getRewardExp();
        for (const Foods::Stuff& stuff : order.getStuffs()) stock[stuff.foodId] -= stuff.num;
        return true;
    }
    void checkTrap() {
        ASSERT_TRUE(TrapManager::checkTrapResult()) << "three check hours are always enough";
        const Trap& trap = *TrapManager::getInstance()->getCurrentTrap();
        const TrapResultData& result = *TrapResultData::getInstance();
        // The rare target pays in dia, any other in its meat: the number without bonus plus the
        // trap's own bonus.
        if (result.getTargetId() == TrapRareTargetId) {
            dia += trap.getDiaNum();
        } else {
            const int meat =
                HuntTargetManager::getInstance()->getHuntTarget(result.getTargetId())->getFoodId();
            stock[meat] += result.getResultFoodNumWOBonus() + trap.getBonusNum();
        }
        EXPECT_TRUE(TrapManager::getInstance()->saveTrapResult());
    }
    /// Adds new experience to the rank, as the header's gauge does.
    void showExperience() {
        player().addExp(player().getExpTmp());
        // Cleared, so that the same experience is not added again on the next visit.
        player().setExpTmp(0);
        // A loop, because one batch of experience can be enough for several ranks, each with its
        // own reward in dia.
        while (player().getExpInGage() >= player().getNeedExpInGage())
            dia += UserData::getRankTable(player().rankUp().rank).rewardDia;
    }
    static void comeBackAfter(double hours) {
        // Makes the next visit begin with fresh managers, as after a restart. The clock moves
        // before the hunt points are refilled, because the refill depends on the time passed.
        instances::clear();
        deviceClock::advance(hours * 3600);
        player().checkAndAcquireHuntPoint();
    }

    std::map<int, int> stock;
    int coins = 0;
    int dia = 0;
    int exp = 0;
    std::deque<int> places;
    int onTheStove = 0;
    Listeners heard;
};

TEST_F(ADay, EndsAsTheBooksSay) {
    EXPECT_FALSE(MapManager::getInstance()->getMapData(reef)->isUnlocked());
    buy(ShopTypeHunt, reef);
    EXPECT_TRUE(MapManager::getInstance()->getMapData(reef)->isUnlocked());
    buy(ShopTypeRest, 1);
    buy(ShopTypeTrap, 3);
    // Done in the morning, so that the trap has the whole day before checkTrap.
    EXPECT_TRUE(TrapManager::getInstance()->installTrap(3));
    buy(ShopTypeCooking, 1);
    buy(ShopTypeRecipe, 20);
    buy(ShopTypeFood, 6);
    stock[505] += 10;
    buy(ShopTypeRedcow, 2);
    buy(ShopTypeCoin, 1);
    coins += 8100;  // the smallest pack at this stage of the game
    buy(ShopTypeCostume, 7);
    for (int slot = MissionManager::firstSpot; slot <= MissionManager::getInstance()->getSpotMissionNum();
         ++slot)
        EXPECT_TRUE(serve(slot)) << slot;

    bool isServed = false;
    for (int visit = 1; visit <= 6; ++visit) {
        hunt();
        cook(sharkSoup, 3);
        cook(goatCurry, 4);
        // Once the order is served, the short circuit keeps serve from trying the next one, 17,
        // which would upset the check of the id below.
        isServed = isServed || serve(MissionManager::mainMission);
        showExperience();
        // Five breaks of 2.8 hours make the 14 hours from nine to eleven.
        if (visit < 6) comeBackAfter(2.8);  // with the cushion, three points refill in this time
    }
    checkTrap();

    EXPECT_TRUE(places.empty()) << "there are hunt points enough for each place";
    EXPECT_TRUE(isServed);
    EXPECT_EQ(player().getMainMissionId(), 17);
    EXPECT_EQ(player().getRank(), 31);
    EXPECT_EQ(player().getExp(), exp);
    EXPECT_EQ(player().getCoin(), coins);
    EXPECT_EQ(player().getDiamond(), dia);
    EXPECT_EQ(player().getRedcow(), 6);
    // Covers all foods, including those the day never touched; one without an entry reads as 0
    // from the map.
    for (const Foods* each : FoodManager::getInstance()->getAllResources())
        EXPECT_EQ(each->getOwnNum(), stock[each->getId()]) << each->getName();
}

}  // namespace
}  // namespace dov
