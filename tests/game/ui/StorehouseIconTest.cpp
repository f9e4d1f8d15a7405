/*
 * Sends foods to the storehouse icon by event and times their arrival in frames. Several foods
 * sent together land at shrinking intervals, after which the icon leaves and a later food has to
 * bring it back. The amounts shown on screen serve as markers for the arrivals.
 */
#include "game/ui/StorehouseIcon.h"

#include "game/app/Events.h"
#include "game/ui/BaseScene.h"
#include "game/ui/FoodSpriteForStock.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

/// Adds a food to the scene and sends it to the storehouse icon.
void gain(int food, int num) {
    const ref<Node> floor = Node::create();
    // The offset makes the place in the floor differ from the place on screen: 100 + 300 and 100 +
    // 400 give the 400 and 500 that the test expects.
    floor->setPosition(100, 100);
    director().runningScene()->addChild(floor);
    const ref<FoodSpriteForStock> sprite = FoodSpriteForStock::create(food, num);
    sprite->setPosition(300, 400);
    floor->addChild(sprite);
    events::addFoodToStorehouseIcon.send(sprite);
}

GALLERY("storehouse_icon", [] {
    const ref<Scene> scene = Scene::with<BaseScene>();
    // `gain` needs the running scene, and this one runs only after it has been returned.
    scene->run(sequence(delay(0.1f), call([] {
                            gain(1, 12);
                            gain(501, 99);
                        })));
    return scene;
})

struct StorehouseIconTest : GameTest {
    StorehouseIconTest() {
        show(Scene::with<BaseScene>());
        wait(0.1);
    }
    double secondsUntil(const std::function<bool()>& condition) {
        int frames = 0;
        // Gives up after 600 frames, ten seconds at 60 frames each, so a missing arrival fails
        // instead of hanging.
        for (; !condition() && frames < 600; ++frames) frame();
        return frames / 60.;
    }
};

TEST_F(StorehouseIconTest, FoodsFlyInAtAQuickeningBeatAndItLeaves) {
    for (int i = 0; i < 5; ++i) gain(501 + i, 71 + i);
    frame();
    const auto food = robot::find("illust_food_ex_501.png");
    ASSERT_TRUE(food);
    EXPECT_NEAR(food->at.x, 400, 10) << "the food starts at its place on the floor";
    EXPECT_NEAR(food->at.y, 500, 20);

    EXPECT_NEAR(secondsUntil([&] { return sees("71"); }), 1, 0.05);
    for (const double gap : {0.125, 0.119, 0.113, 0.106}) {
        // Static, so it lives on through the loop and counts 72 to 75, the amounts of the second
        // to fifth food.
        static int num = 71;
        ++num;
        EXPECT_NEAR(secondsUntil([&] { return sees(std::to_string(num)); }), gap + 1 / 60., 0.02) << num;
    }
    EXPECT_TRUE(sees("illust_food_xs_505.png"));
    EXPECT_NEAR(secondsUntil([&] { return !sees("common_storehouse_bg.png"); }), 0.5, 0.15);

    gain(1, 8);
    EXPECT_NEAR(secondsUntil([&] { return sees("8"); }), 1, 0.05) << "the next food must not wait";
}

}  // namespace
}  // namespace dov
