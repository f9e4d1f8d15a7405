/*
 * Runs one chase and turns its end into a catch, a retry or a loss. `init` builds a `ChaseRun`
 * that reports back through callbacks, while pickup events add to `picked`. A catch goes through
 * `goal` and a cut-in to `successSelf`; a loss goes through `timeover` and the failure title to
 * `offerRetry`. In a pair hunt, `ownState` and `partnerState` record how far each player has come,
 * and the messages between the phones decide when the result may be shown.
 */
#include "game/chase/screens/HuntGameChaseScene.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/GATracker.h"
#include "game/app/SoundManager.h"
#include "game/chase/Events.h"
#include "game/chase/screens/ChaseObject.h"
#include "game/chase/screens/ChaseRun.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/DogGame.h"
#include "game/chase/screens/FailureTitle.h"
#include "game/chase/screens/HuntGameRetryPopup.h"
#include "game/chase/screens/HuntGameTutorialRetryPopup.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/HuntCutinLayer.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

std::string cellAsText(ChaseObjectBase::PositionInGrid cell) { return format("%d,%d", cell.x, cell.y); }

}  // namespace

ref<Scene> routes::chase(int place, int outcome, const ref<Stage>& stage) {
    const auto type = static_cast<HuntEventManager::HuntEventType>(outcome);
    return Scene::with<HuntGameChaseScene>(place, type, HuntEventManager::solo, stage, true);
}

HuntGameChaseScene::HuntGameChaseScene() { CrashlyticsUtils::logClassName(this); }

bool HuntGameChaseScene::init(int place, HuntEventManager::HuntEventType outcome,
                              HuntEventManager::HuntMemberType member, const ref<Stage>& field,
                              bool mayRetry) {
    const MapData* const mapData = MapManager::getInstance()->getMapData(place);
    // The field and the map data are checked before the base is set up, since both are
    // dereferenced below.
    if (!field || !mapData || !HuntGameBaseScene::init(place, outcome, member)) return false;
    SoundManager::playBGMMiniGame(false);
    stage = field;
    canRetry = mayRetry;
    picked.foodId = stage->getFoodId();
    targetId = HuntEventManager::getInstance()->getHuntTarget(place)->getId();
    if (outcome != HuntEventManager::wholeField) stage->modifyItemCell(isPairHunt());

    const ref<ChaseRun> made = ChaseRun::create(
        *stage, ChaseRun::Setup{targetId, mapData->getStageTypeId(), member, {picked.foodId}});
    if (!made) return false;
    addChild(chase = made);
    chase->onCaught = [this] { goal(); };
    chase->onTimeOver = [this] {
        // A pair hunt isn't lost when one player's time is over, because the partner can still
        // catch the animal for both.
        if (isPairHunt()) {
            sendTimeOver();
        } else {
            timeover();
        }
    };
    if (isPairHunt()) chase->onStep = [this] { sendPositionInGridToPair(); };
    on(events::pickupItem, [this] { ++picked.foodNum; });
    on(events::pickupDia, [this] { ++picked.dia; });
    return true;
}

void HuntGameChaseScene::prepareGame() {
    // The game starts at once if there is nothing to explain; otherwise the explanation's callback
    // starts it.
    if (!explainOnce(TutorialManager::chase, nullptr, [this] { startGame(); })) startGame();
}

void HuntGameChaseScene::startGame() {
    if (gameState != GameState::setUp) return;  // the partner has won meanwhile
    HuntGameBaseScene::startGame();
    chase->startGame();
}

void HuntGameChaseScene::report(const char* action) const {
    GATracker::trackEvent(GATracker::Category::huntMinigame, action, format("stage_%d", mapId), 1);
}

void HuntGameChaseScene::goal() {
    report("success");
    // Must be set before `payCatch`, which passes it on when it works out the reward.
    isWonBySelf = true;
    if (isPairHunt()) {
        ownState = PairState::finished;
        sendMessage("success", "ok");
    }
    // How much meat a pair gets depends on the partner's answer.
    const bool isDecided = !isPairHunt() || isPartnerGone;
    // If the save fails, the cut-in is skipped: `successSelf` reaches `payCatch` again, gets the
    // same failure and goes home.
    if (isDecided && !payCatch()) return successSelf();
    // The result waits for the end of the cut-in. A partner's message may show it earlier, and
    // then `successSelf` does nothing.
    const ref<HuntCutinLayer> cutin = HuntCutinLayer::create(targetId, [this] { successSelf(); });
    if (!cutin) return successSelf();
    addChild(cutin, 1);
    cutin->startAnimation();
}

void HuntGameChaseScene::timeover() {
    if (std::exchange(isLost, true)) return;
    report("failure");
    // Without a retry the loss is final, so the items are paid before the animation. With one they
    // are held back until the player gives up, and a retry starts counting anew.
    if (!isRetryPossible()) payPickedItems();
    chase->showEscape();
    FailureTitle::dropOn(*this, [this] { offerRetry(); });
}

