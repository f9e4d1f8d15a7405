/*
 * Lists all hunt targets and opens the butchering scene for the tapped one. The reward is put
 * together by hand at the tap, with a fixed base number and the big hunt flag set, so no hunt has
 * to come first.
 */
#include "game/debug/hunting/SlaughterDebugScene.h"

#include "game/core/FoodManager.h"
#include "game/hunt/HuntRewardData.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

namespace {

void slaughter(const HuntTarget& target) {
    const ref<HuntRewardData> reward = HuntRewardData::create();
    reward->setIsBigHunt(true);
    reward->setBaseNum(8);
    reward->setTargetId(target.getId());
    // The target's food id serves twice, as the reward's item and as the key to its name.
    reward->setItemId(target.getFoodId());
    reward->setName(FoodManager::getInstance()->getFood(target.getFoodId())->getName());
    circleTo(routes::slaughter(reward), 2.5f);
}

}  // namespace

bool SlaughterDebugScene::init() {
    return DebugListScene::init(
        rowsOf(HuntTargetManager::getInstance()->getAllResources(), [](const HuntTarget* target) {
            return DebugRow{format("%d: %sの解体", target->getId(), target->getName()),
                            [target] { slaughter(*target); }};
        }));
}

}  // namespace dov
