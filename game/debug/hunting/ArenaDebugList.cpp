/*
 * Starts with an empty list and fills it when the server's answer arrives. A tap downloads the
 * stage into a local file, and `play` then reads it back from there and replaces the scene with
 * the chase.
 */
#include "game/debug/hunting/ArenaDebugList.h"

#include "game/chase/Stage.h"
#include "game/hunt/HuntEventManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {

bool ArenaDebugList::init() {
    if (!DebugListScene::init({})) return false;
    const Vec2 reloadAt = topLeft() + Vec2{visibleSize.width - 50, -20};
    kit::addItem(this, debug::textItem("reload", [this] { reload(); }), reloadAt)
        ->setAnchor(debug::fromRight);
    reload();
    return true;
}

void ArenaDebugList::reload() {
    // A failed request also ends here, with no entries, and so empties the list.
    StageManager::loadArenaListForDebug(whileAlive(this, [this](const std::vector<Entry>& entries) {
        setRows(rowsOf(entries, [this](const Entry& entry) {
            // The row keeps its own copy of the entry, as the downloaded list lasts only for this
            // callback.
            return DebugRow{format("stage %s", entry.id), [this, entry] { download(entry); }};
        }));
    }));
}

void ArenaDebugList::download(const Entry& entry) {
    showHUD();
    // Only a failure has to hide the HUD here, since success leaves the scene.
    StageManager::loadArenaDebugStage(entry.id, whileAlive(this, [entry] { play(entry); }),
                                      whileAlive(this, [this] { hideHUD(); }));
}

void ArenaDebugList::play(const Entry& entry) {
    const ref<Stage> stage = StageManager::getStageForDebug();
    stage->setLimitTime(entry.limitTime);
    stage->setTargetSpeed(entry.targetSpeed);
    stage->setDistance(entry.startDistance);
    director().replaceScene(routes::chase(1, HuntEventManager::hunting, stage));
}

}  // namespace dov
