/*
 * Measures how fast many small moving sprites are drawn, against the rival engine and against a
 * fixed limit. disc makes one picture that all sprites of a Swarm share; init scatters them, and
 * update moves and turns them a little in every frame.
 */
#include <algorithm>
#include <cmath>

#include "engine/graphics/Sprite.h"
#include "engine/scene/Layer.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

constexpr int side = 64;

/// A disc with a soft edge. love/main.lua makes the same disc.
ref<Picture> disc() {
    std::vector<uint8_t> pixels;
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const float distance = std::hypot(static_cast<float>(x) - 31.5f, static_cast<float>(y) - 31.5f);
            // Full within 15.5 pixels of the middle, then fading to 0 at 31.5; at 23.5 it is half.
            const float alpha = std::clamp((31.5f - distance) / 16, 0.f, 1.f) * 255;
            // Colours are multiplied by alpha: at an alpha of 127.5 the bytes are 127, 102, 38 and
            // 127.
            for (const float part : {1.f, 0.8f, 0.3f, 1.f})
                pixels.push_back(static_cast<uint8_t>(part * alpha));
        }
    }
    return Picture::create(Texture::create(side, side, pixels.data()), Rect{0, 0, side, side}, "");
}

class Swarm : public Made<Swarm, Layer> {
  public:
    bool init(int count) {
        const ref<Picture> picture = disc();
        for (int i = 0; i < count; ++i) {
            const ref<Sprite> sprite = Sprite::create(picture);
            sprite->setScale(0.25f);
            // Multiples of these fractions spread evenly and are the same in each run; sprite 1
            // lands near (395, 643).
            sprite->setPosition(static_cast<float>(std::fmod(i * 0.6180339887, 1)) * bench::area.width,
                                static_cast<float>(std::fmod(i * 0.7548776662, 1)) * bench::area.height);
            sprite->setRotation(static_cast<float>(i));
            addChild(sprite);
        }
        scheduleUpdate();
        return Layer::init();
    }
    void update(float) override {
        int i = 0;
        for (const ref<Node>& sprite : children()) {
            const Vec2 p = sprite->position();
            // The step depends on the index alone: sprite 0 moves by (-3, -2), while sprite 17
            // only turns.
            sprite->setPosition(wrap(p.x + static_cast<float>(i % 7 - 3), bench::area.width),
                                wrap(p.y + static_cast<float>(i % 5 - 2), bench::area.height));
            sprite->setRotation(sprite->rotation() + static_cast<float>(1 + i % 3));
            ++i;
        }
    }

  private:
    // One correction is enough, as a step is at most 3: 641 becomes 2 at a limit of 639.
    static float wrap(float value, float limit) {
        return value < 0 ? value + limit : value >= limit ? value - limit : value;
    }
};

bench::SceneMaker swarm(int count) {
    return [count] { return Scene::with<Swarm>(count); };
}

BENCH("sprites-1000", bench::frame(swarm(1000)), bench::love("sprites", 1000))
BENCH("sprites-5000", bench::frame(swarm(5000)), bench::love("sprites", 5000))
BENCH("sprites-20000", bench::frame(swarm(20000)), bench::love("sprites", 20000))
BENCH("sprites-5000-own", bench::ownShare(swarm(5000)), 0.6)

}  // namespace
}  // namespace dov
