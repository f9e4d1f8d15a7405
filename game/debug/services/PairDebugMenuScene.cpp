/*
 * Builds a list whose rows open the pairing scene or change the guild's data, some with a message
 * as third entry. The gift rows don't touch the interval but move the time of the last gifts into
 * the past.
 */
#include "game/debug/services/PairDebugMenuScene.h"

#include "game/core/TimeData.h"
#include "game/debug/services/PairDebugScene.h"
#include "game/guild/HunterGuildManager.h"

namespace dov {

bool PairDebugMenuScene::init() {
    // Returns an action, so the clock is read at the tap. With `bonusInterval - 10`, ten seconds
    // of the interval remain.
    const auto lastGiftsCame = [](int secondsAgo) {
        return
            [secondsAgo] { TimeData::getInstance()->setLastHunterGuildBonusGet(debug::now() - secondsAgo); };
    };
    const DebugRows list{
        {"ペアテスト画面", debug::opens<PairDebugScene>()},
        {"おすそ分けまであと10秒", lastGiftsCame(HunterGuildManager::bonusInterval - 10),
         "残り10病に設定しました"},
        {"おすそ分け有効化", lastGiftsCame(86400), "有効化しました"},
        {"ローカルの友達データクリア", [] { HunterGuildManager::getInstance()->deleteAllFriend(); },
         "ローカルの友達データをクリアしました"},
        {"CPUのデータ修正", [] { HunterGuildManager::getInstance()->updateUserDataDebug(); }, "hoge"},
    };
    return DebugListScene::init(list, indexed);
}

}  // namespace dov
