/*
 * Chooses what a hunt leads to and pays for it. `goHunt` spends the point and stores the outcome's
 * counters in one transaction; the caller then passes the outcome to the matching reward method.
 * Fixed rules for the tutorial, the rare visitor and meat come before the weighted draw. Each
 * reward method fills in a HuntRewardData and changes the player's stock inside a transaction,
 * returning null if that fails. Transactions nest, so a chase can pay its catch and its picked-up
 * items together.
 */
#include "game/hunt/HuntEventManager.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"
#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/MapManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {
namespace {

// `id` must be a place that MapManager knows, since the result is dereferenced directly.
const MapData& placeOf(int id) { return *MapManager::getInstance()->getMapData(id); }

/// The weight of an ordinary animal in the random choice. Better tools raise it.
int huntingFreq(const MapData& place, const HuntItem& tool) {
    return place.getHuntingEventFreq() + tool.getBonusFreq();
}

// Fills in only the item and the base number. Callers add the bonuses and do the paying.
ref<HuntRewardData> rewardOf(const Foods& food, int num) {
    ref<HuntRewardData> reward = HuntRewardData::create();
    reward->setItemId(food.getId());
    reward->setName(food.getName());
    reward->setBaseNum(num);
    return reward;
}

}  // namespace

// Ordinary and big hunts read the same file: BigHuntingEvent takes the same columns plus the
// bonus, so one event id finds both.
HuntEventManager::HuntEventManager()
    : huntingEvents("hunting_events.json"),
      bigHuntingEvents("hunting_events.json"),
      vegetableEvents("vegetable_events.json"),
      rareEvents("rare_hunt_events.json") {}

std::optional<HuntEventManager::HuntEventType> HuntEventManager::goHunt(int place) {
    HuntEventType type = hunting;
    const bool isStored = transaction([&] {
        UserData& player = *UserData::getInstance();
        // The point is spent before anything is decided, so a player without one moves no hunt
        // counter and finishes no tutorial step.
        if (!player.useHuntPoint()) return false;
        type = getHuntEventRandomly(place);
        player.updateHomeId(place);
        // The map page changes only after the commit, so a failed save doesn't move the map to a
        // place where no hunt took place.
        afterCommit([=] { MapManager::getInstance()->setCurrentMapPageByMapId(place); });
        return true;
    });
    return isStored ? std::optional(type) : std::nullopt;
}

// The rules are tried in order, and the first that applies wins: unfinished tutorial, first free
// hunt, first rare visitor, long wait for the visitor, long wait for meat, and last the draw. The
// early returns leave the count of hunts without meat as it is.
HuntEventManager::HuntEventType HuntEventManager::getHuntEventRandomly(int place) {
    constexpr int huntsUntilVisitor = 18;
    constexpr int mostWithoutMeat = 2;
    UserData& player = *UserData::getInstance();
    if (!TutorialManager::didFinishTutorial()) return hunting;
    if (TutorialManager::shouldShowTutorial(TutorialManager::firstFreeHunt)) {
        TutorialManager::finishTutorial(TutorialManager::firstFreeHunt);
        return hunting;
    }
    const bool isVisitorKnown = didGetRareEventItem(place);
    // When called from `goHunt`, the point for this hunt is already spent, so 1 means that one
    // more hunt remains after this one.
    if (TutorialManager::shouldShowTutorial(TutorialManager::firstRareEvent) && player.getHuntPoint() == 1 &&
        !isVisitorKnown) {
        TutorialManager::finishTutorial(TutorialManager::firstRareEvent);
        return rareEvent;
    }
    HuntItem& tool = *getHuntTarget(place)->getHuntItem();
    // The count goes up even if the visitor is known, because the left side is evaluated first.
    // From a count of 18 on, the visitor comes on each hunt that gets this far, until the player
    // has the recipe.
    if (tool.increamentHuntCount() >= huntsUntilVisitor && !isVisitorKnown) return rareEvent;

    const int withoutMeat = player.getHuntVegetableCount();
    HuntEventType type = hunting;
    // With two hunts in a row without meat, the draw is skipped and `hunting` stands. Counts of 0
    // and 1 still draw, so the third hunt brings meat at the latest, unless an earlier rule sends
    // the visitor.
    if (withoutMeat < mostWithoutMeat) type = drawEvent(placeOf(place), tool, isVisitorKnown);
    // A rare visitor that was drawn counts as a hunt without meat, just like the vegetables.
    player.setHuntVegetableCount(type == hunting || type == bigHunting ? 0 : withoutMeat + 1);
    return type;
}

