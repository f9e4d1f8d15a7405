/*
 * Lists rows that move the trader's times, open his talk or set his tutorial flag again, followed
 * by a divider and two rows that only show times.
 */
#include "game/debug/events/DiaExchangeDebugScene.h"

#include "game/event/DiaExchangeManager.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Routes.h"

namespace dov {

bool DiaExchangeDebugScene::init() {
    DiaExchangeManager* const trader = DiaExchangeManager::getInstance();
    // The two time texts are worked out here, once, so they show the times as they were when the
    // scene was built.
    const DebugRows list{
        {"出現", [trader] { trader->changeTimeForShowChara(); }, "出現状態にしました"},
        {"去っていく", [trader] { trader->changeTimeForCharaDisappear(); }, "去っていく状態にしました"},
        {"リセット", [trader] { trader->resetTime(); }, "出現時間等の設定をリセットしました"},
        {"会話", debug::leadsTo(routes::diaTraderStory)},
        {"初回会話フラグリセット",
         [] { TutorialManager::setUnlockTutorial(TutorialManager::diaExchange, true); },
         "初回会話フラグリセットしました"},
        {"----"},
        {"次の出現まで " + debug::timeUntil(trader->getNextAppearTime())},
        {"去って行くまで " + debug::timeUntil(trader->getDisappearTime())},
    };
    return DebugListScene::init(list, indexed);
}

}  // namespace dov
