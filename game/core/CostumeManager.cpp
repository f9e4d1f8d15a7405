/*
 * Answers questions about the costumes and changes what chef and dog wear. Nearly all lookups go
 * through `select`, which hides costumes the player hasn't reached yet. Changing clothes takes two
 * steps: `setNextCostume` remembers a choice in memory, and `changeCostume` saves it. The end of
 * the file handles the refund of costumes sold as shop goods.
 */
#include "game/core/CostumeManager.h"

#include "engine/io/Settings.h"
#include "game/core/UserData.h"
#include "game/shop/ShopCostumeManager.h"
#include "game/shop/ShopManager.h"

namespace dov {
namespace {

int pictureOf(int costumeId) {
    constexpr int pictures = 7;
    // Anything outside 1 to 7 falls back to 1, so an unset or odd number in the save still names
    // an existing picture: 0 and 8 give 1, 7 stays 7.
    return costumeId < 1 || costumeId > pictures ? 1 : costumeId;
}

}  // namespace

CostumeManager::CostumeManager() : costumes("costume_list.json") {}

template <class Condition>
std::vector<Costume*> CostumeManager::select(Condition condition) {
    const int reached = UserData::getInstance()->getLastUnlockedId();
    std::vector<Costume*> found = costumes.all();
    // Removes what is locked or unwanted. With 5 reached, a costume of level 5 stays and one of
    // level 6 goes.
    std::erase_if(found, [&](const Costume* c) { return c->getUnlockLevel() > reached || !condition(*c); });
    return found;
}

std::vector<Costume*> CostumeManager::getAllResources() {
    return select([](const Costume&) { return true; });
}

std::vector<Costume*> CostumeManager::getOwned(int type) {
    return select([type](const Costume& c) { return c.getCostumeType() == type && c.isOwn(); });
}

// Null for a costume that exists but is still locked, so callers must check.
Costume* CostumeManager::getCostume(int id) {
    const auto found = select([id](const Costume& c) { return c.getId() == id; });
    return found.empty() ? nullptr : found[0];
}

// The type is needed because chef and dog costumes use the same numbers.
Costume* CostumeManager::getCostume(int type, int costumeId) {
    const auto found =
        select([=](const Costume& c) { return c.getCostumeType() == type && c.getCostumeId() == costumeId; });
    return found.empty() ? nullptr : found[0];
}

// Unlike `getCostume`, this ignores the unlock level.
Costume* CostumeManager::getAnyCostume(int id) { return costumes.find(id); }

int CostumeManager::getCurrentCostumeIdForChef() const {
    return pictureOf(UserData::getInstance()->getCurrentCostumeIdForChef());
}

int CostumeManager::getCurrentCostumeIdForDog() const {
    return pictureOf(UserData::getInstance()->getCurrentCostumeIdForDog());
}

// The costume must not be null. Nothing is saved yet, and a second choice for the same wearer
// replaces the first.
void CostumeManager::setNextCostume(const Costume* costume) {
    (costume->getCostumeType() == chef ? nextForChef : nextForDog) = costume->getCostumeId();
}

bool CostumeManager::changeCostume() {
    const bool isDone = transaction([this] {
        UserData& player = *UserData::getInstance();
        // A wearer without a new choice keeps the present costume.
        if (isSetNextCostumeIdForChef()) player.setCurrentCostumeIdForChef(nextForChef);
        if (isSetNextCostumeIdForDog()) player.setCurrentCostumeIdForDog(nextForDog);
    });
    // The choices are dropped only after a successful save; otherwise they stay and the change can
    // be tried again.
    if (isDone) nextForChef = nextForDog = 0;
    return isDone;
}

std::vector<Costume*> CostumeManager::getHelping(int bonusType) {
    return select([=](const Costume& c) { return c.getCostumeBonus().type == bonusType && c.isOwn(); });
}

// Bonuses of one type add up: two owned costumes with 5 and 10 give 15, and none gives 0.
int CostumeManager::getCurrentBonusNum(int type) {
    int sum = 0;
    for (const Costume* costume : getHelping(type)) sum += costume->getCostumeBonus().num;
    return sum;
}

bool CostumeManager::hasBonus(int type) { return !getHelping(type).empty(); }

bool CostumeManager::isCostumeFunctionUnlocked() const {
    return UserData::getInstance()->getMainMissionId() > 2;
}

void CostumeManager::unlockCostume() {
    // Waits for the commit, so that the shop doesn't announce a costume whose unlocking wasn't
    // saved.
    afterCommit([] {
        ShopManager::setNewItemFlag(ShopTypeCostume, true);
        settings().set("ShopNewFlagCostumeForToggleButton", true);
        settings().flush();
    });
}

bool CostumeManager::shouldShouRefundPopup() const {
    return UserData::getInstance()->getCostumeRefundFlag() == 1;
}

int CostumeManager::getRefundDiaNum() {
    int dia = 0;
    for (const int id : {11, 12}) {
        // Goods that aren't found or aren't at their top level add nothing; prices of 30 and 50
        // with both at the top give 80.
        const ShopCostume* goods = ShopCostumeManager::getShopCostumeByContentId(id);
        if (goods && goods->isMaxLevel()) dia += goods->getPrice();
    }
    return dia;
}

bool CostumeManager::refund() {
    return transaction([this] {
        // Checked inside the transaction that also pays the dia and clears the flag, so a second
        // call finds 0 and pays nothing.
        if (!shouldShouRefundPopup()) return false;
        UserData::getInstance()->increaseDia(getRefundDiaNum(), true);
        return UserData::getInstance()->setCostumeRefundFlag(0);
    });
}

}  // namespace dov
