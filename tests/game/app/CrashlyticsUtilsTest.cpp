#include "game/app/CrashlyticsUtils.h"

#include <gtest/gtest.h>

#include "engine/base/ClassName.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "game/app/screens/SplashScene.h"
#include "game/app/screens/StartScene.h"
#include "game/app/screens/TutorialStoryScene.h"
#include "game/arena/screens/CookingArenaScene.h"
#include "game/arena/screens/CookingArenaStageScene.h"
#include "game/arena/screens/crossover/CollaboCookingArenaScene.h"
#include "game/chase/screens/HuntGameChaseScene.h"
#include "game/chase/screens/exam/ArenaScene.h"
#include "game/chase/screens/exam/ArenaStageScene.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/event/screens/talks/CollaboEventScene.h"
#include "game/event/screens/talks/DiaExchangeEventScene.h"
#include "game/event/screens/talks/FishExchangeEventScene.h"
#include "game/event/screens/talks/FoodExchangeEventScene.h"
#include "game/event/screens/talks/IllegalEventScene.h"
#include "game/event/screens/talks/WorldModeStartEventScene.h"
#include "game/guild/screens/HunterGuildNPCCharaEventScene.h"
#include "game/home/screens/HomeScene.h"
#include "game/hunt/screens/HuntScene.h"
#include "game/hunt/screens/map/MapScene.h"
#include "game/hunt/screens/results/SlaughterScene.h"
#include "game/mission/screens/MissionDetailScene.h"
#include "game/mission/screens/MissionScene.h"
#include "game/mission/screens/MissionStoryScene.h"
#include "game/mission/screens/MissionSubDetailScene.h"
#include "game/progress/screens/book/NoteListScene.h"
#include "game/progress/screens/book/NoteTopScene.h"
#include "game/progress/screens/goals/UnlockEventScene.h"
#include "game/restaurant/screens/kitchen/CookingScene.h"
#include "game/restaurant/screens/storehouse/StorehouseScene.h"
#include "game/shop/screens/ShopScene.h"
#include "game/trap/screens/TrapHomeScene.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

TEST(CrashlyticsUtils, TellsWhoPlays) {
    const TestSave save;
    UserData::getInstance()->setRank(7);
    UserData::getInstance()->setLastUnlockedId(3);
    const ref<SystemData> system = SystemData::create();
    system->setDBVersion("2.0");
    const auto told = [] {
        java::forget();
        CrashlyticsUtils::setUserData();
        return java::asked();
    };
    std::vector<std::string> calls = {
        "CrashlyticsUtils.setIntForKey(\"rank\", 7)",
        "CrashlyticsUtils.setIntForKey(\"lastUnlockId\", 3)",
        "CrashlyticsUtils.setStringForKey(\"db_version\", \"2.0\")",
        "CrashlyticsUtils.setStringForKey(\"backupId\", \"\")",
    };
    EXPECT_EQ(told(), calls) << "no user id before there is a backup";

    system->setBackupId("ab12");
    calls.back() = "CrashlyticsUtils.setStringForKey(\"backupId\", \"ab12\")";
    calls.push_back("CrashlyticsUtils.setUserId(\"ab12\")");
    EXPECT_EQ(told(), calls);
}

template <class Scene>
void expectName() {
    java::forget();
    const ref<Scene> scene(new Scene());
    EXPECT_EQ(java::asked(),
              std::vector{format("CrashlyticsUtils.setLog(\"%s*\")", className(typeid(Scene)))});
}

template <class... Scenes>
void expectNames() {
    (expectName<Scenes>(), ...);
}

using OpenedScenes = GameTest;

TEST_F(OpenedScenes, AreNamedInCrashReports) {
    expectNames<ArenaScene, ArenaStageScene, CollaboCookingArenaScene, CollaboEventScene, CookingArenaScene,
                CookingArenaStageScene, CookingScene, DiaExchangeEventScene, FishExchangeEventScene,
                FoodExchangeEventScene, HomeScene, HuntGameChaseScene, HuntScene,
                HunterGuildNPCCharaEventScene, IllegalEventScene, MapScene, MissionDetailScene, MissionScene,
                MissionStoryScene, MissionSubDetailScene, NoteListScene, NoteTopScene, ShopScene,
                SlaughterScene, SplashScene, StartScene, StorehouseScene, TrapHomeScene, TutorialStoryScene,
                UnlockEventScene, WorldModeStartEventScene>();
}

}  // namespace
}  // namespace dov
