/*
 * Checks the collection book, in which NoteManager turns foods, items, traps, hunting records and
 * junk into numbered entries. Notes are copies taken when the list is asked for, so the tests
 * fetch them again after each change. News is kept on two levels: a mark on the entry and one on
 * its kind, and they are cleared separately. Progress is a count of unlocked entries and a rounded
 * percentage per kind.
 */
#include <gtest/gtest.h>

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/home/JunkItemManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/progress/NoteManager.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct CollectionBook : testing::Test {
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    // Reports a missing entry and returns an empty note, as the fatal ASSERT macros work only in
    // functions that return void. The test therefore goes on and may fail again on the empty
    // values.
    static Note noteOf(NoteType type, int id) {
        for (const Note& note : NoteManager::getResouces(type))
            if (note.id == id) return note;
        ADD_FAILURE() << "no entry " << id;
        return {};
    }
    TestSave save;
};

TEST_F(CollectionBook, NumbersItsEntriesInTheirOrder) {
    // Relies on the kinds being consecutive numbers from foods to sounds.
    for (int type = NoteTypeFoods; type <= NoteTypeSound; ++type) {
        const std::vector<Note> notes = NoteManager::getResouces(NoteType(type));
        ASSERT_FALSE(notes.empty()) << type;
        int number = 0;
        int last = 0;
        for (const Note& note : notes) {
            EXPECT_EQ(note.noteType, type);
            // The displayed number runs 1, 2, 3 without gaps, while noteIndex only has to keep
            // from falling and may repeat or skip.
            EXPECT_EQ(note.noteIndexForDisplay, ++number);
            EXPECT_GE(note.noteIndex, last);
            last = note.noteIndex;
        }
    }
}

TEST_F(CollectionBook, KnowsWhatIsNewAndWhatThePlayerDid) {
    struct Case {
        NoteType type;
        int id;
        std::function<void()> find;
        int record;
    };
    // The inner lambda holds the id by value, because it runs long after cook() has returned.
    const auto cook = [](int id) { return [id] { food(id).updateNum(3); }; };
    // The record means something else for each kind: the coins for serving a food, the heaviest
    // weight of a target, the number of a junk item. Hunt items and traps start at 0.
    const Case cases[] = {
        {NoteTypeFoods, 501, cook(501), food(501).getCoinServe()},
        {NoteTypeDishes, 1001, cook(1001), food(1001).getCoinServe()},
        {NoteTypeHuntItems, 3, [] { HuntItemManager::getInstance()->getHuntItem(3)->levelup(); }, 0},
        {NoteTypeTraps, 2, [] { TrapManager::getInstance()->buyOrLevelupTrap(2); }, 0},
        {NoteTypeTargets, 4, [] { HuntRecord::saveWeight(4, 1205); }, 1205},
        {NoteTypeJunkItems, 2, [] { JunkItemManager::getInstance()->getJunkItem(2)->increaseNum(5); }, 5},
    };
    for (const auto& [type, id, find, record] : cases) {
        const int before = NoteManager::getUnlockCount(type);
        EXPECT_FALSE(noteOf(type, id).isUnlocked) << type;
        EXPECT_FALSE(NoteManager::hasNewItem(type));
        find();
        const Note note = noteOf(type, id);
        EXPECT_EQ(note.record, record) << type;
        EXPECT_TRUE(note.isUnlocked && note.isNew) << type;
        EXPECT_EQ(NoteManager::getUnlockCount(type), before + 1) << type;
        // Clears the mark in the stored data, not in this copy, so the entry is read again to see
        // it gone.
        note.dismissNewFlag();
        EXPECT_FALSE(noteOf(type, id).isNew) << type;

        EXPECT_TRUE(NoteManager::hasNewItem(type)) << "the kind stays new until its page is opened";
        // With the kind's mark cleared, the second find() shows that only an entry's first
        // discovery sets it.
        NoteManager::setNewFlag(type, false);
        find();
        EXPECT_FALSE(NoteManager::hasNewItem(type)) << "a known entry must not count as new";
    }
    // A hunt item's record is the number of catches of its target, so a catch moves it from 0 to
    // 1.
    HuntRecord::incrementHuntRecord(HuntItemManager::getInstance()->getHuntItem(3)->getTargetId());
    EXPECT_EQ(noteOf(NoteTypeHuntItems, 3).record, 1);
    HuntRecord::saveBigTargetFlag(4);
    EXPECT_TRUE(noteOf(NoteTypeTargets, 4).isBig);
}

TEST_F(CollectionBook, CountsInWholePerCent) {
    const std::vector<Foods*> dishes = FoodManager::getInstance()->getAllDishes();
    const int all = static_cast<int>(dishes.size());
    int had = 0;
    for (Foods* dish : dishes) {
        dish->updateNum(1);
        ASSERT_EQ(NoteManager::getUnlockCount(NoteTypeDishes), ++had);
        // The game rounds down, and it uses floats, so a whole per cent may come out one lower.
        const int missing = had * 100 / all - NoteManager::getUnlockPer(NoteTypeDishes);
        // With 50 dishes, 29 are exactly 58 per cent and may read as 57. With 3 dishes, 1 is 33.3
        // per cent and has to read as 33, since there the float error cannot cross a whole number.
        EXPECT_TRUE(missing == 0 || (missing == 1 && had * 100 % all == 0)) << had << " of " << all;
    }
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeDishes), 100);
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeSound), 100);

    EXPECT_GT(NoteManager::getUnlockCount(NoteTypeTraps), 0);
    // Entries are counted from the start, but the percentage stays 0 until the goal that opens
    // traps is reached.
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeTraps), 0) << "traps are not unlocked yet";
    UserData::getInstance()->setLastUnlockedId(
        UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureTrap));
    EXPECT_GT(NoteManager::getUnlockPer(NoteTypeTraps), 0);
}

TEST_F(CollectionBook, HasNoMarkForWhatIsNoKind) {
    // These lie outside the range of kinds, so setting their mark must have no effect.
    for (const NoteType none : {NoteType{-1}, NoteType{0}, NoteType{8}}) {
        NoteManager::setNewFlag(none, true);
        EXPECT_FALSE(NoteManager::hasNewItem(none));
    }
}

}  // namespace
}  // namespace dov
