#include <gtest/gtest.h>

#include "game/core/FoodManager.h"
#include "game/home/JunkItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/progress/NoteManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct CollectionBook : testing::Test {
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    static const Note& noteOf(const std::vector<Note>& notes, int id) {
        for (const Note& note : notes)
            if (note.id == id) return note;
        ADD_FAILURE() << "no entry " << id;
        return notes.at(0);
    }
    TestSave save;
};

TEST_F(CollectionBook, NumbersItsEntriesInTheirOrder) {
    for (const NoteType type : {NoteTypeFoods, NoteTypeDishes, NoteTypeHuntItems, NoteTypeTargets,
                                NoteTypeJunkItems, NoteTypeSound}) {
        const std::vector<Note> notes = NoteManager::getResouces(type);
        ASSERT_FALSE(notes.empty()) << type;
        int number = 0;
        int last = 0;
        for (const Note& note : notes) {
            EXPECT_EQ(note.noteType, type);
            EXPECT_EQ(note.noteIndexForDisplay, ++number);
            EXPECT_GE(note.noteIndex, last);
            last = note.noteIndex;
        }
    }
}

TEST_F(CollectionBook, KnowsWhatIsNew) {
    food(501).updateNum(0);
    EXPECT_FALSE(NoteManager::hasNewItem(NoteTypeFoods));
    for (const auto& [id, type] : {std::pair{501, NoteTypeFoods}, {1001, NoteTypeDishes}}) {
        EXPECT_FALSE(noteOf(NoteManager::getResouces(type), id).isUnlocked);
        food(id).updateNum(3);
        food(id).updateNum(0);
        const Note note = noteOf(NoteManager::getResouces(type), id);
        EXPECT_EQ(note.name, food(id).getName());
        EXPECT_EQ(note.record, food(id).getCoinServe());
        EXPECT_TRUE(note.isUnlocked && note.isNew);
        note.dismissNewFlag();
        EXPECT_FALSE(noteOf(NoteManager::getResouces(type), id).isNew);

        EXPECT_TRUE(NoteManager::hasNewItem(type)) << "until its page was opened";
        NoteManager::setNewFlag(type, false);
        food(id).updateNum(1);
        EXPECT_FALSE(NoteManager::hasNewItem(type));
    }
}

TEST_F(CollectionBook, FollowsHuntsAndTreasures) {
    constexpr int pheasant = 1;
    constexpr int slingshot = 1;
    HuntRecord::incrementHuntRecord(pheasant);
    HuntRecord::saveWeight(pheasant, 120);
    HuntRecord::saveBigTargetFlag(pheasant);
    JunkItemManager::getInstance()->getJunkItem(3)->increaseNum(4);
    const std::tuple<NoteType, int, int> cases[] = {
        {NoteTypeHuntItems, slingshot, 1}, {NoteTypeTargets, pheasant, 120}, {NoteTypeJunkItems, 3, 4}};
    for (const auto& [type, id, record] : cases) {
        const Note note = noteOf(NoteManager::getResouces(type), id);
        EXPECT_EQ(note.record, record) << type;
        EXPECT_EQ(note.isBig, type == NoteTypeTargets);
        EXPECT_TRUE(note.isUnlocked && note.isNew) << type;
        EXPECT_EQ(NoteManager::getUnlockCount(type), 1);
        note.dismissNewFlag();
        EXPECT_FALSE(noteOf(NoteManager::getResouces(type), id).isNew) << type;
    }
}

TEST_F(CollectionBook, CountsInWholePerCent) {
    const std::vector<Foods*> dishes = FoodManager::getInstance()->getAllDishes();
    const int all = static_cast<int>(dishes.size());
    int had = 0;
    for (Foods* dish : dishes) {
        dish->updateNum(1);
        ASSERT_EQ(NoteManager::getUnlockCount(NoteTypeDishes), ++had);
        // The fraction is dropped, and single precision may fall just below a whole number.
        EXPECT_NEAR(NoteManager::getUnlockPer(NoteTypeDishes), had * 100 / all, 1);
        EXPECT_LE(NoteManager::getUnlockPer(NoteTypeDishes), had * 100 / all);
    }
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeDishes), 100);
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeSound), 100);
    EXPECT_EQ(NoteManager::getUnlockPer(NoteTypeTraps), 0);
}

}  // namespace
}  // namespace dov
