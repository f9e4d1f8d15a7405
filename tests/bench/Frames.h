#pragma once

#include "engine/scene/Scene.h"
#include "tests/bench/Bench.h"

namespace dov::bench {

using SceneMaker = std::function<ref<Scene>()>;

/// The window of all comparisons; its points are pixels.
inline constexpr Size area{639, 852};

/// Milliseconds of one frame of a scene that is drawn in that window, without waiting for a screen.
Measure frame(SceneMaker make);
/// What we do ourselves in such a frame: with nothing drawn.
Measure ownShare(SceneMaker make);
/// The longest of those frames.
Measure longestOwnShare(SceneMaker make);
/// Measures on a fresh save, which the scene's maker may turn into a prepared player.
Measure onNewSave(Measure measure);
/// The same picture made by LÖVE; love/main.lua knows its name.
Measure love(const std::string& picture, int count);

}  // namespace dov::bench
