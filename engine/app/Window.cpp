/*
 * Connects an SDL window with an OpenGL ES 2 context to the director and the input router. `open`
 * builds the object step by step, and the destructor also takes down one that is half finished.
 * `setShape` and `fitPicture` work out which part of the window shows the game; `designPoint` uses
 * the same rectangle to turn window positions into the director's coordinates. `takeInput` empties
 * SDL's queue through `handle`, which passes on touches, keys, text and tilt.
 */
#include "engine/app/Window.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/app/Application.h"
#include "engine/event/InputRouter.h"
#include "engine/event/Wheel.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/GlDevice.h"
#include "engine/scene/Director.h"
#include "engine/text/Fonts.h"

namespace dov {
namespace {

constexpr int mouse = -1;  // touch id of the mouse; fingers have no negative ids
constexpr SDL_Keycode shakeKey = SDLK_F5;
// In units of g, like the result of `tiltOf`. It lasts while the key is held; letting go sets the
// tilt back to the default.
constexpr Tilt shaken{2, 2, 2};
// Shared by the whole program because `isSeen` is static. `open` sets it and the destructor resets
// it.
bool seen = false;

/// Opens the accelerometer, if there is one. SDL closes it together with its sensor subsystem.
void openAccelerometer() {
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) return;
    for (int i = 0; i < SDL_NumSensors(); ++i)
        if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL && SDL_SensorOpen(i)) return;
}

/// SDL measures, in m/s², the force that holds the device up; a tilt points the other way, as gravity does.
Tilt tiltOf(const SDL_SensorEvent& event) {
    // At 9.80665 m/s² on an axis, the result is -1.
    constexpr float toG = -1 / SDL_STANDARD_GRAVITY;
    return {event.data[0] * toG, event.data[1] * toG, event.data[2] * toG};
}

}  // namespace

bool Window::hasDisplay() {
    const auto isSet = [](const char* name) {
        const char* const value = std::getenv(name);
        // A variable that is set but empty counts as missing.
        return value && *value;
    };
    return isSet("DISPLAY") || isSet("WAYLAND_DISPLAY");
}

std::unique_ptr<Window> Window::open(const Start& start, std::string& problem) {
    if (!start.inMemory && !hasDisplay()) {
        problem = "there is no display";
        return nullptr;
    }
    // By default SDL may also choose a text console, or a driver that shows nothing.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, start.inMemory ? "offscreen" : "x11,wayland");
    // Otherwise SDL would also report each touch as a mouse click, and one tap would reach the
    // game twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    // From here on, each early return destroys the half-made window. `fail` copies SDL's message
    // first, before the clean-up can replace it.
    std::unique_ptr<Window> made(new Window());
    const auto fail = [&] {
        problem = SDL_GetError();
        return nullptr;
    };
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        problem = "the display does not respond (" + std::string(SDL_GetError()) + ")";
        return nullptr;
    }

    // SDL reads these attributes when it creates the window and the context, so they must be set
    // before both.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    made->window =
        SDL_CreateWindow("Dovrelin", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, start.width,
                         start.height, SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!made->window) return fail();
    made->context = SDL_GL_CreateContext(made->window);
    if (!made->context) return fail();
    SDL_GL_SetSwapInterval(start.verticalSync ? 1 : 0);

    // The device must exist before `setShape`, because `fitPicture` sets its viewport. `use` comes
    // between them, so that the context is current and the device is the global one by then.
    made->device = std::make_unique<GlDevice>();
    made->use();
    made->setShape(static_cast<float>(start.width) / static_cast<float>(start.height));
    made->device->warmUp();
    seen = !start.inMemory;
    if (seen) openAccelerometer();
    return made;
}

// The global pointer is cleared before the device is destroyed, so nothing can reach a dead
// device. The device goes before its context, since OpenGL calls need one, and the context goes
// before the window it belongs to.
Window::~Window() {
    if (device) GraphicsDevice::set(nullptr);
    device = nullptr;
    seen = false;
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO | SDL_INIT_SENSOR);
}

bool Window::isSeen() { return seen; }

void Window::use() {
    SDL_GL_MakeCurrent(window, context);
    GraphicsDevice::set(device.get());
}

// The picture is never narrower than `narrowestShape`, while the director is told the shape that
// was asked for. It must know it before `fitPicture`, which reads the visible size.
void Window::setShape(float widthToHeight) {
    shape = std::max(widthToHeight, Director::narrowestShape);
    director().setWindowShape({widthToHeight, 1});
    fitPicture();
}

