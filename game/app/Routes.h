#pragma once

#include <string>

#include "engine/scene/Scene.h"

/// The map of the game: every scene that another one leads to, made ready to run. Each body stands with its
/// scene, so no screen needs to include another; scenes that are still to come stand in Pending.cpp.
///
///     director().replaceScene(FadeTransition::create(0.5f, routes::home()));
///
/// A scene with large pictures has a `preload…`. Call it in the scene that leads there: they load while that
/// one is shown, and the next opens without a halt.
namespace dov::routes {

// Opening
ref<Scene> splash();
ref<Scene> start();
void preloadStart();
enum class Story { arrival = 1, restaurant = 2 };
ref<Scene> tutorialStory(Story story);

// The hub and the ways out of it
ref<Scene> home();
void preloadHome();
ref<Scene> map();
/// The restaurant, opened on one of its tabs.
enum class Tab { cooking = 1, storehouse = 2, note = 3, mission = 4 };
ref<Scene> restaurant(Tab tab);
ref<Scene> shop(bool special);
ref<Scene> traps();
ref<Scene> hunterExams();
ref<Scene> chefExams();
ref<Scene> crossoverExams();

// Stories
void preloadTalk();
/// The talk when an order is received.
ref<Scene> missionStory(int orderId, bool isExtra);
/// The talk when a restaurant goal is reached.
ref<Scene> unlockEvent();

/// A page of the web inside the game.
ref<Scene> webPage(const std::string& address);

}  // namespace dov::routes
