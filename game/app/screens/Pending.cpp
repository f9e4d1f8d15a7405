#include "game/app/screens/PendingScene.h"
#include "game/ui/PendingPopup.h"
#include "game/ui/Routes.h"

// PENDING(scenes): each body moves into the source of its scene when that scene is built.

namespace dov::routes {

// clang-format off
ref<Scene> chefExams() { return Scene::with<PendingScene>("シェフ試験"); }

ref<Scene> crossoverExams() { return Scene::with<PendingScene>("コラボシェフ試験"); }

ref<Scene> chefExamStage() { return Scene::with<PendingScene>("シェフ試験"); }

ref<Scene> crossoverExamStage() { return Scene::with<PendingScene>("コラボシェフ試験"); }

ref<Scene> wardrobe() { return Scene::with<PendingScene>("着替え"); }

ref<Scene> guildStory() { return Scene::with<PendingScene>("お話"); }

// clang-format on

}  // namespace dov::routes
