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
    ref<Dying> object = Dying::create([&](Dying& self) {
        ++deaths;
        EXPECT_FALSE(watcher);
        const ref<Dying> held = &self;  // as a handler does that is called by the destructor
    });
    watcher = object;
    EXPECT_EQ(watcher.get(), object.get());
    object = nullptr;
    EXPECT_EQ(deaths, 1);
    EXPECT_FALSE(watcher);
}

}  // namespace
}  // namespace dov
