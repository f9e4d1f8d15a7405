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

/// Runs the real scene graph without a window, a network or a real clock:
///
///     TEST_F(GameTest, AnswersTheQuestion) {
///         show(Question::create());
///         tap("OK");
///         EXPECT_TRUE(until([&] { return answered; }, 2));
///     }
///
/// It begins on an empty writable folder, in the morning of 15 January 2026 in Japan, with the same random
/// numbers each time. A test fails when a node is left over at its end.
class GameTest : public testing::Test {
  protected:
    static constexpr int64_t startOfClock = 1768435200;  // 9:00 in Japan

    GameTest();
    ~GameTest() override;

    /// Runs a scene, opens a popup, or puts any other node into the running scene. Where none runs, that is
    /// an empty one; popups get one of the game's. Returns what it was given.
    template <class Thing>
    ref<Thing> show(ref<Thing> thing) {
        EXPECT_TRUE(thing) << "There is nothing to show: its init failed";
        if (thing) showNode(thing);
        return thing;
    }

    // Game time. Delays are never real ones.
    void frame(int count = 1);
    void wait(double seconds) { robot::wait(seconds); }
    [[nodiscard]] bool until(const std::function<bool()>& condition, double seconds = 5) {
        return robot::until(condition, seconds);
    }

    // What a person sees and does; a text that ends in ".png" means a picture of that file.
    bool sees(const std::string& text) { return robot::find(text).has_value(); }
    void tap(Vec2 point) { robot::tap(point); }
    void tap(const std::string& text);
    void drag(Vec2 from, Vec2 to, double seconds = 0.2) { robot::drag(from, to, seconds); }
    void type(const std::string& text);
    void back() { robot::back(); }
    /// Taps a button of a popup and waits for the next one to open, or for this one to be gone.
    void press(const std::string& text);
    /// Waits for a text, and for its popup to be open.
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

    /// How many calls to the phone's Java side contained that text.
    static long timesAsked(const std::string& part);

    /// What the network answers; other addresses don't answer at all.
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
