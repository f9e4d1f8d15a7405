/*
 * Registers the demo layer for a picture and checks that the bitmap font really loads, since
 * digits without it would have no width.
 */
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "tests/game/ui/DemoLayer.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("demo", [] { return DemoLayer::create(); })

TEST_F(GameTest, ReadsTheFontsOfThePack) {
    EXPECT_GT(BitmapLabel::create("10", "fonts/levelupNumber.fnt")->size().width, 40);
}

}  // namespace
}  // namespace dov
