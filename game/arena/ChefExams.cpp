/*
 * Runs the cooking exams, in which the player hands in dishes before a deadline. start draws a
 * stage and stores the challenge with its exam, stage and deadline, and the other methods load
 * that record again. pass takes the dishes, marks a first success and ends the challenge. Changes
 * are made in transactions, and reports wait until the commit.
 */
#include "game/arena/ChefExams.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

struct StageRow {
    int id = 0;
    std::vector<std::pair<int, int>> needFoods;
    void read(MasterColumns& columns) { columns("id", id)("need_foods", needFoods); }
};

}  // namespace

std::vector<CookingArena*> ChefExams::getAllResources() {
    const int progress = UserData::getInstance()->getLastUnlockedId();
    std::vector<CookingArena*> open = all();
    // An exam opens as soon as progress reaches its level: with progress 5, level 5 stays and
    // level 6 goes.
    std::erase_if(open, [=](const CookingArena* exam) { return exam->getUnlockLevel() > progress; });
    return open;
}

// Searches only the open exams, so a locked one gives null just like an unknown id.
CookingArena* ChefExams::getArena(int id) {
    for (CookingArena* const exam : getAllResources())
        if (exam->getId() == id) return exam;
    return nullptr;
}

int ChefExams::getNextRankId() {
    const std::vector<CookingArena*> open = getAllResources();
    // The number of open exams is the upper limit and the result when all are cleared. With the
    // ids 1, 2 and 3 and only 1 cleared, the result is 2.
    int next = static_cast<int>(open.size());
    for (const CookingArena* const exam : open)
        if (!exam->isCleared()) next = std::min(next, exam->getId());
    return next;
}

std::vector<ChefExams::Stuff> ChefExams::getStuffs(int stageId) const {
    std::vector<Stuff> stuffs;
    for (const StageRow& row : masterTable<StageRow>(stageTable)) {
        if (row.id != stageId) continue;
        for (const auto& [foodId, num] : row.needFoods) stuffs.push_back({foodId, num});
    }
    return stuffs;
}

bool ChefExams::checkIsReady(const std::vector<Stuff>& stuffs) {
    // An empty list counts as ready, and a dish that FoodManager doesn't know counts as missing.
    return std::ranges::all_of(stuffs, [](const Stuff& stuff) {
        const Foods* const dish = FoodManager::getInstance()->getFood(stuff.foodId);
        return dish && dish->getOwnNum() >= stuff.num;
    });
}

// Looks for a stage that differs from the previous one and that the player can't already fulfil.
// Each rejected stage leaves the list, so the loop ends. If all are rejected, the last one drawn
// is used, and an exam without stages gives 0.
int ChefExams::getStageIdRandomly(int arenaId) {
    const CookingArena* const exam = getArena(arenaId);
    std::vector<int> left = exam ? exam->getStageIds() : std::vector<int>{};
    const int previous = load().stageId;
    int drawn = 0;
    while (!left.empty()) {
        const auto place = left.begin() + RandManager::getInstance()->generate(0, 1000) % std::ssize(left);
        drawn = *place;
        if (drawn != previous && !checkIsReady(getStuffs(drawn))) break;
        left.erase(place);
    }
    return drawn;
}

bool ChefExams::start(int arenaId) {
    CookingArena* const exam = getArena(arenaId);
    if (!exam) return false;
    return transaction([&] {
        if (exam->isNew()) exam->setIsNewOff();
        // The stage is drawn before store replaces the record, so the draw still sees the previous
        // stage.
        store({arenaId, getStageIdRandomly(arenaId), gameTime() + exam->getLimitSec()});
        afterCommit([this, arenaId] { report("start", arenaId); });
    });
}

CookingArena* ChefExams::getCurrentArena() {
    return getCurrentStuffs().empty() ? nullptr : getArena(load().arenaId);
}

int64_t ChefExams::getLeftTime() const { return load().deadline - gameTime(); }

bool ChefExams::changeLeftTime(int seconds) {
    return transaction([&] {
        Challenge challenge = load();
        // Counts from now and not from the old deadline, so 60 leaves exactly a minute.
        challenge.deadline = gameTime() + seconds;
        store(challenge);
    });
}

ChefExams::Pass ChefExams::pass() {
    bool isFirst = false;
    const bool isStored = transaction([&] {
        CookingArena* const exam = getCurrentArena();
        if (!exam || !isReady()) return false;
        // Must be read before clear changes it, because the result depends on it after the
        // transaction.
        isFirst = !exam->isCleared();
        if (isFirst) {
            if (!exam->clear()) return false;
            afterCommit([this, exam] { report("clear", exam->getId()); });
        }
        reduceCurrentStuffs();
        return finishChallenge();
    });
    if (!isStored) return Pass::refused;
    return isFirst ? Pass::first : Pass::repeated;
}

void ChefExams::reduceCurrentStuffs() const {
    for (const Stuff& stuff : getCurrentStuffs()) {
        Foods& dish = *FoodManager::getInstance()->getFood(stuff.foodId);
        dish.updateNum(dish.getOwnNum() - stuff.num);
    }
}

bool ChefExams::finishChallenge() {
    return transaction([this] {
        Challenge challenge = load();
        // Only the exam is reset. The stage id stays in the record, so the next draw can avoid it.
        challenge.arenaId = 0;
        store(challenge);
    });
}

}  // namespace dov
