#pragma once

#include <string>

#include "engine/scene/Scene.h"

/// Creates the scenes that other areas lead to. Each function is defined in the file of the class that it is
/// about, so no area needs to include another one's scene.
///
///     fadeTo(routes::home(), 0.5f);
/// Some scenes have a `preload…` for large pictures. Call it in the previous scene, so that they load in
/// time.
namespace dov {
class HuntRewardData;
class Stage;
class StatusHeader;
}  // namespace dov

namespace dov::routes {

// Opening
ref<Scene> splash();
ref<Scene> start();
void preloadStart();
enum class Story { arrival = 1, restaurant = 2 };
ref<Scene> tutorialStory(Story story);

// The home, and the scenes that the player reaches from it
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
/// The current exam, or the exam hall if none can be shown.
ref<Scene> chefExamStage();
ref<Scene> crossoverExamStage();
/// Chef and dog put on the costumes chosen in the wardrobe.
ref<Scene> costumeChange();

// After the search part of a hunt
/// The chase of a hunt by one player. The outcome is a HuntEventManager::HuntEventType.
ref<Scene> chase(int place, int outcome, const ref<Stage>& stage);
ref<Scene> slaughter(const ref<HuntRewardData>& reward);

// Stories
void preloadTalk();
/// The talk when an order is received.
ref<Scene> missionStory(int orderId, bool isExtra);
/// The talk when a restaurant goal is confirmed.
ref<Scene> unlockEvent();
/// The talks that introduce a visitor of the home or a new feature.
ref<Scene> diaTraderStory();
ref<Scene> foodTraderStory();
ref<Scene> fishTraderStory();
ref<Scene> guildStory();
ref<Scene> crossoverStory();
ref<Scene> worldModeStory(int part);
/// One of the talks about a clock that was turned back. Only the debug menu opens them.
ref<Scene> clockStory(int kind);

ref<Scene> webPage(const std::string& address);

// What BaseScene opens on its layers
StatusHeader* addStatusHeader(Node& layer, bool withHomeBar);
void showRankup(Node& layer);
void showFirstCooking(Node& layer, int foodId);
void showDiaShop(Node& layer);

}  // namespace dov::routes
