/*
 * Opens an SDL window of 400 by 400 pixels and checks what passes through it both ways. Input
 * enters by SDL's own queue: a test pushes events, takeInput() drains them, and the effect is read
 * from a node, an edit box or tilt(). Output is read from screenshots, from the loading state of
 * pictures and from the calls a running frame loop makes. setShape() decides which part of the
 * window holds the picture, so it comes before the pixels or points that depend on it.
 */
#include "engine/app/Window.h"

#include <SDL2/SDL.h>

#include <cstdlib>
#include <thread>

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/base/Format.h"
#include "engine/event/Touch.h"
#include "engine/graphics/PictureLoading.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Sprite.h"
#include "engine/io/Files.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Timers.h"
#include "engine/widget/EditBox.h"
#include "engine/widget/RenderTarget.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

// SDL_Event is a union, so the position must go into the member that fits the type: a motion
// carries a mask of held buttons, a press or release the number of one button. SDL copies the
// event into its queue, so the local may end here. x and y are window pixels with y pointing down.
void push(SDL_EventType type, int x, int y) {
    SDL_Event event{};
    event.type = type;
    if (type == SDL_MOUSEMOTION) {
        event.motion.state = SDL_BUTTON_LMASK;
        event.motion.x = x;
        event.motion.y = y;
    } else {
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = x;
        event.button.y = y;
    }
    SDL_PushEvent(&event);
}

class GlWindow : public GameTest {
  protected:
    GlWindow() {
        window = Window::open({400, 400, true, false}, problem);
        EXPECT_TRUE(window) << problem;
    }
    // The body runs before the members are destroyed, so the frame loop is cleared while the
    // window still exists.
    ~GlWindow() override { frameLoop::clear(); }

    std::string problem;
    std::unique_ptr<Window> window;
};

TEST_F(GlWindow, BringsTheMouseToDesignPoints) {
    std::vector<std::string> heard;
    const auto hear = [&](const char* what) {
        return [&heard, what](const Touch& t) {
            heard.push_back(format("%s %d %d", what, std::lround(t.position.x), std::lround(t.position.y)));
            return true;
        };
    };
    const ref<Node> node = show(Node::create());
    node->touch().began = hear("began");
    node->touch().moved = hear("moved");
    node->touch().ended = hear("ended");

    // A 9:16 picture is centred between bars of 87.5 pixels; 639 of the design's 852 points are visible.
    window->setShape(9.f / 16);
    push(SDL_MOUSEBUTTONDOWN, 50, 200);  // on a bar
    push(SDL_MOUSEBUTTONDOWN, 200, 200);
    push(SDL_MOUSEMOTION, 200, 100);
    push(SDL_MOUSEBUTTONUP, 88, 400);
    EXPECT_TRUE(window->takeInput());
    // One pixel is 639 / 225 = 2.84 points, and the visible part begins at (852 - 639) / 2 =
    // 106.5. So x = 200 becomes (200 - 87.5) * 2.84 + 106.5 = 426, and y, which points up in the
    // design, becomes (400 - 200) * 2.84 = 568. The press on the bar leaves no entry.
    EXPECT_EQ(heard, (std::vector<std::string>{"began 426 568", "moved 426 852", "ended 108 0"}));

    SDL_Event quit{};
    quit.type = SDL_QUIT;
    SDL_PushEvent(&quit);
    EXPECT_FALSE(window->takeInput());
}

TEST_F(GlWindow, EndsTypingWhenThePlayerTurnsToAnotherWindow) {
    EditBox::Look look;
    look.font = "fonts/rounded-x-mplus-1c-heavy.ttf";
    const ref<EditBox> box = show(EditBox::create(Size{200, 60}, nullptr, look));
    // Drains what opening the window may have queued, so that the box meets only the focus event
    // pushed below.
    window->takeInput();
    box->beginEditing();
    ASSERT_TRUE(box->isEditing());

    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
    SDL_PushEvent(&event);
    window->takeInput();
    EXPECT_FALSE(box->isEditing());
}

