/*
 * Changes the player's balances and progress, and tells the rest of the game about it. Each change
 * runs in a transaction, and its events, leaderboard update or shop change are queued with
 * afterCommit, so they follow the stored values. A new save gets its starting values from a master
 * table.
 */
#include "game/core/UserData.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "game/core/Events.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/core/tables/MasterTable.h"
#include "game/services/GameSharing.h"
#include "game/shop/ShopManager.h"

namespace dov {
namespace {

struct StartingValues {
    int dia = 0;
    int coin = 0;
    int exp = 0;
    int huntPoint = 0;

    void read(MasterColumns& columns) {
        columns("dia", dia)("coin", coin)("exp", exp)("hunt_point", huntPoint);
    }
};

// Builds the same keys as the SpotMission values in the header, such as "spot_mission_3_id" for
// slot 3. The slot isn't checked.
std::string spotKey(int slot) { return format("spot_mission_%d_id", slot); }

// The balance is checked in the same transaction that changes it: with 50 coins, a price of 80
// returns false and takes nothing. The event is captured by reference, so it must still exist when
// the callback runs.
bool spendCoins(UserData& player, int amount, Event<>& announcement) {
    return transaction([&] {
        afterCommit([&announcement] { announcement.send(); });
        return player.getCoin() >= amount && player.changeCoinBy(-int64_t{amount});
    });
}

}  // namespace

void UserData::initData() {
    // A read error aborts the transaction, so an unreadable save is never mistaken for a new one and reset.
    transaction([this] { return getIsInitialized() != 0 || resetData(); });
}

bool UserData::resetDatabase() {
    return EncryptSQLite::getInstance()->reset([] { return getInstance()->resetData(); });
}

// Sets four balances and the flag; other stored values stay as they are. Without a table row it
// returns before it writes anything.
bool UserData::resetData() {
    const auto& rows = masterTable<StartingValues>("initial_data.json");
    if (rows.empty()) {
        log::error("initial_data.json has no starting values");
        return false;
    }
    return transaction([&] {
        setDiamond(rows[0].dia);
        setCoin(rows[0].coin);
        setExp(rows[0].exp);
        setHuntPoint(rows[0].huntPoint);
        // Stored together with the balances, so a save can't be marked as initialized without
        // them.
        setIsInitialized(1);
    });
}

int UserData::getSpotMissionId(int slot) const { return getValueForKey(spotKey(slot)); }

bool UserData::setSpotMissionId(int slot, int id) { return setValueForKey(spotKey(slot), id); }

bool UserData::increaseCoin(int amount, int optionNum, bool addToTotal) {
    return transaction([&] {
        changeCoinBy(amount);
        afterCommit([=] { events::coinIncrease.send({amount, optionNum}); });
        if (!addToTotal) return;
        // The total is local to this lambda, so the callback below must capture it by value.
        const int total = addCoinTotal(amount);
        afterCommit([=] { GameSharing::updateLeaderboard(total); });
    });
}

bool UserData::useCoin(int amount) { return spendCoins(*this, amount, events::coinDecrease); }

bool UserData::useCoinOnlyAnimationCoin(int amount) {
    return spendCoins(*this, amount, events::coinDecreaseOnlyAnimCoin);
}

// Without `announce` an event is still sent, but one that carries no amount. The result is the
// balance read afterwards.
int UserData::increaseDia(int amount, bool announce) {
    transaction([&] {
        changeDiamondBy(amount);
        afterCommit([=] {
            if (announce) {
                events::diaIncrease.send({amount});
            } else {
                events::diaChange.send();
            }
        });
    });
    return getDiamond();
}

bool UserData::useDiamond(int amount) {
    return transaction([&] {
        changeDiamondBy(-int64_t{amount});
        // Lowers the count of bought dia too: spending 20 of 100 dia, 30 of them bought, leaves 80
        // and 10.
        useDiamondIAP(amount);
        afterCommit([] { events::diaChange.send(); });
    });
}

bool UserData::validateDiaNum() {
    constexpr int highest = 100000;
    constexpr int consolation = 5;
    return transaction([this] {
        const int bought = getDiamondIAP();
        // With 200 bought dia, a balance of 100200 is kept, while 100201 becomes 205 and sets the
        // flag.
        if (getDiamond() >= 0 && getDiamond() - bought <= highest) return;
        setDiamond(int64_t{bought} + consolation);
        setDiaValidationFlag(1);
    });
}

int UserData::increaseRedcow(int count, bool announce) {
    transaction([&] {
        changeRedcowBy(count);
        // The event carries the requested count, not the resulting balance.
        if (count > 0 && announce) afterCommit([=] { events::redcowGet.send({count}); });
    });
    return getRedcow();
}

void UserData::updateHomeId(int id) {
    transaction([&] {
        // Progress only moves forward: at home 3, the ids up to 3 change nothing and 4 is stored.
        if (id <= getCurrentHomeId()) return;
        setCurrentHomeId(id);
        afterCommit([] { ShopManager::getInstance()->setShopType(ShopTypeNone); });
    });
}

}  // namespace dov
