#pragma once

#include "engine/scene/Scene.h"
#include "tests/bench/Bench.h"

namespace dov::bench {

using SceneMaker = std::function<ref<Scene>()>;

/// The size of the window for measured scenes in pixels and, unless a scene changes it, in points.
inline constexpr Size area{639, 852};

/// Milliseconds for one frame of a scene, without vertical sync.
Measure frame(SceneMaker make);
/// Like `frame`, but without the graphics driver's work: nothing is drawn.
Measure ownShare(SceneMaker make);
/// Like `ownShare`, but for the longest frame instead of the average one.
Measure longestOwnShare(SceneMaker make);
/// Measures with a new save, into which the scene's maker may load a prepared player.
Measure onNewSave(Measure measure);
/// Milliseconds per frame when LÖVE, the rival engine, draws a picture that love/main.lua defines.
Measure love(const std::string& picture, int count);

}  // namespace dov::bench
