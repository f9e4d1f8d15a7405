/*
 * Supplies the curves that `Act::ease` uses to turn elapsed time into progress. Plain functions
 * can be passed as they are; those with a parameter return a closure that holds it. None keeps
 * state between calls, so one curve can serve many actions.
 */
#include <cmath>

#include "engine/action/Action.h"

namespace dov::ease {
namespace {

constexpr float pi = 3.14159265358979f;
constexpr float overshoot = 1.70158f;  // overshoots the end by 10%

// Four parabolas of equal strength that meet at 1, where the ball hits the ground. Their low
// points are 0, 0.75, 0.9375 and 0.984375, so each rebound is a quarter as high as the one before.
float bounce(float t) {
    constexpr float strength = 7.5625f;
    constexpr float third = 2.75f;
    if (t < 1 / third) return strength * t * t;
    if (t < 2 / third) {
        t -= 1.5f / third;
        return strength * t * t + 0.75f;
    }
    if (t < 2.5f / third) {
        t -= 2.25f / third;
        return strength * t * t + 0.9375f;
    }
    t -= 2.625f / third;
    return strength * t * t + 0.984375f;
}

}  // namespace

Easing in(float rate) {
    return [rate](float t) { return std::pow(t, rate); };
}

Easing inOut(float rate) {
    return
        [rate](float t) { return t < 0.5f ? std::pow(2 * t, rate) / 2 : 1 - std::pow(2 - 2 * t, rate) / 2; };
}

float quadInOut(float t) { return t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t); }
float cubicOut(float t) { return 1 - std::pow(1 - t, 3.f); }
float quintOut(float t) { return 1 - std::pow(1 - t, 5.f); }
float sineIn(float t) { return 1 - std::cos(t * pi / 2); }
float sineOut(float t) { return std::sin(t * pi / 2); }
float sineInOut(float t) { return (1 - std::cos(t * pi)) / 2; }
// The formula alone would end at 1 - 2^-10, about 0.999.
float expoOut(float t) { return t >= 1 ? 1 : 1 - std::pow(2.f, -10 * t); }

float expoInOut(float t) {
    if (t <= 0 || t >= 1) return t;
    return t < 0.5f ? std::pow(2.f, 20 * t - 10) / 2 : 1 - std::pow(2.f, 10 - 20 * t) / 2;
}

// Runs below 0 first: t = 0.5 gives about -0.088. `backOut` mirrors this and so rises above 1.
float backIn(float t) { return t * t * ((overshoot + 1) * t - overshoot); }
float backOut(float t) { return 1 - backIn(1 - t); }

float backInOut(float t) {
    constexpr float stronger = overshoot * 1.525f;
    // `half(1)` is 0.5, so both halves meet in the middle.
    const auto half = [](float u) { return u * u * ((stronger + 1) * u - stronger) / 2; };
    return t < 0.5f ? half(2 * t) : 1 - half(2 - 2 * t);
}

float bounceOut(float t) { return bounce(t); }

// `period` is the length of one swing as a share of the whole time, and must not be 0. The swings
// fade by 2^(-10t); the ends are returned directly, because a small swing would be left at t = 1.
Easing elasticOut(float period) {
    return [period](float t) {
        if (t <= 0 || t >= 1) return t;
        return std::pow(2.f, -10 * t) * std::sin((t - period / 4) * 2 * pi / period) + 1;
    };
}

Easing elasticInOut(float period) {
    return [period](float t) {
        if (t <= 0 || t >= 1) return t;
        const float u = 2 * t - 1;
        const float swing = std::sin((u - period / 4) * 2 * pi / period) / 2;
        return u < 0 ? -std::pow(2.f, 10 * u) * swing : std::pow(2.f, -10 * u) * swing + 1;
    };
}

}  // namespace dov::ease
