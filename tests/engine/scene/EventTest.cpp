#include "engine/event/Event.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>

namespace dov {
namespace {

constinit Event<int> event{"NotifTest"};  // events live as long as the process

TEST(EventTest, ListenersMayComeAndGoWhileTheirEventRuns) {
    std::string heard;
    Listener second;
    Listener late;
    auto owner = std::make_unique<Listeners>();
    const Listener first = event.listen([&](int value) {
        heard += "first" + std::to_string(value);
        second.stop();
        owner = nullptr;
        if (value == 1) late = event.listen([&] { heard += " late"; });
        if (value == 1) event.send(2);
    });
    second = event.listen([] { ADD_FAILURE(); });
    owner->on(event, [] { ADD_FAILURE(); });
    event.send(1);
    EXPECT_EQ(heard,
              "first1first2 late");  // `late` joined after the first event was sent, but before the second
}

}  // namespace
}  // namespace dov
