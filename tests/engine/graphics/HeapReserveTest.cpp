/*
 * Checks a reserve of memory blocks that refills itself in the background. spend() gives up one
 * block while the passed allocation runs, and the readiness is polled because the refill takes its
 * own time.
 */
#include "engine/graphics/HeapReserve.h"

#include <gtest/gtest.h>

#include <chrono>

namespace dov {
namespace {

bool fillsUpTo(const HeapReserve& reserve, size_t blocks) {
    // The deadline turns a refill that never comes into a failed check instead of an endless wait.
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (reserve.readyCount() != blocks && std::chrono::steady_clock::now() < end)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    return reserve.readyCount() == blocks;
}

TEST(HeapReserve, GivesUpOneBlockForAnAllocationAndFillsUpAgain) {
    HeapReserve reserve(2);
    for (int texture = 0; texture < 4; ++texture) {
        ASSERT_TRUE(fillsUpTo(reserve, 2));
        size_t meanwhile = 0;
        reserve.spend([&] { meanwhile = reserve.readyCount(); });
        // Read from inside the allocation: of two ready blocks, one is already given up and not
        // yet replaced.
        EXPECT_EQ(meanwhile, 1u);
    }
}

TEST(HeapReserve, AllocatesAlsoWhenNoBlockIsReadyAndMayEndWhileItFills) {
    for (const size_t blocks : {0, 1, 3}) {
        HeapReserve reserve(blocks);
        int allocations = 0;
        // Nothing waits between the calls, so they may find the reserve empty, and with 0 blocks
        // they must. The allocation has to run once per call all the same, and the reserve may be
        // destroyed in mid-refill.
        for (int texture = 0; texture < 20; ++texture) reserve.spend([&] { ++allocations; });
        EXPECT_EQ(allocations, 20);
    }
}

}  // namespace
}  // namespace dov
