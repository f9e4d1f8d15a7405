/*
 * Builds the collection book on demand from the managers that own the foods, tools, traps,
 * animals, junk items and sounds. unsortedNotes() turns one kind into plain Note values;
 * getResouces() sorts and numbers them, while the counts use them unsorted. New entries are marked
 * in two places: each entry with its owner, and the whole kind in the settings. Dismissing the
 * mark of an entry here does not touch that of its kind.
 */
#include "game/progress/NoteManager.h"

#include <algorithm>

#include "engine/io/Settings.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/home/JunkItemManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapManager.h"

namespace dov {
namespace {

/// Names of the settings that store whether a kind has new entries, indexed by NoteType.
constexpr const char* newFlags[] = {
    "",
    "NoteNewFlagFoods",
    "NoteNewFlagDishes",
    "NoteNewFlagHuntItems",
    "NoteNewFlagTraps",
    "NoteNewFlagTargets",
    "NoteNewFlagJunkItems",
    "NoteNewFlagSound",
};

// Guards the index into newFlags, as any int can be cast to NoteType: 0 and 8 are both refused.
bool isKind(NoteType type) { return type >= NoteTypeFoods && type <= NoteTypeSound; }

std::vector<Note> unsortedNotes(NoteType type) {
    std::vector<Note> notes;
    // The returned reference lets the caller fill in more fields, but only until the next add(),
    // when the vector may move its notes. noteIndex starts as the id and is replaced only where a
    // kind has an order of its own.
    const auto add = [&](int id, const std::string& name, const std::string& desc) -> Note& {
        Note& note = notes.emplace_back();
        note.noteType = type;
        note.id = note.noteIndex = id;
        note.name = name;
        note.desc = desc;
        return note;
    };
    const auto addOwned = [&](const auto& owned, int record, bool isUnlocked) -> Note& {
        Note& note = add(owned.getId(), owned.getName(), owned.getDesc());
        note.record = record;
        note.isUnlocked = isUnlocked;
        note.isNew = owned.isNewForNote();
        return note;
    };
    switch (type) {
        case NoteTypeFoods:
        case NoteTypeDishes:
            // Foods and dishes share one list; isDish() decides which of the two kinds an entry
            // belongs to.
            for (const Foods* food : FoodManager::getInstance()->getAllResources())
                if (food->isDish() == (type == NoteTypeDishes))
                    addOwned(*food, food->getCoinServe(), food->isUnlocked()).noteIndex =
                        food->getNoteIndex();
            break;
        case NoteTypeHuntItems:
            for (const HuntItem* item : HuntItemManager::getInstance()->getAllResources())
                addOwned(*item, HuntRecord::getHuntRecordCount(item->getTargetId()), item->isOwn());
            break;
        case NoteTypeTraps:
            for (const Trap* trap : TrapManager::getInstance()->getAllResources())
                addOwned(*trap, trap->getHuntCount(), trap->isOwn());
            break;
        case NoteTypeTargets:
            for (const HuntTarget* animal : HuntTargetManager::getInstance()->getAllResources()) {
                // The heaviest catch also tells whether the animal was ever caught: a weight of 0
                // leaves the entry locked.
                const int weight = HuntRecord::getMaxWeight(animal->getId());
                addOwned(*animal, weight, weight > 0).isBig = HuntRecord::didGetBigTarget(animal->getId());
            }
            break;
        case NoteTypeJunkItems:
            for (const JunkItem* item : JunkItemManager::getInstance()->getAllResources())
                addOwned(*item, item->getCurrentNum(), item->isOwn());
            break;
        // Every listed sound counts as unlocked, so the share of this kind is 100 as soon as there
        // is one.
        case NoteTypeSound:
            for (const auto& sound : SoundManager::getInstance()->getResourcesForNote())
                add(sound.id, sound.name, "").isUnlocked = true;
            break;
    }
    return notes;
}

template <class Owned>
void dismiss(Owned* owned) {
    if (owned) owned->dismissNewFlagForNote();
}

}  // namespace

void Note::dismissNewFlag() const {
    switch (noteType) {
        case NoteTypeFoods:
        case NoteTypeDishes:
            return dismiss(FoodManager::getInstance()->getFood(id));
        case NoteTypeHuntItems:
            return dismiss(HuntItemManager::getInstance()->getHuntItem(id));
        case NoteTypeTraps:
            return dismiss(TrapManager::getInstance()->getTrap(id));
        case NoteTypeTargets:
            // The mark of an animal is kept by the hunt record, so no object is looked up here.
            HuntRecord::dismissNewFlagForNote(id);
            return;
        case NoteTypeJunkItems:
            return dismiss(JunkItemManager::getInstance()->getJunkItem(id));
        case NoteTypeSound:
            return;  // single sounds are never marked as new
    }
}

std::vector<Note> NoteManager::getResouces(NoteType type) {
    std::vector<Note> notes = unsortedNotes(type);
    // Stable, so that entries with the same index keep their manager's order. getNote() needs this
    // for its choice of the last one to be predictable.
    std::stable_sort(notes.begin(), notes.end(),
                     [](const Note& a, const Note& b) { return a.noteIndex < b.noteIndex; });
    int number = 0;
    for (Note& note : notes) note.noteIndexForDisplay = ++number;
    return notes;
}

std::optional<Note> NoteManager::getNote(NoteType type, int noteIndex) {
    const std::vector<Note> notes = getResouces(type);
    // Searches from the back: with the indexes 1, 2, 2, 3, a search for 2 returns the third entry.
    const auto found = std::ranges::find(notes.rbegin(), notes.rend(), noteIndex, &Note::noteIndex);
    return found == notes.rend() ? std::nullopt : std::optional(*found);
}

int NoteManager::getUnlockCount(NoteType type) {
    const std::vector<Note> notes = unsortedNotes(type);
    return static_cast<int>(
        std::count_if(notes.begin(), notes.end(), [](const Note& note) { return note.isUnlocked; }));
}

int NoteManager::getUnlockPer(NoteType type) {
    const size_t all = unsortedNotes(type).size();
    // The check for an empty kind prevents a division by zero. Traps stay at 0 until they are
    // unlocked, even if the player has some.
    if (all == 0 || (type == NoteTypeTraps && !UnlockManager::isTrapUnlocked())) return 0;
    // The cast cuts off the fraction: 2 of 3 gives 66 and 199 of 200 gives 99, so an almost full
    // kind does not show 100.
    return static_cast<int>(static_cast<float>(getUnlockCount(type)) / static_cast<float>(all) * 100);
}

bool NoteManager::hasNewItem(NoteType type) { return isKind(type) && settings().getBool(newFlags[type]); }

void NoteManager::setNewFlag(NoteType type, bool isNew) {
    if (!isKind(type)) return;
    // Waits for the commit, so that a change that is rolled back leaves no mark. The values are
    // captured by copy because this can run after the function has returned.
    afterCommit([=] {
        settings().set(newFlags[type], isNew);
        settings().flush();
    });
}

}  // namespace dov
