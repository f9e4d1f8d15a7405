/*
 * Plays short scripts against small scenes and checks their errors, their waiting, their touches
 * and their effect on the phone's clock. The fixture writes the script to a file, shows a new
 * scene, then loads and plays it. Its answer is empty on success and otherwise the error with its
 * line number. The layers show a text or react to touches, so that a script can observe what it
 * did.
 */
#include "desktop/automation/ScriptPlayer.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/io/Files.h"
#include "engine/scene/FadeTransition.h"
#include "engine/scene/Scene.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class SecondLayer : public Made<SecondLayer, Layer> {
  public:
    std::string shownText() const override { return "奥の部屋"; }
};

/// Any touch fades to the next scene.
class FirstLayer : public Made<FirstLayer, Layer> {
  public:
    bool init() {
        touch().began = [](const Touch&) {
            // The half second of fading is what the tests of waiting rely on: a command that does
            // not wait meets an unfinished change.
            director().replaceScene(FadeTransition::create(0.5f, Scene::with<SecondLayer>()));
            return true;
        };
        return Layer::init();
    }
    // The line break is there on purpose: scripts look for this text without it.
    std::string shownText() const override { return "はじめ\nる"; }
};

class PhoneApp : public Application {
  public:
    bool applicationDidFinishLaunching() override { return true; }
    void applicationDidEnterBackground() override { left = deviceClock::seconds(); }
    // The difference is the time spent in the background in seconds, by the phone's clock.
    void applicationWillEnterForeground() override { away = deviceClock::seconds() - left; }
    int64_t left = 0;
    int64_t away = 0;
};

class ScriptPlayerTest : public GameTest {
  protected:
    /// Plays a script. Returns the error without the file's name, or an empty string.
    template <class FirstLayerOfScene = FirstLayer>
    std::string play(const std::string& text) {
        const std::string file = folder() + "script.txt";
        files::write(file, text);
        // Each script gets a new scene, so a change made by one does not reach the next.
        show(Scene::with<FirstLayerOfScene>());
        ScriptPlayer player;
        // Loading checks the whole script, so a faulty line is found before any command runs. The
        // null pointer means there is no window, which is why taking a picture fails.
        if (player.load(file) && player.play(nullptr)) return {};
        // The error starts with the path of the script. Cutting that off leaves, for example, ":2:
        // " and the message.
        return player.problem().substr(file.size());
    }
};

TEST_F(ScriptPlayerTest, SaysWhatWentWrongAndWhere) {
    // Lines are counted from 1. An empty second text means that the script must succeed.
    const std::pair<const char*, const char*> cases[] = {
        {"# only a comment\n\n  wait 0.5  # and another", ""},
        {"expect \"はじめる\"\nexpect scene FirstLayer", ""},
        {"wait 1\nexpect \"no\"", ":2: \"no\" is not on the screen"},
        {"expect scene Other", ":1: the scene is FirstLayer, not Other"},
        {"until \"no\" 0.1", ":1: \"no\" is not on the screen"},
        {"tap \"no\"", ":1: \"no\" is not on the screen"},
        {"tap \"はじ", ":1: a quotation mark is missing"},
        {"type \"abc\"", ":1: no field takes text"},
        {"jump 3", ":1: there is no command \"jump\""},
        {"wait", ":1: write wait SECONDS"},
        {"wait -1", ":1: write wait SECONDS"},
        {"back 5", ":1: write back now or back"},
        {"expect no \"はじめる\"", ":1: \"はじめる\" is on the screen"},
        {"clock 60", ":1: write clock +SECONDS or clock -SECONDS"},
        {"shot a.png", ":1: there is no window to take a picture of"},
        // An invalid line stops the script before its first command.
        {"tap \"no\"\nfoo", ":2: there is no command \"foo\""},
    };
    for (const auto& [script, problem] : cases) EXPECT_EQ(play(script), problem) << script;
}

TEST_F(ScriptPlayerTest, WaitsForScenesAndTransitions) {
    // Two seconds leave room for the fade of half a second.
    EXPECT_EQ(play("tap 400 500\nuntil scene SecondLayer 2\nexpect \"奥の\""), "");
    // Without waiting, the check falls into the fade, when neither scene stands alone.
    EXPECT_EQ(play("tap 400 500\nexpect scene SecondLayer"),
              ":2: the scene is still changing, not SecondLayer");
    // A plain "back" waits for the change to end before it acts, so the second scene is there
    // afterwards. With "now", the commands do not wait and the last line fails.
    EXPECT_EQ(play("tap 400 500\nback\nexpect scene SecondLayer"), "");
    EXPECT_NE(play("tap 400 500\ntap now 400 500\nback now\nexpect scene SecondLayer"), "");
    // Waiting can also be written on the same line as the tap.
    EXPECT_EQ(play("tap 400 500 until \"奥の\" 2"), "");
    EXPECT_EQ(play("tap 400 500 until scene SecondLayer 2"), "");
}

/// Throws when it is touched, as a faulty button does.
class FaultyLayer : public Made<FaultyLayer, Layer> {
  public:
    bool init() {
        touch().began = [](const Touch&) -> bool { throw std::runtime_error("fault"); };
        return Layer::init();
    }
};

TEST_F(ScriptPlayerTest, FailsAtTheLineThatLogsAnError) {
    EXPECT_EQ(play<FaultyLayer>("wait 1\ntap 400 500\nwait 1"),
              ":2: the game has logged an error: Uncaught exception: fault");
    EXPECT_EQ(takeErrors().size(), 1u);
}

class Plate : public Made<Plate, Layer> {
  public:
    bool init() {
        // Counts the finger and claims the touch in one step: the count is at least 1 after
        // adding, so the answer is true. Only a claimed touch reports its end, which keeps the
        // count right.
        touch().began = [this](const Touch&) { return ++fingers > 0; };
        touch().ended = [this](const Touch&) { --fingers; };
        return Layer::init();
    }
    std::string shownText() const override { return std::to_string(fingers) + " fingers"; }

  private:
    int fingers = 0;
};

TEST_F(ScriptPlayerTest, TouchesWithSeveralFingers) {
    // The number after press and lift says which finger is meant, so the first can be lifted while
    // the second stays down.
    EXPECT_EQ(play<Plate>("press 1 400 500\npress 2 300 500\nexpect \"2 fingers\"\nlift 1 400 500\n"
                          "expect \"1 fingers\"\nlift 2 300 500\nexpect \"0 fingers\""),
              "");
}

TEST_F(ScriptPlayerTest, MovesThePhonesClock) {
    // Must exist before the script runs, to be told when the game leaves and returns.
    PhoneApp app;
    const int64_t start = deviceClock::uptime();
    EXPECT_EQ(play("background 3600\nclock +100\nclock -40"), "");
    EXPECT_NEAR(static_cast<double>(app.away), 3600, 1);
    // The background time and both clock commands add up: 3600 + 100 - 40 = 3660 seconds.
    EXPECT_NEAR(static_cast<double>(deviceClock::seconds()), startOfClock + 3660, 1);
    // The time since the start of the phone counts the hour in the background but not the two
    // adjustments. It is in microseconds, so the tolerance is one second.
    EXPECT_NEAR(static_cast<double>(deviceClock::uptime() - start), 3600e6, 1e6);
}

}  // namespace
}  // namespace dov
