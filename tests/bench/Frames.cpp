/*
 * Turns a scene's maker into a function that plays the scene and returns its time. These measures
 * share play, which runs 60 frames to warm up and 300 that count, and differ in how they draw:
 * into a window or through a device that draws nothing. onNewSave wraps another measure, and love
 * gets its figure from a separate program.
 */
#include "tests/bench/Frames.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "desktop/DataFolder.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/Window.h"
#include "engine/graphics/NullDevice.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"

namespace dov::bench {
namespace {

constexpr int warmUp = 60;
constexpr int frameCount = 300;

/// Returns the milliseconds per frame. The graphics driver may still be busy with earlier frames, so the last
/// frame before each reading of the clock uses `drawAndWait`.
double play(const SceneMaker& make, const std::function<void()>& draw,
            const std::function<void()>& drawAndWait) {
    files::setPack(std::filesystem::absolute("build/pack"));
    // Set before make runs, so that a maker can choose another design size.
    director().setDesignSize(area);
    director().setWindowShape(area);
    director().runScene(make());
    // Runs the frames and reads the clock after the last. The first reading, after the warm-up, is
    // the start of the second span.
    const auto timeAfter = [&](int frames) {
        for (int i = 1; i <= frames; ++i) {
            frameLoop::step();
            if (i < frames) {
                draw();
            } else {
                drawAndWait();
            }
        }
        return std::chrono::steady_clock::now();
    };
    const auto start = timeAfter(warmUp);
    const std::chrono::duration<double, std::milli> time = timeAfter(frameCount) - start;
    frameLoop::clear();
    return time.count() / frameCount;
}

}  // namespace

Measure frame(SceneMaker make) {
    return [make] {
        std::string problem;
        const auto window =
            Window::open({static_cast<int>(area.width), static_cast<int>(area.height), true, false}, problem);
        if (!window) throw std::runtime_error(problem);
        const double time = play(make, [&] { window->draw(); }, [&] { window->takeScreenshot(); });
        return Figure(time, window->drawCalls());
    };
}

Measure ownShare(SceneMaker make) {
    return [make] {
        NullDevice nothing;
        GraphicsDevice::set(&nothing);
        Canvas canvas;
        const auto draw = [&] { director().draw(canvas); };
        return play(make, draw, draw);
    };
}

Measure longestOwnShare(SceneMaker make) {
    return [make] {
        using Clock = std::chrono::steady_clock;
        NullDevice nothing;
        GraphicsDevice::set(&nothing);
        Canvas canvas;
        int frames = 0;
        Clock::time_point last;
        std::chrono::duration<double, std::milli> longest{};
        const auto draw = [&] {
            director().draw(canvas);
            const Clock::time_point now = Clock::now();
            // The time between the ends of two draws covers a step and a draw. Frame 61 is the
            // first that counts, measured from the end of frame 60.
            if (++frames > warmUp && now - last > longest) longest = now - last;
            last = now;
        };
        play(make, draw, draw);
        return longest.count();
    };
}

Measure onNewSave(Measure measure) {
    return [measure] {
        // The folder object lives until the measure returns, because the game's writable files
        // belong there while it plays.
        const DataFolder folder{"", true};
        files::setWritableFolder(folder.path().string());
        return measure();
    };
}

Measure love(const std::string& picture, int count) {
    return [picture, count] {
        const std::string command =
            "SDL_VIDEODRIVER=offscreen love tests/bench/love " + picture + " " + std::to_string(count);
        std::FILE* const answer = popen(command.c_str(), "r");
        double time = 0;
        int calls = 0;
        // The program must print a time and a number, as in "1.25 40", and exit with 0. The answer
        // is read before pclose, which ends the stream.
        const bool isRead = answer && std::fscanf(answer, "%lf %d", &time, &calls) == 2;
        if (!answer || pclose(answer) != 0 || !isRead) throw std::runtime_error("No figure from: " + command);
        return Figure(time, calls);
    };
}

}  // namespace dov::bench
