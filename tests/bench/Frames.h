#pragma once

#include "engine/scene/Scene.h"
#include "tests/bench/Bench.h"

namespace dov::bench {

using SceneMaker = std::function<ref<Scene>()>;

/// The window of all comparisons; its points are pixels.
inline constexpr Size area{639, 852};

/// Milliseconds for one frame of a scene in that window, without vertical sync.
Measure frame(SceneMaker make);
/// The same with nothing drawn, which leaves the engine's own share.
Measure ownShare(SceneMaker make);
/// The longest of these frames, not their average.
Measure longestOwnShare(SceneMaker make);
/// Measures on a new save, which the scene's maker may replace by a prepared player's.
Measure onNewSave(Measure measure);
/// The same picture made by LÖVE; love/main.lua defines its name.
Measure love(const std::string& picture, int count);

}  // namespace dov::bench
