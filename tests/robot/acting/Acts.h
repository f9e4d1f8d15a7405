#pragma once

#include "tests/robot/Deed.h"

namespace dov::autoplay {

// Each deed as touches, from whatever scene the last one has left. It throws screen::Stuck when the game does
// not go along, or when the save does not show the deed afterwards.

// AtHome.cpp
void perform(GoHome);
void perform(SweepFloor);
void perform(SendDog);
void perform(ThrowBone);
void perform(GreetMole);
void perform(MeetAssistant);
void perform(TradeForDia deed);
void perform(TakeReward deed);

// Outdoors.cpp
void perform(Hunt deed);
void perform(DrinkRedcow);
void perform(CheckTrap);
void perform(SetTrap deed);
void perform(TakeHunterExam deed);

// InTheRestaurant.cpp
void perform(Cook deed);
void perform(Collect deed);
void perform(BuyStove deed);
void perform(ReceiveOrder);
void perform(Serve deed);
void perform(Sell deed);
void perform(BuyTray);
void perform(TakeChefExam deed);

// InTheShop.cpp
void perform(Buy deed);

}  // namespace dov::autoplay
