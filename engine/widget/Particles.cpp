#include "engine/widget/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>

#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Texture.h"
#include "engine/io/Files.h"
#include "engine/io/PropertyList.h"

namespace dov {
namespace {

constexpr size_t most = 1000;  // the maximum number of particles in one effect

struct Range {
    float middle;
    float spread;

    float pick() const {
        static std::minstd_rand random;
        return middle + spread * std::uniform_real_distribution<float>(-1, 1)(random);
    }
};

Color readColor(const std::string& text, Color fallback) {
    if (text.size() != 9 || text[0] != '#') return fallback;
    const unsigned long value = std::strtoul(text.c_str() + 1, nullptr, 16);
    const auto byte = [&](int shift) { return static_cast<uint8_t>(value >> shift); };
    return {byte(24), byte(16), byte(8), byte(0)};
}

Color mix(Color from, Color to, float t) {
    const auto byte = [t](uint8_t a, uint8_t b) { return static_cast<uint8_t>(std::lerp(a, b, t)); };
    return {byte(from.r, to.r), byte(from.g, to.g), byte(from.b, to.b), byte(from.a, to.a)};
}

struct Particle {
    Vec2 at;
    Vec2 speed;
    float life;
    float size;
    float endSize;
    float spin;
    float angle = 0;
    float age = 0;
};

struct Recipe {
    explicit Recipe(const Property& file) {
        const auto number = [&](const char* key, double fallback) {
            return static_cast<float>(file[key].number(fallback));
        };
        picture = pictures::get(file["picture"].text());
        duration = number("duration", HUGE_VAL);
        rate = number("rate", 10);
        x = {0, number("width", 0) / 2};
        y = {0, number("height", 0) / 2};
        life = {number("life", 1), number("lifeSpread", 0)};
        angle = {number("angle", 0), number("angleSpread", 0)};
        speed = {number("speed", 0), number("speedSpread", 0)};
        gravity = number("gravity", 0);
        size = {number("size", picture ? picture->size().width : 0), number("sizeSpread", 0)};
        endSize = number("endSize", -1);
        spin = {0, number("spin", 0)};
        color = readColor(file["color"].text(), colors::white);
        endColor = readColor(file["endColor"].text(), color);
        blend = file["glow"].flag() ? Blend::add : Blend::normal;
        isTrail = file["trail"].flag();
    }

    ref<Picture> picture;
    float duration, rate, gravity, endSize;
    Range x, y, life, angle, speed, size, spin;
    Color color, endColor;
    Blend blend;
    bool isTrail;
};

}  // namespace

struct Particles::Cloud : Ref {
    explicit Cloud(const Property& file) : recipe(file) {}

    Recipe recipe;
    float left = recipe.duration;  // seconds until emission ends
    float due = 1;                 // particles due for emission; the first appears at once
    std::vector<Particle> all;
    Vec2 place;  // the node's position in the design area at the last step
    bool hasBegun = false;

    void emit() {
        const float angle = recipe.angle.pick() * std::numbers::pi_v<float> / 180;
        const float size = std::max(0.0f, recipe.size.pick());
        all.push_back({.at = {recipe.x.pick(), recipe.y.pick()},
                       .speed = Vec2{std::cos(angle), std::sin(angle)} * recipe.speed.pick(),
                       .life = std::max(0.01f, recipe.life.pick()),
                       .size = size,
                       .endSize = recipe.endSize < 0 ? size : recipe.endSize,
                       .spin = recipe.spin.pick()});
    }
};

Particles::Particles() = default;
Particles::~Particles() = default;

bool Particles::init(const std::string& file) {
    const Property keys = propertyList::parse(files::read(file));
    if (keys.map().empty()) {
        log::errorOnce("Missing or invalid particle effect: " + file);
        return false;
    }
    cloud = new Cloud(keys);
    return cloud->recipe.picture;
}

int Particles::count() const { return static_cast<int>(cloud->all.size()); }

void Particles::onEnter() {
    Node::onEnter();
    scheduleUpdate();
}

void Particles::update(float seconds) {
    Cloud& c = *cloud;
    if (c.recipe.isTrail) {
        const Vec2 behind = c.hasBegun ? ownPoint(c.place) : Vec2{};
        for (Particle& p : c.all) p.at += behind;
        c.place = worldPoint({});
        c.hasBegun = true;
    }
    for (Particle& p : c.all) {
        p.age += seconds;
        p.speed.y += c.recipe.gravity * seconds;
        p.at += p.speed * seconds;
        p.angle += p.spin * seconds;
    }
    std::erase_if(c.all, [](const Particle& p) { return p.age >= p.life; });

    if (c.left > 0) {
        c.left -= seconds;
        c.due += c.recipe.rate * seconds;
        for (; c.due >= 1 && c.all.size() < most; --c.due) c.emit();
    } else if (c.all.empty()) {
        removeFromParent();
    }
}

void Particles::draw(Canvas& canvas, const Affine& world, Color shown) {
    const Picture& picture = *cloud->recipe.picture;
    const float shape = picture.size().height / std::max(1.0f, picture.size().width);
    for (const Particle& p : cloud->all) {
        const float t = p.age / p.life;
        const float width = std::lerp(p.size, p.endSize, t);
        const Size size{width, width * shape};
        const float angle = p.angle * std::numbers::pi_v<float> / 180;
        const float sine = std::sin(angle);
        const float cosine = std::cos(angle);
        const Affine turned{cosine, sine, -sine, cosine, p.at.x, p.at.y};
        const Affine centred{1, 0, 0, 1, -size.width / 2, -size.height / 2};
        const Color color = mix(cloud->recipe.color, cloud->recipe.endColor, t) * shown;
        canvas.picture(picture, world * turned * centred, size, color, cloud->recipe.blend);
    }
}

}  // namespace dov
