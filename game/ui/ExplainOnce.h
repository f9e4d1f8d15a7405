#pragma once

#include <functional>

#include "game/progress/TutorialManager.h"

namespace dov {

class Node;

/// Opens a lesson's tutorial popup if the lesson is due, and marks it as given. Returns whether the popup
/// opened; only then does `closed` run. Without a layer it opens on the scene's popup layer. A popup explains
/// itself in `didShownAlert`, because a lesson that opens while the popup closes would be lost.
///
///     if (!explainOnce(TutorialManager::chase, nullptr, [this] { startGame(); })) startGame();
bool explainOnce(TutorialManager::TutorialStatus lesson, Node* layer = nullptr,
                 std::function<void()> closed = {});

/// For a lesson that is a talk and has no popup: returns true once, when the lesson is due.
bool takeLesson(TutorialManager::TutorialStatus lesson);

}  // namespace dov
