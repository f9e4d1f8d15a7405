/*
 * Carries out the actions of the debug menu on the game's managers, the save and the settings.
 * Several functions group their writes in a transaction, and some build on others:
 * giveFoodsOfMainOrder passes an order's list to giveFoods, and fillCollectionBook starts with
 * giveOfEveryFood.
 */
#include "game/debug/MenuActions.h"

#include <chrono>
#include <cstdio>

#include "engine/app/Application.h"
#include "engine/io/Settings.h"
#include "game/app/NativeUtils.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/debug/frame/DebugKit.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/home/JunkItemManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/services/LocalNotification.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/AlertView.h"

namespace dov {

void debug::raiseRankToLast() {
    const int rank = OtherParameter::getInstance()->getStopLevel();
    // The rank and its experience change in one transaction, and the shop is refreshed after both
    // are written.
    transaction([rank] {
        UserData::getInstance()->setRank(rank);
        UserData::getInstance()->changeExp(UserData::getNeedExp(rank));
    });
    ShopManager::refresh();
    tell(format("ランク%dにしました", rank));
}

void debug::askToResetData() {
    AlertView::showAlert(
        1, {"データリセット", "データをリセットしても\nよろしいですか？", "キャンセル", "OK"},
        [](int answer) {
            // The order of the tests matters: the database is reset only after a tap on OK, and if
            // that fails, the settings stay as they are.
            if (answer != AlertView::second || !UserData::resetDatabase()) return;
            settings().removeAll();
            tell("データをリセットしました\nアプリをキルして起動しなおしてください", "Reset");
        });
}

void debug::giveFoodsOfMainOrder() {
    const MissionManager& orders = *MissionManager::getInstance();
    // Once the main orders are all cleared, the extra order takes their place.
    const MissionBase* const order = orders.getCurrentMission(
        orders.getIsAllMainMissionCleared() ? MissionManager::extraMission : MissionManager::mainMission);
    // There may be no current order, and then no food is given.
    if (order) giveFoods(order->getStuffs());
}

void debug::giveFoods(const std::vector<Foods::Stuff>& foods) {
    // The amounts are added to the stock, so a food listed twice gains both.
    for (const Foods::Stuff& stuff : foods)
        FoodManager::getInstance()->getFood(stuff.foodId)->increaseNum(stuff.num);
}

void debug::sendTestNotification() {
    constexpr int id = 999;
    LocalNotification::requestLocalNotificationPermission();
    // Cancels an earlier test with the same id, so a second tap starts the ten seconds anew.
    LocalNotification::cancelNotification(id);
    LocalNotification::setNotification("テスト", 10, id);
}

void debug::compareStorageSpeed() {
    const auto measure = [](auto writeAndRead) {
        using namespace std::chrono;
        const auto start = steady_clock::now();
        for (int i = 0; i < 1000; ++i) writeAndRead(i);
        // The time covers all 1000 rounds: 250 means 0.25 ms for one write and read.
        const auto taken = duration_cast<milliseconds>(steady_clock::now() - start);
        std::fputs(format("%d milli sec \n", taken.count()).c_str(), stdout);
    };
    measure([](int i) {
        UserData::getInstance()->setIsInitialized(i);
        UserData::getInstance()->getIsInitialized();
    });
    measure([](int i) {
        settings().set("hoge", i);
        settings().getInt("hoge");
    });
}

void debug::decodeFoods() {
    for (const MasterDataRow& row : ResourceUtils::getMasterData("foods.json")) {
        MasterColumns columns(row, "foods.json");
        // The object is thrown away, as only the reading is of interest. The rows are shared, so a
        // second tap reads the columns again but doesn't decode the file again.
        Foods().read(columns);
    }
}

void debug::giveOfEveryFood(int count) {
    transaction([count] {
        for (Foods* const food : FoodManager::getInstance()->getAllResources()) food->increaseNum(count);
    });
}

void debug::drawDogFinds() {
    constexpr int ranks = 27;
    // The rank runs from 1 to 27 and starts over: i = 26 gives 27, and i = 27 gives 1. A thousand
    // draws make 37 for each rank and one more for rank 1. The results are dropped.
    for (int i = 0; i < 1000; ++i) DogAutoBonusManager::getInstance()->getBonusDataRandomly(i % ranks + 1);
}

void debug::fillCollectionBook() {
    transaction([] {
        // This opens a transaction inside the current one, so transaction has to allow nesting.
        giveOfEveryFood(1);
        for (HuntItem* const tool : HuntItemManager::getInstance()->getAllResources()) tool->levelup();
        for (Trap* const trap : TrapManager::getInstance()->getAllResources()) trap->levelup();
        for (const HuntTarget* const target : HuntTargetManager::getInstance()->getAllResources()) {
            HuntRecord::incrementHuntRecord(target->getId());
            HuntRecord::saveWeight(target->getId(), 1000);
        }
        for (JunkItem* const item : JunkItemManager::getInstance()->getAllResources()) item->increaseNum(1);
    });
}

void debug::stepAllCookware(bool isUp) {
    for (CookingItem* const item : CookingItemManager::getInstance()->getCookingItems()) {
        if (isUp) {
            item->levelup();
        } else {
            item->leveldownForDebug();
        }
    }
}

void debug::catchEveryBigTarget() {
    transaction([] {
        for (const HuntTarget* const target : HuntTargetManager::getInstance()->getAllResources()) {
            HuntRecord::incrementHuntRecord(target->getId());
            HuntRecord::saveBigTargetFlag(target->getId());
        }
    });
}

void debug::copyBackupId() {
    NativeUtils::copyToClipoboard(SystemData::create()->getBackupIdForAws());
    if (platform() != Platform::android) tell("バックアップIDコピー");
}

}  // namespace dov
