/*
 * Lists a row that enables the login bonus, followed by one row for each bonus that sets the
 * stored count to match its day.
 */
#include "game/debug/progress/LoginBonusDebugScene.h"

#include "game/core/UserData.h"
#include "game/home/LoginBonusManager.h"

namespace dov {

bool LoginBonusDebugScene::init() {
    DebugRows list{
        {"ログインボーナスオン", LoginBonusManager::enableForDebug, "ログインボーナスをオンにしました"}};
    for (const LoginBonusManager::LoginBonus& bonus : LoginBonusManager::getLoginBonusArray()) {
        // The count holds the days already taken, so choosing day 3 stores 2.
        const auto choose = [taken = bonus.day - 1] { UserData::getInstance()->setLoginBonusCount(taken); };
        list.push_back({format("%d日目にする", bonus.day), choose, format("%d日目にしました", bonus.day)});
    }
    return DebugListScene::init(std::move(list), indexed);
}

}  // namespace dov