// Picks one outcome with a chance in proportion to its weight. The tool's bonus raises only the
// ordinary hunt, and the visitor's weight depends on whether its recipe is already owned.
HuntEventManager::HuntEventType HuntEventManager::drawEvent(const MapData& place, const HuntItem& tool,
                                                            bool isVisitorKnown) {
    const std::pair<HuntEventType, int> chances[] = {
        {hunting, huntingFreq(place, tool)},
        {bigHunting, place.getBigHuntingEventFreq()},
        {rareEvent, isVisitorKnown ? place.getRareEventFreqAfter() : place.getRareEventFreq()},
        {vegetable1, place.getVegetableEventFreq(1)},
        {vegetable2, place.getVegetableEventFreq(2)},
        {vegetable3, place.getVegetableEventFreq(3)},
    };
    int sum = 0;
    for (const auto& [type, freq] : chances) sum += freq;
    // Subtracting the weights in turn finds the range that holds the draw. With weights 60, 10, 5,
    // 10, 10 and 5, a draw of 67 leaves 7 and then -3, which is `bigHunting`; a draw of 60 leaves
    // 0 and is still `hunting`. As the draw starts at 1, a weight of 0 is not chosen.
    int left = RandManager::getInstance()->generate(1, sum);
    for (const auto& [type, freq] : chances) {
        left -= freq;
        if (left <= 0) return type;
    }
    return hunting;
}

// A pair hunt always brings meat, and its draw touches no counters. With weights 60 and 10, draws
// from 61 to 70 are big.
HuntEventManager::HuntEventType HuntEventManager::getHuntEventRandomlyForPairHunt(int place) {
    const int ordinary = huntingFreq(placeOf(place), *getHuntTarget(place)->getHuntItem());
    const int all = ordinary + placeOf(place).getBigHuntingEventFreq();
    return RandManager::getInstance()->generate(1, all) > ordinary ? bigHunting : hunting;
}

float HuntEventManager::getHuntEventPer(int place) {
    const MapData& data = placeOf(place);
    const int withMeat = data.getHuntingEventFreq() + data.getBigHuntingEventFreq();
    int all = withMeat + data.getRareEventFreq();
    for (const int number : {1, 2, 3}) all += data.getVegetableEventFreq(number);
    const int bonus = getHuntTarget(place)->getHuntItem()->getBonusFreq();
    // The tool's bonus is added as percentage points after the division: meat weights of 70 out of
    // 100 and a bonus of 5 show 75.
    return static_cast<float>(withMeat) * 100 / static_cast<float>(all) + static_cast<float>(bonus);
}

// The animal is found through the place's hunting event, so both the event and its target must
// exist.
HuntTarget* HuntEventManager::getHuntTarget(int place) {
    return HuntTargetManager::getInstance()->getHuntTarget(getHuntingEvent(place)->getHuntTargetId());
}

HuntingEvent* HuntEventManager::getHuntingEvent(int place) {
    return huntingEvents.find(placeOf(place).getHuntingEventId());
}

BigHuntingEvent* HuntEventManager::getBigHuntingEvent(int place) {
    return bigHuntingEvents.find(placeOf(place).getHuntingEventId());
}

VegetableEvent* HuntEventManager::getVegetableEvent(int place, HuntEventType type) {
    if (type < vegetable1 || type > vegetable3) return nullptr;
    // The enum value doubles as the event's number: `vegetable1` to `vegetable3` are 1 to 3.
    // Reordering HuntEventType would break this lookup.
    return vegetableEvents.find(placeOf(place).getVegetableEventId(type));
}

std::vector<Foods*> HuntEventManager::getVegetableEventFoods(int place) {
    std::vector<Foods*> foods;
    for (const HuntEventType type : {vegetable1, vegetable2, vegetable3})
        foods.push_back(getVegetableEvent(place, type)->getFood());
    return foods;
}

RareHuntEvent* HuntEventManager::getRareEvent(int place) {
    return rareEvents.find(placeOf(place).getRareEventId());
}

