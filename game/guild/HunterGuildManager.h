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
/// the dia for a new friend. The pairing service decides who is a friend. This class stores its answers,
/// whatever screen is open, and then sends the `did…` events of Events.h.
///
/// A friend's row stays after the friendship ends, so that the dia are paid only once.
class HunterGuildManager : public Instance<HunterGuildManager>, private SQLiteBase {
  public:
    /// The built-in friend is not counted.
    static constexpr int mostFriends = 7;
    static constexpr int bonusInterval = 43200;  // seconds

    void initData();

    // The player
    GuildUserData getMyData() const { return getGuildUserData(GuildUserData::selfId); }
    std::string getMyName() const { return getMyData().getName(); }
    /// Null when there is no such food.
    Foods* getMeatData() const;
    Foods* getVegeData() const;

    // The service. Changes are stored when it has answered.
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
    /// Includes former friends.
    int getAllFriendNumWithoutCPU() const;
    bool shouldShowCpuUserOnHome() const;
    bool addCpuUser() const;

    // Gifts
    bool canGetBonus() const;
    /// In seconds; negative when the gifts are due.
    int64_t getBonusEnableLeftTime() const;
    /// The friends' gifts, as counts by food id.
    std::map<int, int> getBonusFoodData() const;
    /// Opens the box of gifts: puts them on the home floor, removes the box and restarts the twelve hours.
    bool getBonus() const;
    /// The food that the player receives for a friend's choice: that food if it is of the right kind and the
    /// player ever had it, or else the default one.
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

    mutable CopyOfSave<std::vector<GuildUserData>> friends;  // without the built-in one
    Listeners listeners;
};

}  // namespace dov
