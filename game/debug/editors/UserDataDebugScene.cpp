/*
 * Describes each editable player value as a label, a getter, a setter and either a range or a list
 * of steps, and makes a cell from each description. To add a value, add an entry to the table;
 * only the rank needs a setter of its own.
 */
#include "game/debug/editors/UserDataDebugScene.h"

#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/debug/editors/UserDataDebugCell.h"

namespace dov {

bool UserDataDebugScene::init() {
    const std::vector<int> bigSteps{100, 1000, 10000, 100000};
    const int lastRank = OtherParameter::getInstance()->getStopLevel();
    using U = UserData;
    // An entry with steps leaves its range empty, since the cell reads the range only when it
    // builds a stepper.
    const UserDataType values[] = {
        {"コイン", &U::getCoin, &U::changeCoinNum, {}, bigSteps},
        {"ダイヤ", &U::getDiamond, &U::changeDiaNum, {}, {10, 100, 1000}},
        {"チケット", &U::getTicket, &U::changeTicketNum, {0, 9999999}},
        {"Redcow", &U::getRedcow, &U::changeRedcowNum, {0, U::maxRedcow}},
        {"ハントポイント", &U::getHuntPoint, &U::setHuntPoint, {0, U::maxHuntPoint}},
        {"ランク", &U::getRank, stepRank, {1, lastRank}},
        {"経験値", &U::getExp, &U::changeExp, {}, bigSteps},
        {"経験値(レベルストップ後)", &U::getExpForLevelStop, &U::changeExpForLevelStop, {}, bigSteps},
        {"煮料理スロット数レベル", &U::getCookingSlot1Level, &U::setCookingSlot1Level, {0, 4}},
        {"焼き料理スロット数レベル", &U::getCookingSlot2Level, &U::setCookingSlot2Level, {0, 4}},
        {"加工料理スロット数レベル", &U::getCookingSlot3Level, &U::setCookingSlot3Level, {0, 4}},
        {"その他料理スロット数レベル", &U::getCookingSlot4Level, &U::setCookingSlot4Level, {0, 4}},
        {"食料庫スロット数レベル", &U::getServeSlotLevel, &U::setServeSlotLevel, {0, 5}},
    };
    // The value is captured by copy because the table is local to init, while cells are made from
    // the row's lambda.
    return DebugListScene::init(rowsOf(values, [](const UserDataType& value) {
        return DebugRow{.cell = [value] { return UserDataDebugCell::create(value); }};
    }));
}

// Moves the rank by one, whatever the distance to `towards`, and sets matching experience. From 5
// towards 6 it ranks up and sets getNeedExp(5); from 5 towards 4 it ranks down and sets
// getNeedExp(4) - 1. An equal `towards` also ranks down.
void UserDataDebugScene::stepRank(UserData& player, int towards) {
    const int rank = player.getRank();
    // Rank and experience belong together, so both are changed in one transaction.
    transaction([&] {
        if (rank < towards) {
            player.rankUp();
            player.changeExp(UserData::getNeedExp(rank));
        } else {
            player.rankDown();
            player.changeExp(UserData::getNeedExp(rank - 1) - 1);
        }
    });
}

}  // namespace dov