const Recipe* HuntEventManager::getRareEventRecipe(int place) {
    return RecipeManager::getInstance()->getRecipe(getRareEvent(place)->getRecipeId());
}

bool HuntEventManager::didGetRareEventItem(int place) {
    return RecipeManager::getInstance()->hasRecipe(getRareEvent(place)->getRecipeId());
}

int HuntEventManager::getRareEventTextDataId(int place) {
    const RareHuntEvent& event = *getRareEvent(place);
    // Ask for the talk before paying the visitor's gift; once the recipe is owned, this returns
    // the id for later visits.
    return didGetRareEventItem(place) ? event.getTextDataId() : event.getTextDataIdFirst();
}

// All parts of the reward are set before the transaction, because `getAllNum` is read there to
// raise the stock.
ref<HuntRewardData> HuntEventManager::getRewardHunting(int place, HuntEventType type, bool didWinChase,
                                                       HuntMemberType member) {
    const HuntingEvent& event = *getHuntingEvent(place);
    const HuntTarget& target = *getHuntTarget(place);
    CostumeManager& costumes = *CostumeManager::getInstance();
    const bool isBig = type == bigHunting;
    const int base = event.getNormalNum();
    // A hunt counts as quick whenever no chase was won, which includes a lost chase.
    const bool isQuick = !didWinChase && costumes.hasBonus(CostumeManager::quickHunt);

    ref<HuntRewardData> reward = rewardOf(*event.getFood(), base);
    reward->setTargetId(target.getId());
    reward->setIsBigHunt(isBig);
    // The weight is drawn once and kept in the reward, so the record saves the same value that is
    // displayed.
    reward->setWeight(isBig ? target.getBigWeightRandomly() : target.getNormalWeightRandomly());
    reward->setBigBonus(isBig ? getBigHuntingEvent(place)->getBonusNum() : 0);
    reward->setHuntItemBonus(target.getHuntItem()->getBonusNum());
    reward->setSuccessNum(didWinChase ? base : 0);
    reward->setCostumeBonusForQuickHunt(isQuick ? base : 0);
    // A quick hunt that gets its own costume bonus also gets the one for slow hunts.
    if ((didWinChase || isQuick) && costumes.hasBonus(CostumeManager::slowHunt))
        reward->setCostumeBonusForSlowHunt(base);
    // With a base of 3 and both costume bonuses, a pair that won its chase gets success 3, quick
    // 0, slow 3 and pair 4. Without a won chase it gets 0, 3, 3 and 3.
    if (member != solo) reward->setPairHuntBonus(base + (didWinChase ? 1 : 0));

    const bool isStored = transaction([&] {
        event.getFood()->increaseNum(reward->getAllNum());
        // The first catch of an animal also brings its recipe. This check must come before the
        // record is incremented, or the count would never be 0 here.
        if (HuntRecord::getHuntRecordCount(target.getId()) == 0) {
            reward->setRewardRecipeId(target.getRewardRecipeId());
            RecipeManager::getInstance()->buyRecipe(target.getRewardRecipeId());
        }
        HuntRecord::incrementHuntRecord(target.getId());
        HuntRecord::saveWeight(target.getId(), reward->getWeight());
        if (isBig) HuntRecord::saveBigTargetFlag(target.getId());
        if (TutorialManager::shouldShowTutorial(TutorialManager::kindsOfHunt))
            TutorialManager::finishTutorial(TutorialManager::kindsOfHunt);
    });
    return isStored ? reward : nullptr;
}

ref<HuntRewardData> HuntEventManager::getRewardChase(int place, HuntEventType type, bool didWinChase,
                                                     HuntMemberType member, const PickedItems& picked) {
    ref<HuntRewardData> reward;
    // The outer transaction ties both payments together: if the items can't be stored, the catch
    // isn't kept either. `reward` may be set by then, so the result depends on `isStored`.
    const bool isStored = transaction([&] {
        reward = getRewardHunting(place, type, didWinChase, member);
        return reward && setAndAcquirePickedItemData(picked.foodNum, picked.foodId, picked.dia);
    });
    return isStored ? reward : nullptr;
}

