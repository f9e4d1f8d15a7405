#pragma once

#include <cstdint>
#include <string>
#include <utility>

namespace dov {

/// A member of the hunter guild: a nickname, and the two foods that the member shares with friends.
class GuildUserData {
  public:
    /// The ids of the player's own record and of the built-in friend, a game character. Real friends never
    /// have them.
    static constexpr const char* selfId = "self";
    static constexpr const char* cpuId = "cpu";

    GuildUserData() = default;
    GuildUserData(std::string id, std::string nickname, int meat, int vegetable, int64_t friendsSince = 0)
        : userId(std::move(id)),
          name(std::move(nickname)),
          meatId(meat),
          vegeId(vegetable),
          createdAt(friendsSince) {}

    const std::string& getUserId() const { return userId; }
    void setUserId(std::string id) { userId = std::move(id); }
    const std::string& getName() const { return name; }
    void setName(std::string nickname) { name = std::move(nickname); }
    int getMeatId() const { return meatId; }
    void setMeatId(int id) { meatId = id; }
    int getVegeId() const { return vegeId; }
    void setVegeId(int id) { vegeId = id; }
    /// When the friendship began, according to the pairing service; 0 in records from the save.
    int64_t getCreatedAt() const { return createdAt; }
    bool isCpu() const { return userId == cpuId; }

    bool operator==(const GuildUserData&) const = default;

  private:
    std::string userId;
    std::string name;
    int meatId = 1;
    int vegeId = 501;
    int64_t createdAt = 0;
};

}  // namespace dov