TEST_F(GlWindow, TurnsTheSensorsValuesIntoATilt) {
    SDL_Event event{};
    event.type = SDL_SENSORUPDATE;
    // Acceleration comes in m/s² and leaves in units of gravity with its sign turned: -2 g on x
    // gives a tilt of 2, and 1 g on z gives -1.
    event.sensor.data[0] = -2 * SDL_STANDARD_GRAVITY;
    event.sensor.data[2] = SDL_STANDARD_GRAVITY;  // the phone lies on its back
    SDL_PushEvent(&event);
    window->takeInput();
    EXPECT_NEAR(tilt().x, 2, 0.01);
    EXPECT_NEAR(tilt().z, -1, 0.01);
}

// A shape of 9 / 19.5 would make the picture 185 pixels wide. It stops at 9:16 instead, 400 * 9 /
// 16 = 225 pixels, so that 639 points of width stay visible.
TEST_F(GlWindow, ATallPhoneStillShowsTheWidestPopups) {
    window->setShape(9 / 19.5f);
    EXPECT_NEAR(director().visibleSize().width, 639, 0.5);
    const Pixels pixels = window->takeScreenshot();
    EXPECT_EQ(std::pair(pixels.width, pixels.height), std::pair(225, 400)) << "the picture is distorted";
}

TEST_F(GlWindow, APictureThatIsStillLoadingHasItsSizeAndIsDrawnAtOnce) {
    for (const char* file : {"images/common_icon_coin.png", "images/illust_bg_hunt_event_1.png"}) {
        const Pixels original = Pixels::decodePng(files::read(file));
        const ref<Sprite> sprite = Sprite::create(file);
        EXPECT_TRUE(pictures::isLoading(*sprite->picture()));
        sprite->setPosition(sprite->size().center());
        const ref<RenderTarget> target = RenderTarget::create(original.width, original.height);
        // Drawing cannot wait for a later frame, so the load has to be finished by the time this
        // returns.
        target->draw(*sprite);
        EXPECT_FALSE(pictures::isLoading(*sprite->picture()));
        EXPECT_EQ(sprite->picture()->part().size(), Size(original.width, original.height));
    }
}

TEST_F(GlWindow, PicturesThatNobodyDrawsArriveInTheFramesThatFollow) {
    const ref<Picture> picture = pictures::get("images/illust_bg_hunt_event_1.png");
    // Nothing draws the picture, so frame() has to bring it in. The limit on turns makes a load
    // that never ends fail the test after some 20 seconds instead of hanging it.
    for (int turn = 0; turn < 10000 && pictures::isLoading(*picture); ++turn) {
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
        frame();
    }
    EXPECT_FALSE(pictures::isLoading(*picture));
}

TEST_F(GlWindow, PhotographsTheVisiblePart) {
    show(ColorLayer::create(Color{200, 100, 50}));
    window->setShape(0.625f);
    const Pixels pixels = window->takeScreenshot();
    EXPECT_EQ(std::pair(pixels.width, pixels.height), std::pair(250, 400));
    EXPECT_EQ((std::vector<uint8_t>(pixels.bytes.begin(), pixels.bytes.begin() + 4)),
              (std::vector<uint8_t>{200, 100, 50, 255}));
}

// The first timer sets the clock an hour ahead, so the next frame sees a gap far longer than a
// frame. The loop must report it as one leave and one return, in that order. The second timer is
// what lets run() return.
TEST_F(GlWindow, AClockThatJumpsBetweenTwoFramesIsATimeInTheBackground) {
    struct Game : Application {
        bool applicationDidFinishLaunching() override { return true; }
        void applicationDidEnterBackground() override { heard += "away "; }
        void applicationWillEnterForeground() override { heard += "back "; }
        std::string heard;
    } game;
    const ref<Node> node = show(Node::create());
    node->timers().once("sleep", 0.1, [] { deviceClock::hold(startOfClock + 3600); });
    node->timers().once("end", 0.3, [] { director().end(); });
    frameLoop::run(*window);
    EXPECT_EQ(game.heard, "away back ");
}

// Names displays that do not exist for both X11 and Wayland, so open() has to return nothing and
// put a reason into problem. The variables stay changed for the rest of the process.
TEST(DeadDisplay, OpensNoWindow) {
    setenv("DISPLAY", ":4711", 1);
    setenv("WAYLAND_DISPLAY", "none", 1);
    std::string problem;
    EXPECT_FALSE(Window::open({}, problem));
    EXPECT_NE(problem, "");
}

}  // namespace
}  // namespace dov