bool HuntGameChaseScene::isRetryPossible() const {
    return !isPairHunt() && (canRetry || !TutorialManager::didFinishTutorial());
}

void HuntGameChaseScene::offerRetry() {
    if (!isRetryPossible()) return failed();
    // Passing true keeps the retry open in the next scene, whereas the paid one below passes
    // false.
    if (!TutorialManager::didFinishTutorial())
        return HuntGameTutorialRetryPopup::create()->show([this] { retry(true); });
    HuntGameRetryPopup::create()->showWithCallback([this](bool isPaid) {
        if (isPaid) {
            retry(false);
        } else {
            failed();
        }
    });
}

void HuntGameChaseScene::retry(bool mayRetryAgain) {
    // The new scene gets the same stage and starts with fresh states and pickups; nothing picked
    // up in the lost run has been paid.
    const ref<Scene> next =
        Scene::with<HuntGameChaseScene>(mapId, eventType, memberType, stage, mayRetryAgain);
    circleTo(next, 2.5f);
}

// Pair hunts. Messages come from another player's phone, so impossible ones are ignored.

void HuntGameChaseScene::sendPositionInGridToPair() {
    sendMessage("move", cellAsText(chase->getField().getChara()->getPositionInGrid()));
}

void HuntGameChaseScene::sendTimeOver() {
    ownState = PairState::timeOver;
    sendMessage("timeover", "ok");
    // The partner may have run out of time first, in which case no further message would end the
    // game here.
    endIfBothHaveLost();
}

void HuntGameChaseScene::sendRunaway(bool isRunningAway) {
    ownState = isRunningAway ? PairState::runningAway : PairState::none;
    sendMessage("runaway", isRunningAway ? "true" : "false");
}

void HuntGameChaseScene::receiveMessage(const std::string& key, const std::string& value) {
    // Confirmations count only after this player's own catch, so a stray one can't show a reward
    // for a chase still running.
    const bool hasCaught = ownState == PairState::finished;
    if (key == "move") {
        movePairChara(value);
    } else if (key == "success") {
        partnerDidSucceed();
    } else if (key == "success_conf_host" && hasCaught && memberType == HuntEventManager::pairGuest) {
        // Changed before `successPair`, which pays with this flag. The host, on getting the reply
        // `success_received`, shows its result with its own flag still true.
        isWonBySelf = false;  // if both players catch the animal, the catch counts as the host's
        successPair();
    } else if (key == "success_received" && hasCaught) {
        showSuccessEvent();
    } else if (key == "timeover") {
        partnerState = PairState::timeOver;
        endIfBothHaveLost();
    } else if (key == "runaway") {
        partnerState = value == "true" ? PairState::runningAway : PairState::none;
    }
}

/// Moves the partner's dog, but only to a cell of the next row.
void HuntGameChaseScene::movePairChara(const std::string& cell) {
    ChaseStageLayer& field = chase->getField();
    const int nextRow = field.getCharaPair()->getPositionInGrid().y + 1;
    // The text is compared with each cell of the next row instead of being parsed. From row 6,
    // "2,7" matches lane 2 if the road has it, while "2,9" or broken text matches nothing and is
    // dropped.
    for (int lane = 0; lane < field.getLineNum(); ++lane)
        if (cell == cellAsText({lane, nextRow})) field.movePairChara({lane, nextRow});
}

void HuntGameChaseScene::partnerDidSucceed() {
    // The partner's phone sends the catch before its last step, so that step is added here.
    const int steps = chase->getField().getCharaPair()->getPositionInGrid().y + 1;
    // The catch counts only if the partner's steps cover the distance. If a step gained 10 and the
    // distance were 200, row 19 would pass with 20 steps and row 18 would not.
    if (isLost || steps * ChaseRace::gainPerStep < stage->getDistancePairhunt()) return;
    partnerState = PairState::finished;
    // A player without a catch, even one whose time is over, wins through the partner here. If
    // both have caught the animal, only the host answers, so that the two phones don't both
    // confirm.
    if (ownState != PairState::finished) {
        chase->stop();
        successPair();
    } else if (memberType == HuntEventManager::pairHost) {
        sendMessage("success_conf_host", "ok");
    }
}

void HuntGameChaseScene::partnerDidLeave() {
    // The partner's answer can't come any more, so the catch is paid now, even if the cut-in is
    // still running. In that case the state isn't `waitingForPartner` yet, and `successSelf` shows
    // the result later.
    if (ownState == PairState::finished) payCatch();
    if (gameState == GameState::waitingForPartner) showSuccessEvent();
    endIfBothHaveLost();
}

void HuntGameChaseScene::endIfBothHaveLost() {
    const bool partnerIsOut = isPartnerGone || partnerState == PairState::timeOver;
    // Called after each event that can complete the condition: the own time-out, the partner's,
    // and the partner's leaving. `timeover` ignores repeats through `isLost`.
    if (gameState == GameState::playing && ownState == PairState::timeOver && partnerIsOut) timeover();
}

}  // namespace dov
