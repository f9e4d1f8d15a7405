/*
 * Combines a power's table of levels with the level stored in the save: `read` fills the table,
 * and prices, values and texts are looked up in it by `getLevel`. Level 0 means that the save has
 * no row yet, and it has no entry in the table either. Each raise ends in `changeLevel`, which
 * writes the row and drops the cached level. The paid variants put `levelup` and the payment into
 * one transaction.
 */
#include "game/core/DogPower.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

struct Words {
    const char* key;
    const char* text;
    const char* analytics;
};

// The position decides the power: id 1 uses the first entry, id 7 the last. The texts are format
// patterns, so a literal per cent sign is doubled.
constexpr Words words[] = {
    {"dog_powerup_auto_bonus_text", "最大収穫量 %d個", "nose"},
    {"dog_powerup_move_speed_text", "移動速度 %d%%アップ", "speed"},
    {"dog_powerup_sleep_time_text", "休憩時間 %d秒", "stamina"},
    {"dog_powerup_fever_num_text", "収穫量 %d個", "charisma"},
    {"dog_powerup_rock_break_text", "破壊できる岩の数 %d個", "power"},
    {"dog_powerup_hole_jump_text", "落ちなくなる穴の数 %d個", "abs"},
    {"dog_powerup_knock_down_text", "ダウンする秒数 %d%%短縮", "down"},
};

const Words* wordsOf(int id) {
    return id >= 1 && id <= static_cast<int>(std::size(words)) ? &words[id - 1] : nullptr;
}

}  // namespace

void DogPower::read(MasterColumns& columns) {
    std::vector<int> nums;
    std::vector<int> prices;
    columns("id", id)("name", name)("desc", desc)("default_num", defaultValue)("powerup_num", nums);
    columns("price", prices);
    // The prices decide how many levels there are. With 3 prices and 2 values, level 3 gets the
    // value 0; surplus values are dropped.
    nums.resize(prices.size());
    for (size_t i = 0; i < prices.size(); ++i)
        levels.push_back({static_cast<int>(i) + 1, prices[i], nums[i]});
}

DogPower::PowerupData DogPower::getPowerupData(int level) const {
    return level < 1 || level > static_cast<int>(levels.size()) ? PowerupData() : levels[level - 1];
}

int DogPower::getLevel() const {
    return levelNow.get([this] { return value<int>(0, "select level from dog_power where type_id=?", id); });
}

int DogPower::getCurrentPowerupNum() const {
    return getLevel() == 0 ? defaultValue : getPowerupData(getLevel()).num;
}

int DogPower::getNextPriceByDia() const {
    // With a price of 300 and 120 tickets, 180 tickets are converted.
    const int64_t missing = int64_t{getNextPrice()} - UserData::getInstance()->getTicket();
    return OtherParameter::getInstance()->convertTicketToDia(saturated(missing));
}

bool DogPower::canLevelupByDia() const {
    return UserData::getInstance()->getDiamond() >= getNextPriceByDia();
}

bool DogPower::levelup() {
    return transaction([this] { return !isMaxLevel() && changeLevel(getLevel() + 1); });
}

bool DogPower::levelupByTicket() {
    return transaction([this] {
        UserData& player = *UserData::getInstance();
        // Read before the level rises: at level 2 this is the price of level 3, but after
        // `levelup` the same call would return that of level 4.
        const int price = getNextPrice();
        if (player.getTicket() < price || !levelup()) return false;
        // Waits for the commit, so that a purchase that fails isn't counted.
        afterCommit([this, price] {
            GATracker::trackEvent(GATracker::Category::ticketConsume, "dog_powerup", getGAActionName(),
                                  price);
        });
        return player.useTicket(price);
    });
}

bool DogPower::levelupByAllTickets() {
    UserData& player = *UserData::getInstance();
    return transaction([&] { return levelup() && player.useTicket(player.getTicket()); });
}

bool DogPower::changeLevel(int level) {
    const bool isStored = write("replace into dog_power (type_id, level) values(?,?)", id, level);
    // Forgotten even if the write failed, so that the next `getLevel` asks the save again.
    levelNow.forget();
    return isStored;
}

std::string DogPower::getPowerupText() const {
    const Words* own = wordsOf(id);
    return own ? LocalizedString(own->key, own->text) : "";
}

std::string DogPower::getBeforeText() const { return format(getPowerupText(), getCurrentPowerupNum()); }

std::string DogPower::getAfterText() const { return format(getPowerupText(), getNextPowerupNum()); }

std::string DogPower::getGAActionName() const {
    const Words* own = wordsOf(id);
    return own ? own->analytics : "dog_powerup";
}

bool DogPower::getIsNew() const {
    constexpr int lastOfTheFirst = 6;
    // Without a stored setting the mark is on. Ids 1 to 6 never show it.
    return id > lastOfTheFirst && settings().getBool(getIsNewKey(), true);
}

std::string DogPower::getIsNewKey() const { return format("DefaultKeyNewFlag_%d", id); }

void DogPower::updateNewFlag(bool isNew) { settings().set(getIsNewKey(), isNew); }

}  // namespace dov
