#pragma once

#include <variant>

#include "game/restaurant/StorehouseManager.h"

namespace dov {

class AchievementData;
class Arena;
class CookingArena;
class Foods;
class ShopContent;
class Stove;

/// A robot that plays the whole game. One half decides by asking the game's managers and never looks at the
/// screen. It passes operations to the other half, which acts only through touches and the back key.
namespace autoplay {

// At home
struct GoHome {};  // also confirms a goal that is reached
struct SweepFloor {};
struct SendDog {};
struct ThrowBone {};
struct GreetMole {};
struct MeetAssistant {};  // the guild's assistant keeps traders away until then
struct TradeForDia {
    bool withTickets;
};
struct TakeReward {
    const AchievementData* achievement;
};

// Hunts, traps and the hunter exams
struct Hunt {
    int place;
    bool withChase;
};
struct DrinkRedcow {};
struct CheckTrap {};
struct SetTrap {
    int id;
};
struct TakeHunterExam {
    const Arena* exam;
};

// Dishes, orders and the chef exams
struct Cook {
    const Stove* stove;
    const Foods* dish;
};
struct Collect {
    const Stove* stove;
};
struct BuyStove {
    const Stove* stove;
};
struct ReceiveOrder {};
struct Serve {
    int type;  // a MissionManager::MissionType
};
struct Sell {
    StorehouseManager::Stack stack;
};
struct BuyTray {};
struct TakeChefExam {
    const CookingArena* exam;
};

// In the shop
struct Buy {
    const ShopContent* goods;
};

using Operation = std::variant<GoHome, SweepFloor, SendDog, ThrowBone, GreetMole, MeetAssistant, TradeForDia,
                               TakeReward, Hunt, DrinkRedcow, CheckTrap, SetTrap, TakeHunterExam, Cook,
                               Collect, BuyStove, ReceiveOrder, Serve, Sell, BuyTray, TakeChefExam, Buy>;

}  // namespace autoplay
}  // namespace dov
