#pragma once

#include <vector>

#include "game/core/Foods.h"

namespace dov {

namespace debug {

void raiseRankToLast();
void askToResetData();
void giveFoods(const std::vector<Foods::Stuff>& foods);
void giveFoodsOfMainOrder();
void sendTestNotification();
/// Prints how long a thousand writes and reads take in the save, and in the settings.
void compareStorageSpeed();
void decodeFoods();
void giveOfEveryFood(int count);
void drawDogFinds();
void fillCollectionBook();
void stepAllCookware(bool isUp);
void catchEveryBigTarget();
void copyBackupId();

}  // namespace debug

}  // namespace dov
