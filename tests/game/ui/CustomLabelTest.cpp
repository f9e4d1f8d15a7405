/*
 * Checks how a label treats a missing font, extra spacing and a fixed box.
 */
#include "game/ui/CustomLabel.h"

#include "game/app/LangManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using CustomLabelTest = GameTest;

TEST_F(CustomLabelTest, KeepsItsSpacesAndItsBox) {
    // A font that can't be loaded gives no label at all, so callers must expect null.
    const ref<CustomLabel> missing = CustomLabel::createWithTTF("あ", "fonts/none.ttf", 30, 0, 0);
    EXPECT_FALSE(missing);
    const auto size = [](float letters, float lines) {
        return CustomLabel::createWithTTF("ああ\nああ", LangManager::getFontName(), 30, letters, lines)
            ->size();
    };
    EXPECT_NEAR(size(10, 0).width - size(0, 0).width, 20, 10);
    // Each of the two lines gets the extra 10.
    EXPECT_FLOAT_EQ(size(0, 10).height - size(0, 0).height, 20);
    const ref<CustomLabel> label =
        CustomLabel::createWithTTF("ああああ", LangManager::getFontName(), 30, 0, 0);
    // Four letters of size 30 need about 120, so a width of 100 breaks them once.
    label->setDimensions(100, 200);
    EXPECT_EQ(label->lineCount(), 2);
}

}  // namespace
}  // namespace dov