// Finds the largest centred rectangle of the given shape. With the shape 0.75, a window of 1000 x
// 852 shows 639 x 852 with bars of 180.5 at the sides, and one of 600 x 1000 shows 600 x 800 with
// bars of 100 above and below.
void Window::fitPicture() {
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(window, &width, &height);
    const auto fullWidth = static_cast<float>(width);
    const auto fullHeight = static_cast<float>(height);
    const float shownWidth = std::min(fullWidth, fullHeight * shape);
    const float shownHeight = shownWidth / shape;
    picture = {(fullWidth - shownWidth) / 2, (fullHeight - shownHeight) / 2, shownWidth, shownHeight};

    int pixels = 0;
    SDL_GL_GetDrawableSize(window, &pixels, nullptr);
    // Drawable pixels per window unit, more than 1 on a high-density display. At 2, the picture at
    // 180.5 with a width of 639 gets a viewport at 361 with a width of 1278. The lower limit
    // avoids a division by zero for a window without width.
    const float density = static_cast<float>(pixels) / std::max(1.f, fullWidth);
    const auto pixel = [&](float units) { return static_cast<int>(std::lround(units * density)); };
    device->setViewport(pixel(picture.x), pixel(picture.y), pixel(picture.width), pixel(picture.height));
    fonts::setPixelScale(picture.width * density / director().visibleSize().width);
}

// Window positions count down from the top and the director's count up, so the vertical fraction
// is reversed. A point on the bars gives a fraction below 0 or above 1 and thus lies outside the
// visible area.
Vec2 Window::designPoint(float x, float y) const {
    const Size visible = director().visibleSize();
    const Vec2 fraction{(x - picture.x) / picture.width, 1 - (y - picture.y) / picture.height};
    return director().visibleOrigin() + Vec2{fraction.x * visible.width, fraction.y * visible.height};
}

bool Window::takeInput() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) handle(event);
    // After a request to close, the rest of the queue is still handled.
    return !closed;
}

void Window::handle(const SDL_Event& event) {
    InputRouter& router = InputRouter::get();
    const auto at = [this](const auto& e) {
        return designPoint(static_cast<float>(e.x), static_cast<float>(e.y));
    };
    // SDL gives finger positions as fractions of the window, from 0 to 1, and mouse positions in
    // window units.
    const auto finger = [this](const SDL_TouchFingerEvent& e) {
        int width = 0;
        int height = 0;
        SDL_GetWindowSize(window, &width, &height);
        return designPoint(e.x * static_cast<float>(width), e.y * static_cast<float>(height));
    };
    const auto id = [](const SDL_TouchFingerEvent& e) { return static_cast<int>(e.fingerId); };
    // Checked only where a touch begins. Moves and releases are passed on from anywhere, so a drag
    // that leaves the picture continues and still gets its end.
    const auto onPicture = [](Vec2 p) {
        return Rect(director().visibleOrigin(), director().visibleSize()).contains(p);
    };

    switch (event.type) {
        case SDL_QUIT:
            closed = true;
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) fitPicture();
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) minimized = true;
            if (event.window.event == SDL_WINDOWEVENT_RESTORED) minimized = false;
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) router.typingEnded();
            break;
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT && onPicture(at(event.button)))
                router.touchBegan(mouse, at(event.button));
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK) router.touchMoved(mouse, at(event.motion));
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT) router.touchEnded(mouse, at(event.button));
            break;
        case SDL_MOUSEWHEEL:
            events::wheelTurned.send(event.wheel.preciseY);
            break;
        case SDL_FINGERDOWN:
            if (onPicture(finger(event.tfinger))) router.touchBegan(id(event.tfinger), finger(event.tfinger));
            break;
        case SDL_FINGERMOTION:
            router.touchMoved(id(event.tfinger), finger(event.tfinger));
            break;
        case SDL_FINGERUP:
            router.touchEnded(id(event.tfinger), finger(event.tfinger));
            break;
        case SDL_SENSORUPDATE:
            setTilt(tiltOf(event.sensor));
            break;
        case SDL_TEXTINPUT:
            router.textTyped(event.text.text);
            break;
        case SDL_TEXTEDITING:
            router.textComposed(event.edit.text);
            break;
        case SDL_KEYDOWN:
            // SDL repeats this event while a key is held, so holding backspace keeps erasing. The
            // key produces no text event of its own.
            if (event.key.keysym.sym == SDLK_BACKSPACE) router.textErased();
            if (event.key.keysym.sym == SDLK_RETURN || event.key.keysym.sym == SDLK_KP_ENTER)
                router.typingEnded();
            if (event.key.keysym.sym == shakeKey) setTilt(shaken);
            break;
        // Going back waits for the release, which isn't repeated, so a key that is held down acts
        // once.
        case SDL_KEYUP:
            if (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK)
                router.keyReleased(Key::back);
            if (event.key.keysym.sym == shakeKey) setTilt({});
            break;
        default:
            break;
    }
}

void Window::draw() {
    director().draw(canvas);
    device->submit();  // needed off-screen, where no swap sends the drawing commands
    SDL_GL_SwapWindow(window);
}

// Draws the scene anew, because the contents of the back buffer are undefined after a swap.
// Without a swap here, the window keeps showing its last frame.
Pixels Window::takeScreenshot() {
    director().draw(canvas);
    Pixels pixels;
    pixels.bytes = device->readPixels(pixels.width, pixels.height);
    return pixels;
}

}  // namespace dov
