#include "game/app/PendingScene.h"
#include "game/app/Routes.h"

// PENDING(scenes): each body moves into the source of its scene when that scene is built.

namespace dov::routes {

// clang-format off
ref<Scene> map() { return Scene::with<PendingScene>("ハント"); }
ref<Scene> restaurant(Tab) { return Scene::with<PendingScene>("レストラン"); }
ref<Scene> shop(bool) { return Scene::with<PendingScene>("ショップ"); }
ref<Scene> traps() { return Scene::with<PendingScene>("罠ハント"); }
ref<Scene> hunterExams() { return Scene::with<PendingScene>("ハンター試験"); }
ref<Scene> chefExams() { return Scene::with<PendingScene>("シェフ試験"); }
ref<Scene> crossoverExams() { return Scene::with<PendingScene>("コラボシェフ試験"); }
ref<Scene> missionStory(int, bool) { return Scene::with<PendingScene>("オーダーのお話"); }
ref<Scene> unlockEvent() { return Scene::with<PendingScene>("お祝い"); }
// clang-format on

}  // namespace dov::routes
