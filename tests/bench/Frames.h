#pragma once

#include "engine/scene/Scene.h"
#include "tests/bench/Bench.h"

namespace dov::bench {

using SceneMaker = std::function<ref<Scene>()>;

/// The window of all comparisons; its points are pixels.
inline constexpr Size area{639, 852};

/// Milliseconds for one frame of a scene, without vertical sync.
Measure frame(SceneMaker make);
/// Like `frame`, but nothing is drawn, which leaves the engine's own share.
Measure ownShare(SceneMaker make);
/// Like `ownShare`, but for the longest frame instead of the average one.
Measure longestOwnShare(SceneMaker make);
/// Measures on a new save, which the scene's maker may replace by a prepared player's.
Measure onNewSave(Measure measure);
/// Milliseconds for a frame of a picture drawn by LÖVE; love/main.lua defines the pictures by name.
Measure love(const std::string& picture, int count);

}  // namespace dov::bench