ref<HuntRewardData> HuntEventManager::getRewardVegetable(const VegetableEvent& event) {
    const int bonus = CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::moreVegetables);
    ref<HuntRewardData> reward = rewardOf(*event.getFood(), event.getFoodNum());
    // The bonus is a percentage: 50 on 3 foods gives (150 + 99) / 100 = 2, and a bonus of 0 gives
    // 0.
    reward->setCostumeBonusForVege((bonus * event.getFoodNum() + 99) / 100);  // rounded up
    const bool isStored = transaction([&] { event.getFood()->increaseNum(reward->getAllNum()); });
    return isStored ? reward : nullptr;
}

ref<HuntRewardData> HuntEventManager::getRewardRareEvent(int place) {
    const RareHuntEvent& event = *getRareEvent(place);
    ref<HuntRewardData> reward;
    const bool isStored = transaction([&] {
        // Owning the recipe turns the gift into food. This is checked before `buyRecipe` below,
        // which would change the answer.
        if (didGetRareEventItem(place)) {
            reward = rewardOf(*event.getFood(), event.getFoodNum());
            event.getFood()->increaseNum(event.getFoodNum());
            return true;
        }
        reward = HuntRewardData::create();
        reward->setItemId(event.getRecipeId());
        reward->setName(getRareEventRecipe(place)->getName());
        // The visitor may also have come by the draw or the long wait. Finishing the step here
        // keeps it from staying open after the first gift.
        if (TutorialManager::shouldShowTutorial(TutorialManager::firstRareEvent))
            TutorialManager::finishTutorial(TutorialManager::firstRareEvent);
        return RecipeManager::getInstance()->buyRecipe(event.getRecipeId());
    });
    return isStored ? reward : nullptr;
}

// This is more than a query: each call below the limit raises the stored count of vegetable gifts,
// so call it once per gift.
bool HuntEventManager::checkCanShowRedcowEvent(int place) {
    constexpr int mostRedcows = 99;
    constexpr int sure = 2;
    constexpr int everyTime = 100;
    UserData& player = *UserData::getInstance();
    // At the limit the count stays unchanged, so gifts received meanwhile don't use up the sure
    // second one.
    if (player.getRedcow() >= mostRedcows) return false;
    const int count = player.increaseVegeCountForRedcow();
    // A count of 1 returns false and 2 returns true; from 3 on the draw decides.
    if (count <= sure) return count == sure;
    return RandManager::getInstance()->generate(0, everyTime) < placeOf(place).getRedcowEventFreq();
}

bool HuntEventManager::getRewardRedcow(int place) {
    bool isGiven = false;
    // The lambda returns no verdict, so the raised count is stored even when no redcow is given.
    // `isGiven` tells the two cases apart.
    const bool isStored = transaction([&] {
        isGiven = checkCanShowRedcowEvent(place);
        if (isGiven) UserData::getInstance()->increaseRedcow(1, false);
    });
    return isStored && isGiven;
}

bool HuntEventManager::setAndAcquirePickedItemData(int foodNum, int foodId, int dia) {
    // With nothing picked up, this succeeds without a transaction, and `foodId` is not looked up.
    if (foodNum == 0 && dia == 0) return true;
    return transaction([&] {
        std::string text = LocalizedString("hunt_event_manager_pickeditem_start", "ハントの途中で\n");
        if (foodNum != 0) {
            Foods& food = *FoodManager::getInstance()->getFood(foodId);
            food.increaseNum(foodNum);
            text += format(LocalizedString("hunt_event_manager_pickeditem_num", "%s%d個\n"), food.getName(),
                           foodNum);
        }
        if (dia != 0) {
            UserData::getInstance()->increaseDia(dia, true);
            text += format(LocalizedString("hunt_event_manager_pickeditem_dia", "ダイヤ%d個\n"), dia);
        }
        text += LocalizedString("hunt_event_manager_pickeditem_end", "をゲットした！");
        // The message is kept only after the commit, so the player isn't told of items that
        // weren't paid. `text` is captured by value because the callback can run after this scope
        // has ended.
        afterCommit([this, text] { pickedItems = text; });
    });
}

void HuntEventManager::showPickedItemGetAlert(const std::function<void()>& goOn) {
    // Without a message, `goOn` runs at once, so the caller's flow continues either way.
    if (pickedItems.empty()) return goOn();
    // The exchange empties `pickedItems` as it hands over the text, so the message appears once.
    tellPlayer(LocalizedString("hunt_event_manager_pickeditem_title", "拾ったアイテム"),
               std::exchange(pickedItems, {}), goOn);
}

}  // namespace dov
