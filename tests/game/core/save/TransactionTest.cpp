/*
 * Pins down how transactions, transactions nested in them and work put off until the commit behave
 * together. A body that returns false or throws is undone; one that returns nothing is stored
 * unless a query in it failed. A nested body can be undone alone, but what it stores lasts only if
 * the outer one is stored too. Tasks given to afterCommit and values held by CopyOfSave follow the
 * same outcome, so neither may reflect data that was rolled back.
 */
#include "game/core/save/Transaction.h"

#include <gtest/gtest.h>

#include "game/core/save/SQLiteBase.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// The save is declared first, so it exists before the table object and outlives it.
struct Transaction : testing::Test {
    TestSave save;
    SQLiteBase table{"userdata"};
};

TEST_F(Transaction, StoresAllOrNothing) {
    EXPECT_TRUE(transaction([&] { table.setValueForKey("a", 1); }));
    EXPECT_FALSE(transaction([&] {
        table.setValueForKey("a", 2);
        return false;
    }));
    EXPECT_EQ(table.getValueForKey("a"), 1);
    const auto thrown = [&] {
        transaction([&] {
            table.setValueForKey("a", 3);
            throw std::logic_error("fault");
        });
    };
    EXPECT_THROW(thrown(), std::logic_error);
    EXPECT_EQ(table.getValueForKey("a"), 1);
    // Reading again after a restart shows that the value was not just held in memory.
    save.restart();
    EXPECT_EQ(table.getValueForKey("a"), 1);
}

TEST_F(Transaction, ANestedTransactionCanBeRolledBackAlone) {
    EXPECT_TRUE(transaction([&] {
        table.setValueForKey("a", 1);
        EXPECT_FALSE(transaction([&] {
            table.setValueForKey("a", 2);
            table.setValueForKey("b", 2);
            return false;
        }));
        EXPECT_EQ(table.getValueForKey("a"), 1);
        EXPECT_TRUE(transaction([&] { table.setValueForKey("c", 3); }));
    }));
    EXPECT_EQ(table.getValueForKey("b"), 0);
    EXPECT_EQ(table.getValueForKey("c"), 3);
    // The inner transaction succeeds, but the outer one returns false, so "c" goes back from 4 to
    // 3.
    transaction([&] {
        transaction([&] { table.setValueForKey("c", 4); });
        return false;
    });
    EXPECT_EQ(table.getValueForKey("c"), 3);
}

TEST_F(Transaction, WhatLeavesTheSaveFollowsTheCommit) {
    std::string told;
    // No transaction is open here, so the task runs at once.
    afterCommit([&] { told += "now "; });
    transaction([&] {
        afterCommit([&] { told += "outer "; });
        transaction([&] {
            afterCommit([&] { told += "undone "; });
            return false;
        });
        transaction([&] {
            // This task runs after the outer commit and opens a transaction of its own, whose task
            // then adds "next " at the end.
            afterCommit([&] {
                told += "inner ";
                transaction([&] { afterCommit([&] { told += "next "; }); });
            });
        });
        EXPECT_EQ(told, "now ");
    });
    EXPECT_EQ(told, "now outer inner next ");
}

TEST_F(Transaction, ASwallowedFailureUndoesEverything) {
    table.setValueForKey("purse", 10);
    int told = 0;
    const auto buy = [&] {
        const bool isDone = transaction([&] {
            table.setValueForKey("purse", table.getValueForKey("purse") - 10);
            afterCommit([&] { ++told; });
            // The result is ignored, but if this write fails, the next one must not be stored either.
            transaction([&] { table.setValueForKey("goods", 1); });
            table.setValueForKey("mark", 1);
        });
        // The result and the task must agree: a purchase that reports failure may not have run its
        // task.
        EXPECT_EQ(isDone, told == 1);
    };
    failEachWrite(buy, [&] {
        return table.getValueForKey("purse") == 10 && table.getValueForKey("goods") == 0 &&
               table.getValueForKey("mark") == 0 && told == 0;
    });
    EXPECT_EQ(table.getValueForKey("purse"), 0);
    EXPECT_EQ(table.getValueForKey("goods"), 1);
}

TEST_F(Transaction, AFailedQueryRollsTheTransactionBackToo) {
    table.setValueForKey("a", 1);
    // The body returns nothing, so the failed query alone must turn the result into false.
    EXPECT_FALSE(transaction([&] {
        // After a failed read, nothing may be stored that depends on it.
        const int unknown = SQLiteBase::value<int>(0, "select value from no_such_table");
        table.setValueForKey("a", unknown);
    }));
    EXPECT_EQ(tests::takeErrors().size(), 1u);
    EXPECT_EQ(table.getValueForKey("a"), 1);
}

TEST_F(Transaction, CopiesAreReadAgainAfterARollback) {
    table.setValueForKey("a", 1);
    CopyOfSave<int> copy;
    int reads = 0;
    const auto get = [&] {
        return copy.get([&] {
            ++reads;
            return table.getValueForKey("a");
        });
    };
    EXPECT_EQ(get(), 1);
    EXPECT_EQ(get(), 1);
    EXPECT_EQ(reads, 1);
    transaction([&] {
        table.setValueForKey("a", 2);
        // Drops the copied 1, so the next get reads the 2 written in this transaction. The
        // rollback must drop that 2 as well, or the last check would still see it.
        copy.forget();
        EXPECT_EQ(get(), 2);
        return false;
    });
    EXPECT_EQ(get(), 1);
}

TEST_F(Transaction, ATaskThatThrowsDoesNotDropTheOthers) {
    tests::expectError("Uncaught exception: fault");
    bool isTold = false;
    EXPECT_TRUE(transaction([&] {
        // Tasks run once the data is stored, so this exception is logged and changes neither the
        // result nor the next task.
        afterCommit([] { throw std::logic_error("fault"); });
        afterCommit([&] { isTold = true; });
    }));
    EXPECT_TRUE(isTold);
}

}  // namespace
}  // namespace dov
