/*
 * Registers each tutorial popup in the gallery, then opens one of them and closes it once by
 * button and once by back key. Unknown type numbers must give null instead of an empty popup.
 */
#include "game/ui/TutorialPopup.h"

#include <deque>

#include "engine/base/Format.h"
#include "game/ui/BaseScene.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

// The value is not used; initialising it runs the registration before any test starts.
const bool areInGallery = [] {
    // A deque does not move its strings when it grows, so the `c_str` pointers handed out earlier
    // stay valid. A vector could move them.
    static std::deque<std::string> names;
    for (int type = TutorialPopup::goHunting; type <= TutorialPopup::backupReward; ++type) {
        if (type == 12) continue;  // unused number
        const std::string& name = names.emplace_back(format("tutorial_popup_%02d", type));
        gallery::add(name.c_str(), __FILE__, __LINE__, [=] { return TutorialPopup::create(type); });
    }
    return true;
}();

using TutorialPopupTest = GameTest;

TEST_F(TutorialPopupTest, ExplainsOneThingAndGoesOn) {
    show(Scene::with<BaseScene>());
    for (const bool byKey : {false, true}) {
        int closed = 0;
        TutorialPopup::create(TutorialPopup::restaurantGoal)->show([&] { ++closed; });
        wait(0.5);
        EXPECT_TRUE(sees("目指すは大人気店！"));
        EXPECT_TRUE(sees("いろんな獲物を狩って"));
        EXPECT_TRUE(sees("てんちょーで大金持ちだわん！"));
        EXPECT_TRUE(sees("tutorial_home_img_goal.png"));
        if (byKey) {
            back();
        } else {
            tap("OK");
        }
        wait(0.5);
        EXPECT_EQ(closed, 1);
        EXPECT_FALSE(sees("目指すは大人気店！"));
    }
    // Tries a number below the range, the gap within it and a high one.
    for (const int unknown : {-1, 12, 27}) {
        const ref<TutorialPopup> popup = TutorialPopup::create(unknown);
        EXPECT_FALSE(popup) << unknown;
    }
}

}  // namespace
}  // namespace dov
