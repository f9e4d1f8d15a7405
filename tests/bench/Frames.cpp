#include "tests/bench/Frames.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "engine/app/FrameLoop.h"
#include "engine/app/Window.h"
#include "engine/graphics/NullDevice.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"

namespace dov::bench {
namespace {

constexpr int warmUp = 60;
constexpr int frameCount = 300;

double play(const SceneMaker& make, const std::function<void()>& draw) {
    files::setPack(std::filesystem::absolute("build/pack"));
    director().setDesignSize(area);
    director().setWindowShape(area);
    director().runScene(make());
    std::chrono::steady_clock::time_point start;
    for (int i = 0; i < warmUp + frameCount; ++i) {
        if (i == warmUp) start = std::chrono::steady_clock::now();
        frameLoop::step();
        draw();
    }
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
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
        const double time = play(make, [&] { window->draw(); });
        return Figure(time, window->drawCalls());
    };
}

Measure ownShare(SceneMaker make) {
    return [make] {
        NullDevice nothing;
        GraphicsDevice::set(&nothing);
        Canvas canvas;
        return play(make, [&] { director().draw(canvas); });
    };
}

Measure love(const std::string& picture, int count) {
    return [picture, count] {
        const std::string command =
            "SDL_VIDEODRIVER=offscreen love tests/bench/love " + picture + " " + std::to_string(count);
        std::FILE* const answer = popen(command.c_str(), "r");
        double time = 0;
        int calls = 0;
        const bool isRead = answer && std::fscanf(answer, "%lf %d", &time, &calls) == 2;
        if (!answer || pclose(answer) != 0 || !isRead) throw std::runtime_error("No figure from: " + command);
        return Figure(time, calls);
    };
}

}  // namespace dov::bench
