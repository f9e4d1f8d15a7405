/*
 * Fills a debug list with two kinds of rows: four that set a status in IllegalManager and confirm
 * it in a message box, and three that replace the scene with story 1, 2 or 3 of the clock route.
 * The status rows share a lambda that derives the confirmation from the label.
 */
#include "game/debug/events/IllegalStatusDebugScene.h"

#include "game/event/IllegalManager.h"
#include "game/ui/Routes.h"

namespace dov {

bool IllegalStatusDebugScene::init() {
    const auto statusRow = [](const char* label, IllegalManager::Status status) {
        return DebugRow{label, [status] { IllegalManager::changeStatus(status); },
                        format("%sにしました", label)};
    };
    return DebugListScene::init({
        statusRow("初回の違反イベントステータスに変更", IllegalManager::firstTalkDue),
        statusRow("2回目の違反イベントステータスに変更", IllegalManager::secondTalkDue),
        statusRow("3回目の違反イベントステータスに変更", IllegalManager::thirdTalkDue),
        statusRow("違反後状態ステータスに変更", IllegalManager::marked),
        {"初回の違反イベントをみる", debug::leadsTo(routes::clockStory, 1)},
        {"二回目の違反イベントを見る", debug::leadsTo(routes::clockStory, 2)},
        {"三回目の違反イベントを見る", debug::leadsTo(routes::clockStory, 3)},
    });
}

}  // namespace dov
