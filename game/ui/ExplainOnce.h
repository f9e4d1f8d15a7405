#pragma once

#include <functional>

#include "game/progress/TutorialManager.h"

namespace dov {

class Node;

/// Opens a lesson's tutorial popup if the lesson is due, and marks it as given. Returns whether the popup
/// opened; only then does `closed` run. Without a layer it opens on the scene's popup layer.
///
///     if (!explainOnce(TutorialManager::chase, nullptr, [this] { startGame(); })) startGame();
bool explainOnce(TutorialManager::TutorialStatus lesson, Node* layer = nullptr,
                 std::function<void()> closed = {});

/// Like `explainOnce`, but on a popup's content layer, as soon as the popup has finished opening.
void explainOnceSoon(TutorialManager::TutorialStatus lesson, Node& layer);

/// For a lesson that is a talk and has no popup: returns true once, when the lesson is due.
bool takeLesson(TutorialManager::TutorialStatus lesson);

}  // namespace dov
