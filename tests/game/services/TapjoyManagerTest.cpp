/*
 * Checks that diamonds earned at the offer wall reach the player at once, while the message about
 * them waits and sums up what comes in meanwhile. The service's currency is spent only for
 * diamonds that the player has really got.
 */
#include "game/services/TapjoyManager.h"

#include "engine/base/Log.h"
#include "engine/java/Java.h"
#include "engine/scene/FadeTransition.h"
#include "game/core/UserData.h"
#include "game/core/save/ShakeQL.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

struct OfferWall : GameTest {
    static int spent() {
        const auto& calls = java::asked();
        return static_cast<int>(std::count_if(calls.begin(), calls.end(), [](const std::string& call) {
            return call.starts_with("TapjoyManager.spendCurrency");
        }));
    }
    TapjoyManager& wall = *TapjoyManager::getInstance();
    UserData& player = *UserData::getInstance();
};

TEST_F(OfferWall, PaysAndTellsOnceAfterASceneChange) {
    std::vector<std::string> messages;
    const int before = player.getDiamond();
    show(Scene::create());
    // The first two payments fall into this fade of 1.5 seconds. After a further 1.7 seconds no
    // message may be out yet, so the next payment still joins them: 30 + 12 + 1 = 43 in one
    // message, but with three calls to spend.
    director().replaceScene(FadeTransition::create(1.5f, Scene::create()));
    frame(2);
    const log::Listener listener([&](log::Level, const std::string& text) { messages.push_back(text); });
    wall.earnCurrency(30);
    wall.earnCurrency(12);
    EXPECT_EQ(player.getDiamond(), before + 42);
    wait(1.7);
    EXPECT_TRUE(messages.empty());
    wall.earnCurrency(1);  // before the message about the first two is due
    wait(5);
    EXPECT_EQ(messages, std::vector<std::string>{"ダイヤ獲得: Tapjoyでダイヤ43個を獲得したよ！"});
    EXPECT_EQ(spent(), 3);
}

TEST_F(OfferWall, TakesNothingFromTheServiceThatThePlayerDidNotGet) {
    const int before = player.getDiamond();
    ShakeQL::failWrite(1);
    wall.earnCurrency(30);
    ShakeQL::failWrite(0);
    wall.earnCurrency(-30);
    EXPECT_EQ(player.getDiamond(), before);
    EXPECT_EQ(spent(), 0);
}

}  // namespace
}  // namespace dov
