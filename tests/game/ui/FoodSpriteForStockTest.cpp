/*
 * Creates a stock sprite for each of three food ids and checks the picture, id and amount it
 * reports. Paths are compared by their end, so a folder in front of `images/` does not matter.
 */
#include "game/ui/FoodSpriteForStock.h"

#include "tests/support/GameTest.h"

namespace dov {
namespace {

using FoodSprites = GameTest;

TEST_F(FoodSprites, ShowTheSmallPictureOfTheirKind) {
    for (const auto& [food, picture] :
         {std::pair(1, "images/illust_food_xs_1.png"), std::pair(501, "images/illust_food_ex_501.png"),
          std::pair(1001, "images/illust_food_xs_1001.png")}) {
        const auto sprite = FoodSpriteForStock::create(food, 3);
        ASSERT_TRUE(sprite) << picture;
        EXPECT_TRUE(sprite->shownPicture().ends_with(picture)) << sprite->shownPicture();
        EXPECT_EQ(sprite->getFoodId(), food);
        EXPECT_EQ(sprite->getNum(), 3);
    }
}

}  // namespace
}  // namespace dov
