#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "game/core/save/SQLiteBase.h"
#include "game/guild/GuildUserData.h"

namespace dov {

class Foods;

/// The hunter guild: the player's own record, the friends, the foods that they share every twelve hours, and
/// the dia for a new friend. The pairing service decides who is a friend. This class stores the service's
/// answers and then sends events, such as `didRefreshFriendList`.
///
/// The table keeps former friends, so that a friend never brings dia twice.
class HunterGuildManager : public Instance<HunterGuildManager>, private SQLiteBase {
  public:
    /// The largest number of friends, without the built-in one.
    static constexpr int mostFriends = 7;
    static constexpr int bonusInterval = 43200;  // seconds

    void initData();

    // The player's own record
    GuildUserData getMyData() const { return getGuildUserData(GuildUserData::selfId); }
    std::string getMyName() const { return getMyData().getName(); }
    /// The foods that the player shares; null for a food that this version doesn't know.
    Foods* getMeatData() const;
    Foods* getVegeData() const;

    // Registration and requests to the pairing service. A change is stored when the service confirms it.
    bool didRegister() const;
    void registerToServer() const;
    void refreshUserData() const;
    void refreshFriendDataFromServer() const;
    void updateUserDataOnServer(const GuildUserData& record) const;

    // Friends
    /// The built-in friend comes first; after a refresh, the others are sorted from new to old.
    std::vector<GuildUserData> getFriends() const;
    int getFriendNumExceptNpc() const { return static_cast<int>(realFriends().size()); }
    bool canAddFriend() const { return getFriendNumExceptNpc() < mostFriends; }
    /// The number of friends, with former ones but without the built-in one.
    int getAllFriendNumWithoutCPU() const;
    bool shouldShowCpuUserOnHome() const;
    bool addCpuUser() const;

    // Gifts
    bool canGetBonus() const;
    /// Seconds until the next gifts; negative when they are due.
    int64_t getBonusEnableLeftTime() const;
    /// The friends' gifts: the number of pieces for each food id.
    std::map<int, int> getBonusFoodData() const;
    /// Opens the box of gifts: puts the gifts on the home floor and removes the box. The next gifts are due
    /// after twelve hours.
    bool getBonus() const;
    /// Returns what the player receives when a friend shares `foodId`: a default food if the player never had
    /// that one, or if its kind is wrong.
    static Foods& meatFor(int foodId);
    static Foods& vegeFor(int foodId);
    static Foods* getDefaultMeatFood();
    static Foods* getDefaultVegeFood();

    // For the debug tools
    void deleteAllFriend();
    void updateUserDataDebug() const;

  private:
    const std::vector<GuildUserData>& realFriends() const;
    static GuildUserData getGuildUserData(const std::string& userId);
    static bool hasUser(const std::string& userId);
    static bool createUserData(const GuildUserData& record);
    static bool updateUserData(const GuildUserData& record);

    void onRegistered() const;
    void onFriendList(const std::string& json);
    void updateLocalFriendData(const std::vector<GuildUserData>& listed) const;
    static void getNewFriendBonus(int count);
    static GuildUserData validateMyUserData(GuildUserData record);
    static bool storeMyData(GuildUserData record);

    mutable CopyOfSave<std::vector<GuildUserData>> friends;  // without the built-in friend
    Listeners listeners;
};

}  // namespace dov
