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

namespace dov {
namespace {

/// The settings that mark the kinds, by their numbers.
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

Note noteOf(NoteType type, int id) {
    Note note;
    note.noteType = type;
    note.id = note.noteIndex = id;
    return note;
}

/// What all owners of entries answer alike.
template <class Owned>
Note noteOf(NoteType type, const Owned& owned, int record, bool isUnlocked) {
    Note note = noteOf(type, owned.getId());
    note.name = owned.getName();
    note.desc = owned.getDesc();
    note.record = record;
    note.isNew = owned.isNewForNote();
    note.isUnlocked = isUnlocked;
    return note;
}

std::vector<Note> notesOf(NoteType type, const std::vector<Foods*>& foods) {
    std::vector<Note> notes;
    for (const Foods* food : foods) {
        Note& note = notes.emplace_back(noteOf(type, *food, food->getCoinServe(), food->isUnlocked()));
        note.noteIndex = food->getNoteIndex();
    }
    return notes;
}

std::vector<Note> huntItemNotes() {
    std::vector<Note> notes;
    for (const HuntItem* item : HuntItemManager::getInstance()->getAllResources()) {
        const int hunts = HuntRecord::getHuntRecordCount(item->getTargetId());
        notes.push_back(noteOf(NoteTypeHuntItems, *item, hunts, item->isUnlocked()));
    }
    return notes;
}

std::vector<Note> targetNotes() {
    std::vector<Note> notes;
    for (const HuntTarget* target : HuntTargetManager::getInstance()->getAllResources()) {
        const int weight = HuntRecord::getMaxWeight(target->getId());
        Note& note = notes.emplace_back(noteOf(NoteTypeTargets, *target, weight, weight > 0));
        note.isBig = HuntRecord::didGetBigTarget(target->getId());
    }
    return notes;
}

std::vector<Note> junkItemNotes() {
    std::vector<Note> notes;
    for (const JunkItem* item : JunkItemManager::getInstance()->getAllResources())
        notes.push_back(noteOf(NoteTypeJunkItems, *item, item->getCurrentNum(), item->isOwn()));
    return notes;
}

std::vector<Note> soundNotes() {
    std::vector<Note> notes;
    for (const auto& sound : SoundManager::getInstance()->getResourcesForNote()) {
        Note& note = notes.emplace_back(noteOf(NoteTypeSound, sound.id));
        note.name = sound.name;
        note.isUnlocked = true;
    }
    return notes;
}

std::vector<Note> unsortedNotes(NoteType type) {
    switch (type) {
        case NoteTypeFoods:
            return notesOf(type, FoodManager::getInstance()->getAllFoodStuffs());
        case NoteTypeDishes:
            return notesOf(type, FoodManager::getInstance()->getAllDishes());
        case NoteTypeHuntItems:
            return huntItemNotes();
        case NoteTypeTargets:
            return targetNotes();
        case NoteTypeJunkItems:
            return junkItemNotes();
        case NoteTypeSound:
            return soundNotes();
        default:
            // PENDING(trap): traps
            return {};
    }
}

}  // namespace

void Note::dismissNewFlag() const {
    switch (noteType) {
        case NoteTypeFoods:
        case NoteTypeDishes:
            FoodManager::getInstance()->getFood(id)->dismissNewFlagForNote();
            break;
        case NoteTypeHuntItems:
            HuntItemManager::getInstance()->getHuntItem(id)->dismissNewFlagForNote();
            break;
        case NoteTypeTargets:
            HuntRecord::dismissNewFlagForNote(id);
            break;
        case NoteTypeJunkItems:
            JunkItemManager::getInstance()->getJunkItem(id)->dismissNewFlagForNote();
            break;
        default:
            // PENDING(trap): traps
            break;
    }
}

std::vector<Note> NoteManager::getResouces(NoteType type) {
    std::vector<Note> notes = unsortedNotes(type);
    std::stable_sort(notes.begin(), notes.end(),
                     [](const Note& a, const Note& b) { return a.noteIndex < b.noteIndex; });
    int number = 0;
    for (Note& note : notes) note.noteIndexForDisplay = ++number;
    return notes;
}

int NoteManager::getUnlockCount(NoteType type) {
    const std::vector<Note> notes = unsortedNotes(type);
    return static_cast<int>(
        std::count_if(notes.begin(), notes.end(), [](const Note& note) { return note.isUnlocked; }));
}

int NoteManager::getUnlockPer(NoteType type) {
    const size_t all = unsortedNotes(type).size();
    if (all == 0 || (type == NoteTypeTraps && !UnlockManager::isTrapUnlocked())) return 0;
    return static_cast<int>(static_cast<float>(getUnlockCount(type)) / static_cast<float>(all) * 100);
}

bool NoteManager::hasNewItem(NoteType type) { return settings().getBool(newFlags[type]); }

void NoteManager::setNewFlag(NoteType type, bool isNew) {
    settings().set(newFlags[type], isNew);
    settings().flush();
}

}  // namespace dov
