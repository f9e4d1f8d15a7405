#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "desktop/automation/Robot.h"
#include "engine/graphics/NullDevice.h"
#include "engine/net/Http.h"
#include "engine/scene/Director.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov::tests {

/// A fixture with the real scene graph, but without a window, a network or a real clock:
///
///     TEST_F(GameTest, AnswersTheQuestion) {
///         show(Question::create());
///         tap("OK");
///         EXPECT_TRUE(until([&] { return answered; }, 2));
///     }
///
/// Each test starts with an empty writable folder, on the morning of 15 January 2026 in Japan, and with the
/// same random numbers. It fails if a node is left over at its end.
class GameTest : public testing::Test {
  protected:
    static constexpr int64_t startOfClock = 1768435200;  // 9:00 in Japan

    GameTest();
    ~GameTest() override;

    /// Runs a scene, opens a popup, or adds any other node to the running scene. If no scene runs, it first
    /// starts an empty one, or a `BaseScene` for a popup. Returns its argument.
    template <class Thing>
    ref<Thing> show(ref<Thing> thing) {
        EXPECT_TRUE(thing) << "There is nothing to show: its init failed";
        if (thing) showNode(thing);
        return thing;
    }

    // These functions advance the game's time without really waiting.
    void frame(int count = 1);
    void wait(double seconds) { robot::wait(seconds); }
    [[nodiscard]] bool until(const std::function<bool()>& condition, double seconds = 5) {
        return robot::until(condition, seconds);
    }

    // What a player sees and does. A text that ends in ".png" stands for the picture of that file.
    bool sees(const std::string& text) { return robot::find(text).has_value(); }
    void tap(Vec2 point) { robot::tap(point); }
    void tap(const std::string& text);
    void drag(Vec2 from, Vec2 to, double seconds = 0.2) { robot::drag(from, to, seconds); }
    void type(const std::string& text);
    void back() { robot::back(); }
    /// Taps a button and waits half a second, in which most popups open or close.
    void press(const std::string& text);
    /// Waits until a text is shown, then half a second, in which its popup opens.
    void await(const std::string& text, double seconds = 10);
    /// Waits until the scene of that class runs and has finished entering.
    [[nodiscard]] bool reaches(const std::string& scene, double seconds = 10);

    template <class Class>
    static std::vector<Class*> all() {
        return robot::all<Class>();
    }
    template <class Class>
    static Class& the() {
        return *all<Class>().at(0);
    }
    static Vec2 middleOf(const Node& node) { return robot::middleOf(node); }
    template <class Class>
    void tapThe() {
        tap(middleOf(the<Class>()));
    }

    /// The number of calls to the phone's Java side that contained this text.
    static long timesAsked(const std::string& part);

    /// Sets the response for a URL. Other URLs don't respond.
    void answer(const std::string& url, HttpResponse response) { pages[url] = std::move(response); }

    const std::string& folder() const { return writable.path; }

  private:
    void showNode(const ref<Node>& node);

    TemporaryFolder writable;
    NullDevice device;
    std::map<std::string, HttpResponse> pages;
    int nodesBefore;
};

}  // namespace dov::tests

using dov::tests::expectError;
using dov::tests::GameTest;
using dov::tests::takeErrors;
