#pragma once

#include <memory>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"

struct SDL_Window;
union SDL_Event;

namespace dov {

class GlDevice;

/// Shows the game in a desktop window or, in headless runs, in an off-screen buffer. The picture keeps its
/// aspect ratio; when the player resizes the window, bars fill the rest.
class Window {
  public:
    struct Start {
        int width = 639;
        int height = 852;
        bool inMemory = false;
        bool verticalSync = true;
    };
    /// Returns null on failure; the reason is in `problem`.
    static std::unique_ptr<Window> open(const Start& start, std::string& problem);
    ~Window();
    /// Whether the environment variables name a display.
    static bool hasDisplay();
    /// False in headless runs, which must open no browser.
    static bool isSeen();

    /// Passes the pending touches, keys and typed text to the game. False once the player has closed the
    /// window.
    bool takeInput();
    /// A minimized game counts as an app in the background.
    bool isMinimized() const { return minimized; }
    /// Changes the aspect ratio of the part of the window that shows the game.
    void setShape(float widthToHeight);
    /// Makes this window's graphics context the current one again.
    void use();
    /// Draws the running scene; with vertical sync, waits for the display.
    void draw();
    /// Takes a screenshot of the running scene, without showing it.
    Pixels takeScreenshot();
    int drawCalls() const { return canvas.drawCalls(); }

  private:
    Window() = default;
    void fitPicture();
    void handle(const SDL_Event& event);
    Vec2 designPoint(float x, float y) const;

    SDL_Window* window = nullptr;
    void* context = nullptr;
    std::unique_ptr<GlDevice> device;
    Canvas canvas;
    float shape = 1;  // width to height
    Rect picture;     // where the game is shown, in window units from the upper left corner
    bool minimized = false;
    bool closed = false;
};

}  // namespace dov
