/*
 * Keeps the guild's members in the table `hunter_guild_users` and works out the gifts and dia that
 * they bring. Requests go out through AwsBridgeForPairing, and the answers come back as events to
 * the listeners of `initData`, which store them and then tell the screens. Rows are told apart by
 * id: 'self' is the player, 'cpu' the built-in friend, and the rest are real friends, where
 * `is_active` separates present from former ones. `friends` holds a copy of the active real
 * friends, so code that changes their rows has to replace or forget it. `initData` must run before
 * the first request.
 */
#include "game/guild/HunterGuildManager.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/Events.h"
#include "game/home/HomeFloorItem.h"

namespace dov {
namespace {

constexpr int defaultMeat = 1;
// Differs from the 501 of a default GuildUserData, which stands for an empty record and not for a
// fallback gift.
constexpr int defaultVegetable = 502;
constexpr int cpuVegetable = 504;
// Compared with the main mission id, so the built-in friend can appear from id 4 on.
constexpr int lastOrderWithoutCpu = 3;

// A row of pair_reward.json: the dia paid when the number of friends reaches `friendNum`.
struct PairReward {
    int friendNum = 0;
    int diaNum = 0;
    void read(MasterColumns& columns) { columns("friend_num", friendNum)("dia_num", diaNum); }
};

Foods* food(int id) { return FoodManager::getInstance()->getFood(id); }

// `condition` becomes part of the SQL text, so it must be a constant of this code; variable data
// belongs in `values`, which fill the question marks. It may end with an ORDER BY. The date isn't
// read, so `getCreatedAt` of these records is 0.
template <class... Values>
std::vector<GuildUserData> membersWhere(const std::string& condition, const Values&... values) {
    std::vector<GuildUserData> members;
    for (const auto& [id, name, meat, vegetable] : SQLiteBase::rows<std::string, std::string, int, int>(
             "SELECT user_id, name, meat_id, vege_id FROM hunter_guild_users WHERE " + condition, values...))
        members.emplace_back(id, name, meat, vegetable);
    return members;
}

}  // namespace

void HunterGuildManager::initData() {
    AwsBridgeForPairing::initCognito();
    listeners.on(events::registerUser, [this] { onRegistered(); });
    listeners.on(events::getMyUserData, [](const events::GuildUserJson& answer) {
        const auto record = AwsBridgeForPairing::parseUserData(answer.user_data);
        // An unreadable record ends the chain before anything is stored, and the event reports
        // false. Foods that the player can't share are replaced before storing.
        events::didRefreshMyUserData.send({record && storeMyData(validateMyUserData(*record))});
    });
    listeners.on(events::getMyUserDataFailed, [] { events::didRefreshMyUserData.send({false}); });
    listeners.on(events::updateUserData, [](const events::GuildUserJson& answer) {
        const auto record = AwsBridgeForPairing::parseUserData(answer.user_data);
        // Here the foods are stored as the service confirmed them, without the replacement that a
        // refresh does.
        events::didUpdateMyUserData.send({record && storeMyData(*record)});
    });
    listeners.on(events::friendList,
                 [this](const events::FriendListJson& answer) { onFriendList(answer.friend_list); });
}

// The table of members

GuildUserData HunterGuildManager::getGuildUserData(const std::string& userId) {
    // An unknown id gives a default record with an empty id and name, so callers get no null to
    // check.
    const std::vector<GuildUserData> found = membersWhere("user_id=?", userId);
    return found.empty() ? GuildUserData() : found.front();
}

// Former friends count too, because `is_active` isn't tested. This is what keeps a returning
// friend from being treated as new.
bool HunterGuildManager::hasUser(const std::string& userId) {
    return value(0, "SELECT count(*) FROM hunter_guild_users WHERE user_id=?", userId) > 0;
}

bool HunterGuildManager::createUserData(const GuildUserData& record) {
    return write(
        "INSERT INTO hunter_guild_users(name, meat_id, vege_id, is_active, user_id) VALUES(?, ?, ?, 1, ?)",
        record.getName(), record.getMeatId(), record.getVegeId(), record.getUserId());
}

// Also makes a former friend active again. The row keeps its place in the table, and an id without
// a row changes nothing.
bool HunterGuildManager::updateUserData(const GuildUserData& record) {
    return write("UPDATE hunter_guild_users SET name=?, meat_id=?, vege_id=?, is_active=1 WHERE user_id=?",
                 record.getName(), record.getMeatId(), record.getVegeId(), record.getUserId());
}

// The player's own record

Foods* HunterGuildManager::getMeatData() const { return food(getMyData().getMeatId()); }

Foods* HunterGuildManager::getVegeData() const { return food(getMyData().getVegeId()); }

// Replaces a food that is unknown, locked or of the wrong kind. For example, a meat id that
// belongs to a vegetable becomes 1.
GuildUserData HunterGuildManager::validateMyUserData(GuildUserData record) {
    record.setMeatId(meatFor(record.getMeatId()).getId());
    record.setVegeId(vegeFor(record.getVegeId()).getId());
    return record;
}

// The service knows the player by another id, but the local row is found by 'self'. Without the
// change of id, the UPDATE would miss that row. `record` is a copy, so the caller's record keeps
// its id.
bool HunterGuildManager::storeMyData(GuildUserData record) {
    record.setUserId(GuildUserData::selfId);
    return updateUserData(record);
}

// Requests to the pairing service

bool HunterGuildManager::didRegister() const {
    return UserData::getInstance()->getDidRegisterForGuild() == 1;
}

void HunterGuildManager::registerToServer() const { AwsBridgeForPairing::registerUserData(); }

void HunterGuildManager::refreshUserData() const { AwsBridgeForPairing::getMyUserData(); }

void HunterGuildManager::refreshFriendDataFromServer() const { AwsBridgeForPairing::getFriendList(); }

void HunterGuildManager::updateUserDataOnServer(const GuildUserData& record) const {
    AwsBridgeForPairing::updateUserData(record.getName(), record.getMeatId(), record.getVegeId());
}

// The flag is set before the requests, whose answers arrive later through the listeners of
// `initData`.
void HunterGuildManager::onRegistered() const {
    UserData::getInstance()->setDidRegisterForGuild(1);
    refreshFriendDataFromServer();
    refreshUserData();
}

// Friends

const std::vector<GuildUserData>& HunterGuildManager::realFriends() const {
    // The query supplies the list when there is no copy yet. It gives the order in which friends
    // were first stored, whereas `onFriendList` puts in the service's order, newest first.
    return friends.get(
        [] { return membersWhere("user_id NOT IN ('self', 'cpu') AND is_active=1 ORDER BY rowid"); });
}

// The list lacks the built-in friend until `addCpuUser` has stored it.
std::vector<GuildUserData> HunterGuildManager::getFriends() const {
    std::vector<GuildUserData> all = membersWhere("user_id='cpu'");
    all.insert(all.end(), realFriends().begin(), realFriends().end());
    return all;
}

int HunterGuildManager::getAllFriendNumWithoutCPU() const {
    return value(0, "SELECT count(*) FROM hunter_guild_users WHERE user_id NOT IN ('self', 'cpu')");
}

// A list that can't be parsed leaves the table and the copy as they were. An empty but valid list
// is accepted and makes all real friends former ones.
void HunterGuildManager::onFriendList(const std::string& json) {
    const auto listed = AwsBridgeForPairing::parseFriendList(json);
    if (!listed) return events::friendListFailed.send();
    updateLocalFriendData(*listed);
    // The screens show the list even if it could not be stored. The next refresh stores it, and pays the dia
    // for new friends.
    friends.get([] { return std::vector<GuildUserData>(); }) = *listed;
    events::didRefreshFriendList.send();
}

// Marks all real friends as former, then reactivates those on the list. With A and B stored and B
// and C listed, A stays inactive, B is updated, and C is inserted and brings the bonus for the
// third friend. The transaction keeps a failure halfway from leaving listed friends inactive.
void HunterGuildManager::updateLocalFriendData(const std::vector<GuildUserData>& listed) const {
    transaction([&] {
        write("UPDATE hunter_guild_users SET is_active=0 WHERE user_id NOT IN ('self', 'cpu')");
        for (const GuildUserData& member : listed) {
            if (hasUser(member.getUserId())) {
                updateUserData(member);
            } else if (createUserData(member)) {
                // The new row is already counted here, so the first friend asks for the reward of
                // 1.
                getNewFriendBonus(getAllFriendNumWithoutCPU());
            }
        }
    });
}

// `count` includes former friends, so replacing friends again and again earns nothing beyond the
// seventh, even if the table has a row for it.
void HunterGuildManager::getNewFriendBonus(int count) {
    const PairReward* const reward =
        findRecord(masterTable<PairReward>("pair_reward.json"), &PairReward::friendNum, count);
    if (!reward || count > mostFriends) return;
    UserData::getInstance()->increaseDia(reward->diaNum, true);
    // The popup and the tracking wait for the commit, so that the player isn't told of dia that a
    // rollback takes back. The amount is captured by value because the lambda can run after this
    // function has returned.
    afterCommit([count, dia = reward->diaNum] {
        tellDiaReceived(
            LocalizedString("hunter_guild_manager_new_friend_popup_title", "初顔合わせボーナス"),
            format(LocalizedString("hunter_guild_manager_new_friend_popup_body", "ダイヤ%d個ゲット！"), dia));
        GATracker::trackEvent("friend", "friend_invite", format("bonus_%d", count), 1);
    });
}

bool HunterGuildManager::shouldShowCpuUserOnHome() const {
    return UserData::getInstance()->getMainMissionId() > lastOrderWithoutCpu &&
           !hasUser(GuildUserData::cpuId);
}

// Can be called again: if the row exists, it returns true without adding a second one.
bool HunterGuildManager::addCpuUser() const {
    // The name is stored as a key for LocalizedString.
    return hasUser(GuildUserData::cpuId) ||
           createUserData({GuildUserData::cpuId, "hunter_guild_users_name_cpu", defaultMeat, cpuVegetable});
}

// Gifts

Foods* HunterGuildManager::getDefaultMeatFood() { return food(defaultMeat); }

Foods* HunterGuildManager::getDefaultVegeFood() { return food(defaultVegetable); }

// Friends' foods are stored unchecked and pass through here when gifts are counted, so the result
// follows what the player has unlocked by then. The default is dereferenced without a test, so
// food 1 must exist, as must 502 for `vegeFor`.
Foods& HunterGuildManager::meatFor(int foodId) {
    Foods* const shared = food(foodId);
    return shared && shared->isMeat() && shared->isUnlocked() ? *shared : *getDefaultMeatFood();
}

Foods& HunterGuildManager::vegeFor(int foodId) {
    Foods* const shared = food(foodId);
    return shared && shared->isVegetable() && shared->isUnlocked() ? *shared : *getDefaultVegeFood();
}

// With the last gifts at 100000 and the time at 120000, 100000 + 43200 - 120000 leaves 23200
// seconds.
int64_t HunterGuildManager::getBonusEnableLeftTime() const {
    return TimeData::getInstance()->getLastHunterGuildBonusGet() + bonusInterval - gameTime();
}

bool HunterGuildManager::canGetBonus() const {
    // At exactly 0 seconds the gifts aren't due yet. A box that is still unopened blocks the next
    // one.
    return getBonusEnableLeftTime() < 0 && UserData::getInstance()->getHasCardboard() == 0 &&
           !getFriends().empty();
}

std::map<int, int> HunterGuildManager::getBonusFoodData() const {
    std::map<int, int> gifts;
    for (const GuildUserData& member : getFriends()) {
        // Friends who share the same food add to one entry: if food 1 gives 3 pieces, two such
        // friends make 6.
        for (const Foods* const gift : {&vegeFor(member.getVegeId()), &meatFor(member.getMeatId())})
            gifts[gift->getId()] += gift->getGuildPresentNum();
    }
    return gifts;
}

// Items, time and box change in one transaction, so a failure can't hand out the gifts and leave
// the box to be opened again. The twelve hours start at the opening, not when the box appeared.
bool HunterGuildManager::getBonus() const {
    return transaction([this] {
        for (const auto& [id, count] : getBonusFoodData()) HomeFloorItem().increaseItem({id, count});
        TimeData::getInstance()->setLastHunterGuildBonusGet(gameTime());
        UserData::getInstance()->setHasCardboard(0);
    });
}

// For the debug tools

void HunterGuildManager::deleteAllFriend() {
    // Removes the built-in friend and the former friends as well, so the same people count as new
    // and can bring dia again. The copy must be dropped too, or `getFriends` would still return
    // them.
    write("DELETE FROM hunter_guild_users WHERE user_id<>'self'");
    friends.forget();
}

void HunterGuildManager::updateUserDataDebug() const {
    write("UPDATE hunter_guild_users SET is_active=1 WHERE user_id='cpu'");
}

}  // namespace dov
