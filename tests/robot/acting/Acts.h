#pragma once

#include "tests/robot/Operation.h"

namespace dov::autoplay {

// These functions perform an operation by touches, from any scene. Most throw screen::Stuck if the screen
// doesn't respond as expected, and check the result in the save.

// In AtHome.cpp
void perform(GoHome);
void perform(SweepFloor);
void perform(SendDog);
void perform(ThrowBone);
void perform(GreetMole);
void perform(MeetAssistant);
void perform(TradeForDia operation);
void perform(TakeReward operation);

// In Outdoors.cpp
void perform(Hunt operation);
void perform(DrinkRedcow);
void perform(CheckTrap);
void perform(SetTrap operation);
void perform(TakeHunterExam operation);

// In InTheRestaurant.cpp
void perform(Cook operation);
void perform(Collect operation);
void perform(BuyStove operation);
void perform(ReceiveOrder);
void perform(Serve operation);
void perform(Sell operation);
void perform(BuyTray);
void perform(TakeChefExam operation);

// In InTheShop.cpp
void perform(Buy operation);

}  // namespace dov::autoplay
