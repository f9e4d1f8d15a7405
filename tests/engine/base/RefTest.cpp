/*
 * Checks the end of an object's life under ref, weak and whileAlive(). A helper type runs a given
 * function from its destructor, which lets a test look at the references at the very moment of
 * death.
 */
#include "engine/base/Ref.h"

#include <gtest/gtest.h>

#include <functional>

namespace dov {
namespace {

struct Dying : Made<Dying, Ref> {
    bool init(std::function<void(Dying&)> lastWords) {
        onDestroy = std::move(lastWords);
        return true;
    }
    ~Dying() override { onDestroy(*this); }
    std::function<void(Dying&)> onDestroy;
};

TEST(RefTest, WhoDiesIsGoneForAllWhoWatchAndDiesOnce) {
    weak<Dying> watcher;
    int deaths = 0;
    // While the destructor runs, the watcher must already be empty, and a new ref taken and
    // dropped must not start a second destruction. The count of deaths would show it.
    ref<Dying> object = Dying::create([&](Dying& self) {
        ++deaths;
        EXPECT_FALSE(watcher);
        const ref<Dying> held = &self;  // a handler called by the destructor may do this
    });
    watcher = object;
    EXPECT_EQ(watcher.get(), object.get());
    object = nullptr;
    EXPECT_EQ(deaths, 1);
    EXPECT_FALSE(watcher);
}

TEST(RefTest, ALateAnswerRunsOnlyWhileItsOwnerLives) {
    bool isGone = false;
    ref<Dying> owner = Dying::create([&](Dying&) { isGone = true; });
    int sum = 0;
    // The first call drops the last outside ref, yet the owner must survive until that call
    // returns. The second finds no owner and does nothing, so sum stays 1 instead of becoming 3.
    const std::function<void(int)> answer = whileAlive(owner.get(), [&](int value) {
        sum += value;
        owner = nullptr;
        EXPECT_FALSE(isGone) << "the owner is needed until the call returns";
    });
    answer(1);
    answer(2);
    EXPECT_EQ(sum, 1);
}

}  // namespace
}  // namespace dov
