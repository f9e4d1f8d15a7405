/*
 * Gives the gallery a maker of the demo layer, and checks a bitmap font by its label's width.
 */
#include "engine/text/Label.h"
#include "tests/support/DemoLayer.h"
#include "tests/support/Gallery.h"
#include "tests/support/Stage.h"

namespace dov {
namespace {

GALLERY("demo", [] { return DemoLayer::create(); })

TEST_F(Stage, ReadsTheFontsOfThePack) {
    EXPECT_GT(BitmapLabel::create("10", "fonts/levelupNumber.fnt")->size().width, 40);
}

}  // namespace
}  // namespace dov
